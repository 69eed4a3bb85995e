/*
 * Supplies StackDialog with its texts and with an action that asks the server to drop the item.
 */
import { request } from '@/net';
import type { ItemType } from '@/rules/items/ItemType';
import { texts } from '@/rules/text';
import { ask } from '@/ui';
import { StackDialog } from './StackDialog';

const t = texts('ui-item');

/** Throws a whole stack away. */
export class ItemDropDialog extends StackDialog {
  protected readonly title = '丢弃';
  protected readonly action = '确 定';

  protected act({ itemId, name }: ItemType) {
    // The request names the item but no amount. The message and the close wait for the reply.
    ask(request.item_dropItem(itemId), () => {
      this.showMsg(t('丢弃成功提示', { 'item.name': name }));
      this.onClose();
    });
  }
}
