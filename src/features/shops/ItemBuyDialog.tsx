import { signal } from '@preact/signals';
import { purchaseQuestion } from '@/game/items/buyAndUse';
import type { ShopItemRow } from '@/game/items/ItemShop';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { request } from '@/net';
import { AnalyticsApp } from '@/platform/AnalyticsApp';
import { texts } from '@/rules/text';
import { BaseDialog, Button, CountPicker, Label, Paper, Plate, Row, Window } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { ThingCard } from '@/widgets/items/ThingCard';
import { goodsOf, largestQuantity, priceOf } from './offers';

const t = texts('ui-item');

/** How a purchase is reported to the host, with the worth of one gold. */
const REPORTS = {
  silver: { name: '商店购买(白银)', worth: 0.05 },
  gold: { name: '商店购买(黄金)', worth: 0.1 },
};

export class ItemBuyDialog extends BaseDialog<{ bean: ShopItemRow }> {
  private readonly row = signal<ShopItemRow | undefined>(undefined);
  private readonly num = signal(1);

  override open({ bean }: { bean: ShopItemRow }) {
    this.row.value = bean;
    this.num.value = 1;
  }

  override render() {
    const row = this.row.value;
    if (!row) return null;
    const goods = goodsOf(row);
    const { currency, amount } = priceOf(row.item);
    const most = largestQuantity(row.item, {
      gold: Resources.instance.getResourcesBeanOFid(ResourceKeys.gold),
      silver: Resources.instance.getResourcesBeanOFid(ResourceKeys.silver),
    });
    const footer = (
      <Button name="btn_buy" onClick={() => this.ask(row)}>
        购 买
      </Button>
    );
    return (
      <Window title="购买确认" size="small" onClose={() => this.onClose()} footer={footer}>
        <Plate gap={20} padding={28}>
          <ThingCard info={goods}>
            <Label>{`拥有：${goods.num}`}</Label>
          </ThingCard>
        </Plate>
        <Paper>
          <Row justify="between">
            <Label>请选择购买的数量</Label>
            <Label tone="dim">{`最多 ${most}`}</Label>
          </Row>
          <CountPicker name="count" value={this.num} min={1} max={most} />
          <Row justify="center" gap={8}>
            <Label>总价</Label>
            <ResourceIcon id={currency} />
            <Label name="txt_total" size="large" bold>
              {this.num.value * amount}
            </Label>
          </Row>
        </Paper>
      </Window>
    );
  }

  private ask(row: ShopItemRow) {
    const { id, gold, useSilver } = row.item;
    const num = this.num.value;
    if (num <= 0) return this.showMsg(t('请选择购买数量'));
    const total = num * gold;
    this.confirm(purchaseQuestion(goodsOf(row).name, total, useSilver), () => {
      const { name, worth } = REPORTS[useSilver ? 'silver' : 'gold'];
      this.showLoading();
      AnalyticsApp.instance.onPurchase(name, total, worth * total);
      request.item_buyItem(id, num);
      this.onClose();
    });
  }
}
