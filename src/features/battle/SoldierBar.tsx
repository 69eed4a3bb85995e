import { AssetConst } from '@/platform/AssetConst';
import { Picture, ProgressBar, Row } from '@/ui';

/** What a side has left of one kind of troop. The replay's present layout has no panel of these. */
export function SoldierBar({ troopId, num, max }: { troopId: number; num: number; max: number }) {
  return (
    <Row gap={8}>
      <Picture src={AssetConst.getTroopIdUrl2(troopId)} size={40} />
      <ProgressBar width={250} value={num} max={max} caption={num} label="兵力" />
    </Row>
  );
}
