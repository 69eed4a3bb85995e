import { showBuyPrompt } from '@/game/items/buyAndUse';
import { Button, Window } from '@/ui';
import { type ItemChoice, ItemChoiceDialog } from './ItemChoiceDialog';

/** Asks which item is to start a buff, and offers to buy one that the bag lacks. */
export class UseItemBuffDialog extends ItemChoiceDialog<ItemChoice> {
  override render() {
    const footer = (
      <Button name="btn_use" disabled={!this.chosen} onClick={() => this.use()}>
        使 用
      </Button>
    );
    return (
      <Window title="使用道具" size="small" onClose={() => this.onClose()} footer={footer}>
        {this.renderList()}
      </Window>
    );
  }

  private use() {
    const item = this.chosen;
    if (!item) return;
    const send = () => this.data.value?.fun1?.(item);
    if (this.isInBag(item)) send();
    else showBuyPrompt(item, send);
    this.onClose();
  }
}
