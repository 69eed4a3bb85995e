/*
 * Supplies StackDialog with its texts and with an action that opens a chest and passes the reply
 * on to showRewards.
 */
import { showRewards } from '@/game/rewards/showRewards';
import { request } from '@/net';
import { ItemConstants } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';
import { ask } from '@/ui';
import { StackDialog } from './StackDialog';

/** Opens one chest of a stack. */
export class ItemUseDialog extends StackDialog {
  protected readonly title = '使用道具';
  protected readonly action = '使 用';

  protected act({ itemId, bagType }: ItemType) {
    if (bagType === ItemConstants.TYPE_CHEST) ask(request.item_openChest(itemId), showRewards);
    // This does not wait for the reply. For a type that is not a chest, closing is all that
    // happens.
    this.onClose();
  }
}
