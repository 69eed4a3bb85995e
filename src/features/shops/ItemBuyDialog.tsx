/*
 * Lets the player choose how many of one shop offer to buy, shows the total, and buys after a
 * confirmation. The offer and the count are signals: open sets both, the picker changes the count,
 * and the total follows it. buy then asks, reports the purchase, sends the request and closes.
 */
import { signal } from '@preact/signals';
import { purchaseQuestion } from '@/game/items/buyAndUse';
import { goodsOf, largestQuantity, priceOf } from '@/game/items/offers';
import { request } from '@/net';
import { AnalyticsApp } from '@/platform/AnalyticsApp';
import type { ShopItem } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseDialog, Button, CountPicker, Label, Paper, Plate, Row, Window } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { ThingCard } from '@/widgets/items/ThingCard';

const t = texts('ui-item');

/** How a purchase is reported to the host, with the worth of one gold. */
const REPORTS = {
  silver: { name: '商店购买(白银)', worth: 0.05 },
  gold: { name: '商店购买(黄金)', worth: 0.1 },
};

export class ItemBuyDialog extends BaseDialog<ShopItem> {
  private readonly offer = signal<ShopItem | undefined>(undefined);
  /**
   * Shared with the picker, which writes the chosen number straight into it.
   */
  private readonly num = signal(1);

  override open(offer: ShopItem) {
    this.offer.value = offer;
    // Back to one, as a count left from another offer might be more than this one allows.
    this.num.value = 1;
  }

  override render() {
    const offer = this.offer.value;
    if (!offer) return null;
    const goods = goodsOf(offer);
    // The price of one piece, in the currency that the offer is sold for.
    const { currency, amount } = priceOf(offer);
    const most = largestQuantity(offer);
    const footer = (
      <Button name="btn_buy" onClick={() => this.buy(offer)}>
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

  private buy(offer: ShopItem) {
    const { id, useSilver } = offer;
    const num = this.num.value;
    // Stops a count of zero before any question is asked.
    if (num <= 0) return this.showMsg(t('请选择购买数量'));
    // Reckoned in gold even when silver is paid; useSilver tells purchaseQuestion which of the two
    // to ask for.
    const gold = num * offer.gold;
    this.confirm(purchaseQuestion(goodsOf(offer).name, { gold, useSilver }), () => {
      const { name, worth } = REPORTS[useSilver ? 'silver' : 'gold'];
      // For 3 pieces at 50 gold the amount is 150, worth 15 when paid in gold and 7.5 when paid in
      // silver.
      AnalyticsApp.instance.onPurchase(name, gold, worth * gold);
      ask(request.item_buyItem(id, num), () => this.showMsg(t('购买成功')));
      // The dialog doesn't wait for the server; the message of success comes with the answer.
      this.onClose();
    });
  }
}
