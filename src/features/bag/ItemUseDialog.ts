import type { ListedItem } from '@/game/items/ItemStorage';
import { request } from '@/net';
import { ItemConstants } from '@/protocol';
import { StackDialog } from './StackDialog';

/** Opens one chest of a stack. The bag hears the reply. */
export class ItemUseDialog extends StackDialog {
  protected readonly title = '使用道具';
  protected readonly action = '使 用';

  protected act({ type }: ListedItem) {
    if (type.bagType === ItemConstants.TYPE_CHEST) request.item_openChest(type.itemId);
    this.onClose();
  }
}
