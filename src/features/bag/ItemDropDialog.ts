import type { ListedItem } from '@/game/items/ItemStorage';
import { request } from '@/net';
import { NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import { StackDialog } from './StackDialog';

const t = texts('ui-item');

/** Throws a whole stack away. */
export class ItemDropDialog extends StackDialog {
  protected readonly title = '丢弃';
  protected readonly action = '确 定';

  override init() {
    this.onSuccess(NetConst.Item_dropItem_Reader, () => {
      this.showMsg(t('丢弃成功提示', { 'item.name': this.entry.value?.type.name }));
      this.onClose();
    });
  }

  protected act({ type }: ListedItem) {
    request.item_dropItem(type.itemId);
  }
}
