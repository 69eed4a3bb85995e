/*
 * Shows the contents of a chest and claims them at the press of a button. open stores the chest in
 * a signal, which render reads, and claim runs the callback that came with it. Claiming itself is
 * wholly the caller's business.
 */
import { signal } from '@preact/signals';
import { describeLine } from '@/game/rewards/describeLine';
import type { KeyValueBean, PlayerItem } from '@/protocol';
import { BaseDialog, Button, Plate, Row, Window } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';

interface Chest {
  item: readonly PlayerItem[];
  equip: readonly KeyValueBean[];
  /** Claims it. */
  fun: () => void;
}

/** What a chest holds, shown before it is claimed. */
export class GetItemDialog extends BaseDialog<Chest> {
  private readonly chest = signal<Chest | undefined>(undefined);

  override open(chest: Chest) {
    this.chest.value = chest;
  }

  override render() {
    const chest = this.chest.value;
    // Nothing is drawn until open has supplied a chest.
    if (!chest) return null;
    const footer = (
      <Button name="btn_get" onClick={() => this.claim(chest)}>
        领 取
      </Button>
    );
    return (
      <Window title="奖励" size="small" footer={footer} onClose={() => this.onClose()}>
        <Plate glow padding={48}>
          <Row name="list" wrap justify="center" align="start" gap={40}>
            {[...chest.item, ...chest.equip].map(describeLine).map(({ info, count }, index) => (
              <ItemCell key={index} info={info} count={`X${count}`} size={132} named />
            ))}
          </Row>
        </Plate>
      </Window>
    );
  }

  /**
   * The dialog closes right after fun returns, without waiting for a reply to anything fun has
   * sent. Closing by the window instead claims nothing.
   */
  private claim({ fun }: Chest) {
    fun();
    this.onClose();
  }
}
