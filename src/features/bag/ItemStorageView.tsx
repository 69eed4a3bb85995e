/*
 * Joins a row of tabs, a grid of stacks and a details pane. The tab index feeds a computed list,
 * the choice points at one entry of that list, and the pane is drawn from that entry. No method
 * here edits the list: using an item sends a request, and the grid changes when the stored bag
 * does. Dropping is handed over to a dialog of its own.
 */
import { computed, signal } from '@preact/signals';
import { payWithItem } from '@/game/items/buyAndUse';
import { ItemStorage, type ListedItem } from '@/game/items/ItemStorage';
import { showRewards } from '@/game/rewards/showRewards';
import { gameNet, request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { eventType, ItemConstants } from '@/protocol';
import { StringUtil, TextUtils, texts } from '@/rules/text';
import {
  ask,
  BaseView,
  Button,
  Choice,
  DialogConst,
  Divider,
  Empty,
  indexed,
  Label,
  ListHandle,
  openDialog,
  Paper,
  Plate,
  RichText,
  Row,
  Scroll,
  Slot,
  Tabs,
  VirtualList,
  Window,
} from '@/ui';

const t = texts('ui-item');

/** A tab's position is the bag type that it lists. */
const TABS = indexed(['全 部', '宝 物', '加 速', '材 料', '宝 箱', '其 他']);

/** The bag. */
export class ItemStorageView extends BaseView {
  private readonly listIndex = signal(0);
  private readonly list = computed(() => ItemStorage.instance.getItemList(this.listIndex.value));
  /**
   * Entries are recognised by item id and not by row, so the choice stays with a stack when
   * another one is inserted before it.
   */
  private readonly choice = new Choice(
    () => this.list.value,
    ({ type }) => type.itemId,
    'nothing',
  );
  private readonly handle = new ListHandle();

  override init() {
    // Nothing is emitted at this point; the scope is only given a function that will do so.
    this.scope.add(() => gameNet.emit(eventType.closeUseItemDialog));
  }

  override render() {
    // The entry can be missing while the list has rows, and the pane then asks for a choice. With
    // an empty list the pane is left out altogether.
    const entry = this.choice.item;
    const tabs = <Tabs name="tabs" options={TABS} value={this.listIndex.value} onChange={(tab) => this.showTab(tab)} />;
    return (
      <Window title="背包" size="large" row tabs={tabs} onClose={() => this.onClose()}>
        <Plate grow padding={14}>
          <VirtualList
            name="list"
            label="道具"
            bare
            columns={6}
            handle={this.handle}
            items={this.list.value}
            selected={this.choice.row.value}
            onSelect={(_, row) => this.choice.select(row)}
            empty="还没有物品"
            render={({ item, type }, _, selected) => (
              <Slot
                picture={AssetConst.getItemUrl(item.icon)}
                label={type.name}
                count={StringUtil.getNum(item.count)}
                selected={selected}
              />
            )}
          />
        </Plate>
        {this.list.value.length > 0 && (
          <Paper name="details" width={540} gap={12}>
            {entry ? this.renderDetails(entry) : <Empty>请选择道具</Empty>}
          </Paper>
        )}
      </Window>
    );
  }

  /**
   * The drop button only opens a dialog for this entry, whereas the use button acts directly and
   * is disabled for entries that cannot be used from the bag.
   */
  private renderDetails(entry: ListedItem) {
    const { item, type } = entry;
    return (
      <>
        <Row justify="center">
          <Slot picture={AssetConst.getItemUrl(type.icon)} size={200} />
        </Row>
        <Label size="huge" align="center" title>
          {type.name}
        </Label>
        <Label tone="dim" align="center">{`拥有：${item.count}`}</Label>
        <Divider />
        <Scroll>
          <RichText text={TextUtils.interpret(type.des)} />
        </Scroll>
        <Row justify="center">
          <Button name="btn_drop" kind="lacquer" onClick={() => openDialog(DialogConst.ItemDropDialog, entry)}>
            丢 弃
          </Button>
          <Button name="btn_use" disabled={!ItemStorage.instance.IsUseOnBag(entry)} onClick={() => this.use(entry)}>
            使 用
          </Button>
        </Row>
      </>
    );
  }

  private showTab(tab: number) {
    // The tab has to change first, because the list is computed from it and row 0 is meant to be
    // that of the new list. The scroll position is reset as well, or the new tab would open at the
    // old one's offset.
    this.listIndex.value = tab;
    this.choice.select(0);
    this.handle.scrollTo(0);
  }

  private use(entry: ListedItem) {
    // The name is read before anything is sent, since the stack may have left the bag by the time
    // the reply arrives and the message still has to name it.
    const { itemId, name, bagType } = entry.type;
    // A chest has its own request, and its reply carries the rewards to show. The return keeps it
    // from going through useItem as well.
    if (bagType === ItemConstants.TYPE_CHEST)
      return ask(request.item_openChest(itemId), (reply) => showRewards(reply, true));
    payWithItem(entry.type, () => {
      const use = ItemStorage.instance.useItem(entry);
      // useItem may give no request, in which case nothing is sent and no success is reported.
      if (use) ask(use, () => this.showMsg(t('道具使用成功', { name })));
    });
  }
}
