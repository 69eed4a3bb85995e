import { computed, signal } from '@preact/signals';
import { ItemStorage, type ListedItem } from '@/game/items/ItemStorage';
import { showRewards } from '@/game/rewards/showRewards';
import { gameNet, request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { eventType, ItemConstants, NetConst } from '@/protocol';
import { clamp } from '@/rules/numbers';
import { StringUtil, TextUtils, texts } from '@/rules/text';
import {
  BaseView,
  Button,
  DialogConst,
  Divider,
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

const USE_REPLIES = [
  NetConst.Resource_addCopperBuff_Reader,
  NetConst.Resource_addFoodBuff_Reader,
  NetConst.Item_useItem_Reader,
] as const;

/** The bag. */
export class ItemStorageView extends BaseView {
  private readonly listIndex = signal(0);
  private readonly selectId = signal(0);
  private readonly list = computed(() => ItemStorage.instance.getItemList(this.listIndex.value));
  private readonly handle = new ListHandle();
  /** By the time of the reply, a push may have moved the selection on. */
  private usedName = '';

  override init() {
    this.on(NetConst.PlayerItemUpdate, () => this.select(this.selectId.value));
    this.onSuccess(NetConst.Item_openChest_Reader, showRewards);
    for (const reply of USE_REPLIES) {
      this.onSuccess(reply, () => this.showMsg(t('道具使用成功', { name: this.usedName })));
    }
    this.scope.add(() => gameNet.emit(eventType.closeUseItemDialog));
  }

  override render() {
    const entry = this.list.value[this.selectId.value];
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
            selected={this.selectId.value}
            onSelect={(_, index) => this.select(index)}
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
        {entry && this.renderDetails(entry)}
      </Window>
    );
  }

  private renderDetails(entry: ListedItem) {
    const { item, type } = entry;
    return (
      <Paper name="details" width={540} gap={12}>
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
      </Paper>
    );
  }

  private showTab(tab: number) {
    this.listIndex.value = tab;
    this.select(0);
    this.handle.scrollTo(0);
  }

  private select(index: number) {
    this.selectId.value = clamp(index, 0, this.list.value.length - 1);
  }

  private use(entry: ListedItem) {
    this.showLoading();
    this.usedName = entry.type.name;
    if (entry.type.bagType === ItemConstants.TYPE_CHEST) request.item_openChest(entry.type.itemId);
    else ItemStorage.instance.useItem(entry);
  }
}
