/*
 * Shows the gold that can be bought and hands the chosen offer to `ChargeManager` as an order. The
 * offers are the beans of the first recharge info, and the player's bean decides whether the
 * first-charge doubling is advertised. An order takes its `goodsID` from the grid's second
 * argument, not from the offer, and its amount from the offer's price. When `canPay` is false, a
 * note below the list says so, though the offers stay on show.
 */
import { Player } from '@/game/player/Player';
import { ChargeManager } from '@/game/recharge/ChargeManager';
import { RechargeManager } from '@/game/recharge/RechargeManager';
import { AssetConst } from '@/platform/AssetConst';
import { type CardInfoBean, present } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Column, Grid, Label, type Layer, Picture, Plate, Window } from '@/ui';
import { goldBand } from './goldBand';
import css from './recharge.module.css';
import { VipStanding } from './VipStanding';

const t = texts('ui-charge');

/**
 * `gold` fills the title and also picks the picture through `goldBand`: 99 gold falls in band 0
 * and 100 in band 1. `payNum` is the price on show, and the same number goes into the order.
 */
function Offer({ offer: { gold, payNum }, doubled }: { offer: CardInfoBean; doubled: boolean }) {
  return (
    <Column class={css.offer} align="center" gap={0}>
      <Label name="txt_title" size="large" tone="gold" bold outlined>
        {t('充值名称', { gold })}
      </Label>
      <Picture name="gold" src={AssetConst.getRechargeGold(goldBand(gold))} size={172} />
      <Label name="txt_money" class={css.price} bold>
        {t('充值价钱', { rmb: payNum })}
      </Label>
      {doubled && <span class={css.doubled}>首充双倍</span>}
    </Column>
  );
}

/** Gold for money. Every shortage of gold leads here. */
export class RechargeView extends BaseView {
  /** In front of a dialog that asks for the gold. */
  override readonly layer: Layer = 'dialog';

  override render() {
    const offers = present(RechargeManager.instance.getrechargeinfo()[0]?.beans);
    // The doubling counts as open until `firstCharge` is set. One flag feeds both the banner and
    // the badge on each offer, so the two agree.
    const doubled = !Player.instance.getBean().firstCharge;
    return (
      <Window title="充值" size="large" gap={8} onClose={() => this.onClose()}>
        <Plate row align="center" gap={28}>
          <VipStanding />
          {doubled && (
            <Label name="txt" title size="large" tone="gold">
              首充双倍黄金，每人仅一次机会。
            </Label>
          )}
        </Plate>
        <Grid
          name="list"
          bare
          columns={4}
          items={offers}
          empty="暂无可购买的黄金"
          onSelect={({ payNum }, goodsID) => ChargeManager.instance.order({ goodsID, amount: payNum })}
          render={(offer) => <Offer offer={offer} doubled={doubled} />}
        />
        {!ChargeManager.instance.canPay && (
          <Label size="small" tone="dim" align="center">
            {t('无法支付')}
          </Label>
        )}
      </Window>
    );
  }
}
