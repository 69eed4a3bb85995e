import { signal } from '@preact/signals';
import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { request } from '@/net';
import { NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Button, Column, CountPicker, Label, Picture, Plate, Row, Window } from '@/ui';
import { CostLine } from '@/widgets/items/CostLine';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { affordableTries } from './standing';

const t = texts('ui-arena');
const arena = ArenaViewManager.instance;

/** Buys more challenges for today. */
export class ArenaAddTimesView extends BaseView {
  private readonly gold = signal(0);
  private readonly count = signal(0);

  override init() {
    this.onSuccess(NetConst.Athletics_addMaxTimes_Reader, () => {
      this.showMsg(t('增加挑战次数成功', this.order));
      this.onClose();
    });
  }

  override open() {
    this.gold.value = Resources.instance.getResourcesBeanOFid(ResourceKeys.gold);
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
              <Label name="txt_gold">{t('黄金', { gold: this.gold.value })}</Label>
            </Row>
            <Row gap={8}>
              <Label tone="dim">花费</Label>
              <CostLine id={ResourceKeys.gold} amount={this.order.gold} />
            </Row>
          </Column>
        </Plate>
        <Row>
          <Label>增加次数：</Label>
          <CountPicker name="sileder" grow value={this.count} max={this.largestCount} />
        </Row>
        <Label tone="dim" size="small" align="center">
          竞技场挑战次数会在第二天重置成20次
        </Label>
      </Window>
    );
  }

  private get largestCount(): number {
    return affordableTries(this.gold.value, arena.getAddAthleTimesGold());
  }

  private get order() {
    return { num: this.count.value, gold: this.count.value * arena.getAddAthleTimesGold() };
  }

  private buy() {
    this.confirm(t('增加挑战次数', this.order), () => {
      this.showLoading();
      request.athletics_addMaxTimes(this.count.value);
    });
  }
}
