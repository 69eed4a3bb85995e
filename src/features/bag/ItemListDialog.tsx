import { texts } from '@/rules/text';
import { Button, Label, Window } from '@/ui';
import { type ItemChoice, ItemChoiceDialog } from './ItemChoiceDialog';

const t = texts('ui_dialog');

export interface ItemListDialogData extends ItemChoice {
  /** How many the action takes, when the question should say so. */
  readonly num?: number;
}

/** Asks which item is to pay for an action. Buying one that the bag lacks is left to the opener. */
export class ItemListDialog extends ItemChoiceDialog<ItemListDialogData> {
  override render() {
    const item = this.chosen;
    const num = this.data.value?.num;
    const question = num === undefined ? 'ItemListDialog.使用一个' : 'ItemListDialog.使用多个';
    const footer = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.onClose()}>
          取消
        </Button>
        <Button name="btn_sure" disabled={!item} onClick={() => this.choose()}>
          {item ? t(this.isInBag(item) ? 'Dialog_Button.使用' : 'Dialog_Button.购买并使用') : '确定'}
        </Button>
      </>
    );
    return (
      <Window title="使用道具" size="small" onClose={() => this.onClose()} footer={footer}>
        {this.renderList()}
        {item && (
          <Label size="large" align="center">
            {t(question, { name: item.name, num })}
          </Label>
        )}
      </Window>
    );
  }

  private choose() {
    if (this.chosen) this.data.value?.fun1?.(this.chosen);
    this.onClose();
  }
}
