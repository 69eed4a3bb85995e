/*
 * Sells the legion's goods. The goods and the legion's level come from LegionManager and the purse
 * from the player's bean at each render, so nothing is copied here that could go stale. A tap on a
 * good in stock leads through a confirmation to the purchase, while one on a good that looks sold
 * out first asks the server whether it still is.
 */
import { LegionManager } from '@/game/legions/LegionManager';
import { Player } from '@/game/player/Player';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { request } from '@/net';
import { type LegionShopBean, NetConst, present } from '@/protocol';
import { markup, TextUtils, texts } from '@/rules/text';
import { ask, BaseView, Grid, IconButton, Plate, RichText, Row, Spacer, Window } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { isSoldOut } from './legionRules';
import { currencyOf, itemOf, ShopGood } from './ShopGood';

const t = texts('ui_legion');
const RULES = markup`1、捐献获得军团币<br/>2、每日<color=#18eb0e>00:00</color>点刷新`;

export class LegionShopView extends BaseView {
  override init() {
    // A refused purchase may mean that the stock shown is old, so the legion is fetched again.
    this.onRefusal([NetConst.Legion_buy_Reader], () => request.legion_myLegion());
  }

  /** The legion's home, where its goods were last told, may have been open since yesterday. */
  override open() {
    request.legion_myLegion();
  }

  override render() {
    // The level falls back to 0 when no legion is held, so that the comparison with a good's lv
    // still has a number.
    const { shopList, level = 0 } = LegionManager.instance.getMyLegionBean() ?? {};
    const { legionMoney } = Player.instance.getBean();
    return (
      <Window title="军团商店" size="large" onClose={() => this.onClose()}>
        <Row align="center" gap={10}>
          <ResourceIcon id={ResourceKeys.legionMoney} size={56} />
          <RichText name="txt_money" text={markup`<color=#6A97D0>军团币：</color>${legionMoney}`} />
          <Spacer />
          <IconButton
            name="btn_des"
            icon="help"
            label="说明"
            size={60}
            onClick={() => this.showInfoDialog(RULES, 'left')}
          />
        </Row>
        <Plate grow>
          <Grid
            name="list"
            label="商品"
            columns={2}
            items={present(shopList)}
            empty="暂无商品"
            render={(good) => <ShopGood good={good} level={level} onBuy={() => this.buy(good)} />}
          />
        </Plate>
      </Window>
    );
  }

  /** The next day's goods may have come while the shop was open. */
  private askForStock({ id }: LegionShopBean) {
    ask(request.legion_myLegion(), ({ legion }) => {
      // The good is looked up by id in the new list. If it is gone or in stock again, no message
      // appears, and nothing is bought either: the player has to tap once more.
      const isStillOut = present(legion?.shopList).some((good) => good.id === id && isSoldOut(good));
      if (isStillOut) this.showMsg(t('legion_shop.商品已售罄'));
    });
  }

  private buy(good: LegionShopBean) {
    // ShopGood only greys a sold-out good's button and leaves it working, which is how the tap
    // gets here.
    if (isSoldOut(good)) return this.askForStock(good);
    const question = t('legion_shop.购买确认', { type: currencyOf(good), money: good.price, item: itemOf(good)?.name });
    this.confirm(TextUtils.deleSpace(question), () =>
      ask(request.legion_buy(good.id), () => this.showMsg(t('legion_shop.购买成功'))),
    );
  }
}
