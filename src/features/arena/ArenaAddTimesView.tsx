/*
 * Lets the player choose a number of extra challenges, shows their cost and buys them. `count` is
 * the only state: the picker writes it, and the order is worked out from it at each read. A
 * purchase passes the gold check, then the confirmation, then the request, and the view closes
 * when the reply arrives.
 */
import { signal } from '@preact/signals';
import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import { requireGold } from '@/game/items/costs';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { request } from '@/net';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Column, CountPicker, Label, Picture, Plate, Row, Window } from '@/ui';
import { CostLine } from '@/widgets/items/CostLine';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { affordableTries } from './standing';

const t = texts('ui-arena');
const arena = ArenaViewManager.instance;

/** Buys more challenges for today. */
export class ArenaAddTimesView extends BaseView {
  private readonly count = signal(1);

  override open() {
    // Starts at the most the player can afford, not at 1.
    this.count.value = this.largestCount;
  }

  override render() {
    const footer = (
      <Button name="btn_buy" onClick={() => this.buy()}>
        确 认
      </Button>
    );
    return (
      <Window title="竞技场" size="small" footer={footer} onClose={() => this.onClose()}>
        <Plate row glow align="center" gap={40}>
          <Picture path="scene/arena" width={340} height={230} />
          <Column grow>
            <Label tone="gold">【个人资源】</Label>
            <Row gap={8}>
              <ResourceIcon id={ResourceKeys.gold} />
              <Label name="txt_gold">{t('黄金', { gold: this.gold })}</Label>
            </Row>
            <Row gap={8}>
              <Label tone="dim">花费</Label>
              <CostLine id={ResourceKeys.gold} amount={this.order.gold} />
            </Row>
          </Column>
        </Plate>
        <Row>
          <Label>增加次数：</Label>
          <CountPicker name="sileder" grow value={this.count} min={1} max={this.largestCount} />
        </Row>
        <Label tone="dim" size="small" align="center">
          竞技场挑战次数会在第二天重置成20次
        </Label>
      </Window>
    );
  }

  private get gold(): number {
    return Resources.instance.getResourcesBeanOFid(ResourceKeys.gold);
  }

  /** One that he cannot afford leads the player to the recharge view. */
  private get largestCount(): number {
    // The floor of 1 keeps the picker's range valid: with nothing affordable, its minimum and
    // maximum are both 1.
    return Math.max(affordableTries(this.gold, arena.getAddAthleTimesGold()), 1);
  }

  /**
   * At a price of 10, a count of 3 gives a `num` of 3 and a `gold` of 30.
   */
  private get order() {
    return { num: this.count.value, gold: this.count.value * arena.getAddAthleTimesGold() };
  }

  private buy() {
    // Read once, so that the check, the confirmation, the request and the closing message share
    // the same numbers even if `count` changes in between.
    const { order } = this;
    if (!requireGold(order.gold, t('黄金不足'))) return;
    this.confirm(t('增加挑战次数', order), () =>
      ask(request.athletics_addMaxTimes(order.num), () => {
        this.showMsg(t('增加挑战次数成功', order));
        this.onClose();
      }),
    );
  }
}
