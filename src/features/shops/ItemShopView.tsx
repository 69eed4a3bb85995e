/*
 * Shows the shop's offers as a four-column list with tabs that filter it, and the player's silver
 * and gold beside them. The rows come from ItemShop at each render, so the view keeps no copy of
 * the goods and holds just the chosen tab and a handle for scrolling. Tapping an offer hands its
 * item to ItemBuyDialog, where the purchase goes on. A refused purchase makes the view ask the
 * server for the list again.
 */
import { signal } from '@preact/signals';
import { ItemShop, type ShopItemRow } from '@/game/items/ItemShop';
import { goodsOf, priceOf } from '@/game/items/offers';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { request } from '@/net';
import { NetConst } from '@/protocol';
import { StringUtil } from '@/rules/text';
import {
  BaseView,
  Column,
  DialogConst,
  indexed,
  Label,
  ListHandle,
  openDialog,
  Row,
  Tabs,
  VirtualList,
  Window,
} from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';

const TABS = indexed(['全 部', '生 产', '加 速', '宝 物']);
/**
 * The first tab's index, which stands for no filter and is also the tab shown at the start.
 */
const ALL = 0;

export class ItemShopView extends BaseView {
  private readonly listIndex = signal(ALL);
  private readonly handle = new ListHandle();

  /** An offer may have ended, or its price have changed. */
  override init() {
    this.onRefusal([NetConst.Item_buyItem_Reader], () => request.item_getShopItems());
  }

  override render() {
    const tab = this.listIndex.value;
    // The labels count from 0 while tab 0 is taken by ALL, so tab 2 keeps the lists whose label is
    // 1.
    const lists = ItemShop.instance.getItemList().filter(({ label }) => tab === ALL || label === tab - 1);
    const tabs = (
      <>
        <Tabs name="tabs" grow options={TABS} value={this.listIndex} onChange={() => this.handle.scrollTo(0)} />
        {[ResourceKeys.silver, ResourceKeys.gold].map((key) => (
          <Row key={key} gap={8} padding="0 12px">
            <ResourceIcon id={key} />
            <Label>{StringUtil.getNum(Resources.instance.getResourcesBeanOFid(key))}</Label>
          </Row>
        ))}
      </>
    );
    return (
      <Window title="商店" size="large" tabs={tabs} onClose={() => this.onClose()}>
        <VirtualList
          name="list"
          label="商品"
          columns={4}
          rowHeight={144}
          handle={this.handle}
          items={lists.flatMap(({ items }) => items)}
          onSelect={({ item }) => openDialog(DialogConst.ItemBuyDialog, item)}
          empty="暂无商品"
          render={renderOffer}
        />
      </Window>
    );
  }
}

/**
 * Draws one offer. It uses nothing of the view, so it stays the same function from render to
 * render.
 */
function renderOffer({ item }: ShopItemRow) {
  const goods = goodsOf(item);
  const { currency, amount } = priceOf(item);
  return (
    <>
      <ItemCell info={goods} size={112} plain />
      <Column grow gap={10}>
        <Label bold truncate>
          {goods.name}
        </Label>
        <Row gap={8}>
          <ResourceIcon id={currency} />
          <Label tone="gold" size="large">
            {amount}
          </Label>
        </Row>
      </Column>
    </>
  );
}
