/*
 * Asks for a yes or no beside a picture, using the title, text, icon and callback handed over on
 * opening. The confirming button runs the callback and then closes. Cancelling and closing the
 * window leave the callback untouched.
 */
import { signal } from '@preact/signals';
import type { SpDialogData } from '@/game/items/buyAndUse';
import { AssetConst } from '@/platform/AssetConst';
import { BaseDialog, Button, Plate, RichText, Slot, Window } from '@/ui';

/** A confirmation with a picture, mostly of an item that is to be bought and used. */
export class SpDialog extends BaseDialog<SpDialogData> {
  override readonly Ismultiple = true;

  private readonly data = signal<SpDialogData | undefined>(undefined);

  override open(data: SpDialogData) {
    this.data.value = data;
  }

  override render() {
    const data = this.data.value;
    // Without data there is no question to draw.
    if (!data) return null;
    const buttons = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.onClose()}>
          取消
        </Button>
        <Button name="btn_sure" onClick={() => this.accept(data)}>
          确定
        </Button>
      </>
    );
    return (
      <Window title={data.title} size="small" onClose={() => this.onClose()} footer={buttons}>
        <Plate row gap={32} padding={32}>
          <Slot picture={AssetConst.LoadSp(data.icon, data.itemType)} size={136} />
          <RichText name="txt_content" grow text={data.txt} />
        </Plate>
      </Window>
    );
  }

  private accept({ fun }: SpDialogData) {
    // The callback is optional, and it runs while the dialog is still open. If it throws, the
    // closing below is not reached.
    fun?.();
    this.onClose();
  }
}
