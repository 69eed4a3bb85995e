import { signal } from '@preact/signals';
import type { ShopItemList, ShopItemRow } from '@/game/items/ItemShop';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { NetConst } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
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
import { goodsOf, priceOf } from './offers';

const t = texts('ui-item');

const TABS = indexed(['全 部', '生 产', '加 速', '宝 物']);
const ALL = 0;

/** The item shop. It hears the reply to a purchase, for the purchase dialog has closed by then. */
export class ItemShopView extends BaseView<readonly ShopItemList[]> {
  private readonly lists = signal<readonly ShopItemList[]>([]);
  private readonly listIndex = signal(ALL);
  private readonly handle = new ListHandle();

  override init() {
    this.onSuccess(NetConst.Item_buyItem_Reader, () => this.showMsg(t('购买成功')));
  }

  override open(lists: readonly ShopItemList[]) {
    this.lists.value = lists;
  }

  override render() {
    const tab = this.listIndex.value;
    const rows = this.lists.value.flatMap(({ label, items }) => (tab === ALL || label === tab - 1 ? items : []));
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
          items={rows}
          onSelect={(bean) => openDialog(DialogConst.ItemBuyDialog, { bean })}
          empty="暂无商品"
          render={renderOffer}
        />
      </Window>
    );
  }
}

function renderOffer(row: ShopItemRow) {
  const goods = goodsOf(row);
  const { currency, amount } = priceOf(row.item);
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
