/*
 * Puts a ready-made question to the player: open stores the opener's picture, text and callback in
 * a signal, and render draws the window from it. Confirming runs the callback and then closes,
 * whereas cancelling only closes.
 */
import { signal } from '@preact/signals';
import type { SpDialogData } from '@/game/items/buyAndUse';
import { AssetConst } from '@/platform/AssetConst';
import { BaseDialog, Button, Plate, RichText, Slot, Window } from '@/ui';

type Offer = Pick<SpDialogData, 'icon' | 'txt' | 'fun'>;

/** Offers an item for use on the spot, in the opener's words. */
export class ItemBuyAndUseDialog extends BaseDialog<Offer> {
  private readonly offer = signal<Offer | undefined>(undefined);

  override open(offer: Offer) {
    this.offer.value = offer;
  }

  override render() {
    const offer = this.offer.value;
    // Before the first open there is no offer, and so nothing to draw.
    if (!offer) return null;
    const accept = () => {
      // The callback is optional; without one, confirming merely closes the window. When there is
      // one, it runs while the dialog is still open.
      offer.fun?.();
      this.onClose();
    };
    const footer = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.onClose()}>
          取 消
        </Button>
        <Button name="btn_sure" onClick={accept}>
          确 定
        </Button>
      </>
    );
    return (
      <Window title="购买使用" size="small" onClose={() => this.onClose()} footer={footer}>
        <Plate row gap={28} padding={32}>
          <Slot picture={AssetConst.getItemUrl(offer.icon)} />
          <RichText grow text={offer.txt} />
        </Plate>
      </Window>
    );
  }
}
