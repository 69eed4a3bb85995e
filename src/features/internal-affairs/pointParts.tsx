/*
 * Draws a resource point as a picture and as a set of gauges, both purely from the record passed
 * in. Whether the point is unlocked affects the picture alone; InternalView chooses between the
 * gauges and a lock.
 */
import type { MypBean } from '@/protocol';
import { Cells, Label, Picture, ProgressBar } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import css from './internal-affairs.module.css';
import { goodsOf, isUnlocked, titleOf } from './points';

/** The place itself, with its badge and the goods it yields. */
export function PointPicture({ point, size }: { point: MypBean; size: number }) {
  const open = isUnlocked(point);
  // A locked point is grey and has no badge, but its goods stay visible. The extras scale with the
  // picture: at size 210 the goods measure 63.
  return (
    <div class={css.site}>
      <Picture path={`internal/site_${point.type}`} size={size} grey={!open} />
      {open && <Picture path={`internal/title_${titleOf(point)}`} size={size * 0.28} class={css.title} />}
      <ItemCell id={goodsOf(point.type)} plain size={size * 0.3} class={css.goods} />
    </div>
  );
}

/**
 * Production has a caption of its own because its figure is a rate per hour.
 */
export function PointGauges({ point }: { point: MypBean }) {
  const { resCur, resMax, speedCur, speedMax, popCur, popMax } = point;
  return (
    <Cells columns="auto 1fr" gap={10} style={{ alignItems: 'center' }}>
      <Label size="small" tone="dim">
        储存上限
      </Label>
      <ProgressBar label="储存" tone="gold" value={resCur} max={resMax} caption />
      <Label size="small" tone="dim">
        产量速度
      </Label>
      <ProgressBar label="产量" value={speedCur} max={speedMax} caption={`${speedCur}/小时`} />
      <Label size="small" tone="dim">
        当前人口
      </Label>
      <ProgressBar label="人口" tone="blue" value={popCur} max={popMax} caption />
    </Cells>
  );
}
