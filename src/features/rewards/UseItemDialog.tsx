/*
 * Shows one chest gain at a time, each for a fixed span, from a queue that open fills. The head of
 * the queue is what is drawn, and a timer drops it and starts the next wait. When the queue runs
 * empty the dialog closes itself, unless an event has closed it before.
 */
import { signal } from '@preact/signals';
import { eventType, type OpenChestResponse } from '@/protocol';
import { BaseDialog, Label, Plate } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { shownGain } from './shownGain';
import css from './UseItemDialog.module.css';

/**
 * Sets both the wait in awaitNext and the length of the animation, so the two end together.
 */
const SHOW_MS = 600;

/** Flashes gains one after another, and goes by itself after the last. */
export class UseItemDialog extends BaseDialog<OpenChestResponse> {
  override readonly modal = false;

  private readonly queue = signal<readonly OpenChestResponse[]>([]);
  /** Counts the gains shown, so that each gets an element and an animation of its own. */
  private turn = 0;

  override init() {
    this.on(eventType.closeUseItemDialog, () => this.onClose());
  }

  override open(gain: OpenChestResponse) {
    this.queue.value = [...this.queue.value, gain];
    // Only a gain that finds the queue empty starts the timer. Starting one for every gain would
    // run several chains side by side and cut later gains short. Two gains opened together show
    // from 0 to 600 ms and from 600 to 1200 ms.
    if (this.queue.value.length === 1) this.awaitNext();
  }

  override render() {
    const [chest] = this.queue.value;
    const gain = chest && shownGain(chest);
    // A gain with nothing to show draws nothing, yet still takes its turn of 600 ms.
    if (!gain) return null;
    return (
      <div key={this.turn} class={css.gain} style={{ animationDuration: `${SHOW_MS}ms` }} role="status">
        <Plate glow align="center" gap={8} padding="36px 64px" class={css.plate}>
          <ItemCell info={gain.info} size={144} plain />
          <Label size="large">{gain.info.name}</Label>
          {gain.count !== undefined && <Label tone="gold" bold>{`X${gain.count}`}</Label>}
        </Plate>
      </div>
    );
  }

  private awaitNext() {
    this.scope.after(SHOW_MS, () => {
      // Raised before the queue changes: turn is no signal, so the redraw that the queue sets off
      // must find the new key.
      this.turn++;
      this.queue.value = this.queue.value.slice(1);
      if (this.queue.value.length > 0) this.awaitNext();
      else this.onClose();
    });
  }
}
