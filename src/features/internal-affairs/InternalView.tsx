/*
 * Lists the resource points and lets the player unlock them, collect from them or open their
 * details. The points come from InternalManager, and a poll every ten seconds asks the server for
 * news of them. The view's own state is just the kind of the selected point, which decides the row
 * that shows the action buttons. A click on a locked point never selects it: it asks for the
 * unlocking if the player's level allows, and otherwise sends nothing.
 */
import { signal } from '@preact/signals';
import { InternalManager } from '@/game/campaign/InternalManager';
import { Player } from '@/game/player/Player';
import { showRewards } from '@/game/rewards/showRewards';
import { request } from '@/net';
import { type MypBean, PlayerItem } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Column, Glyph, Grid, Label, openView, PanelConst, Row, Spacer, Window } from '@/ui';
import css from './internal-affairs.module.css';
import { PointGauges, PointPicture } from './pointParts';
import { goodsOf, isUnlocked } from './points';

const t = texts('ui_internal');

const POLL_MS = 10_000;

/**
 * Reaching the level exactly is enough: a point that asks for 20 is open to a player of level 20.
 */
const mayUnlock = ({ unLockPlyerLv }: MypBean) => Player.instance.getBean().level >= unLockPlyerLv;

/**
 * Stands where an unlocked point has its gauges. The lock rattles once the player may open it;
 * until then the text names the level required.
 */
function Lock({ point }: { point: MypBean }) {
  const ready = mayUnlock(point);
  return (
    <Row justify="center" height={128}>
      <Glyph icon="lock" size={60} tone={ready ? 'gold' : 'dim'} class={ready ? css.rattle : undefined} />
      <Label size="large" tone={ready ? 'green' : 'red'}>
        {ready ? t('可解锁') : t('未解锁', { level: point.unLockPlyerLv })}
      </Label>
    </Row>
  );
}

/** The player's resource points. */
export class InternalView extends BaseView {
  /**
   * The type is kept and not the record, so the selection holds when the list brings new records.
   */
  private readonly selectedKind = signal<number | undefined>(undefined);

  override init() {
    // The answer is not handled here; it reaches the view by way of the manager's list.
    this.scope.every(POLL_MS, () => request.hero_getMypInfoAll());
  }

  override render() {
    const selectedKind = this.selectedKind.value;
    return (
      <Window title="内政" size="full" onClose={() => this.onClose()}>
        <Grid
          name="list"
          label="资源点"
          columns={2}
          items={InternalManager.instance.list}
          selected={({ type }) => type === selectedKind}
          onSelect={(point) => this.select(point)}
          empty="暂无资源点"
          render={(point, _, selected) => this.renderPoint(point, selected)}
        />
      </Window>
    );
  }

  private renderPoint(point: MypBean, selected: boolean) {
    const open = isUnlocked(point);
    return (
      <>
        <PointPicture point={point} size={210} />
        <Column grow gap={10}>
          <Row height={64} gap={10}>
            <Label bold size="large" tone={open ? 'gold' : 'dim'}>
              {open ? `${point.name ?? ''}${point.level}` : point.name}
            </Label>
            <Spacer />
            {selected && this.renderActions(point)}
          </Row>
          {open ? <PointGauges point={point} /> : <Lock point={point} />}
        </Column>
      </>
    );
  }

  private renderActions(point: MypBean) {
    return (
      <>
        <Button
          name="btn_adjust"
          size="small"
          kind="lacquer"
          onClick={() => openView(PanelConst.InternalDetailsView, { bean: point })}
        >
          调 整
        </Button>
        <Button name="btn_gather" size="small" onClick={() => this.gather(point)}>
          收 取
        </Button>
        <Button name="btn_cancel" size="small" kind="dark" onClick={() => this.deselect()}>
          取 消
        </Button>
      </>
    );
  }

  private deselect() {
    this.selectedKind.value = undefined;
  }

  private select(point: MypBean) {
    // A click on a locked point also clears the selection of any other.
    this.selectedKind.value = isUnlocked(point) ? point.type : undefined;
    if (isUnlocked(point) || !mayUnlock(point)) return;
    ask(request.hero_unLockRes(point.type));
  }

  private gather({ type }: MypBean) {
    // The reward shows the count from the server's answer, not the resCur that was last listed.
    ask(request.hero_getResType(type), ({ count }) =>
      showRewards([PlayerItem.create({ itemId: goodsOf(type), count })]),
    );
    // Takes the buttons away at once, before the answer is in.
    this.deselect();
  }
}
