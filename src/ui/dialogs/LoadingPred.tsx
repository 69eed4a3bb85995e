import { gameNet } from '@/net';
import { Screen } from '../stack/Screen';
import css from './LoadingPred.module.css';

declare module '@/net/events' {
  interface ClientEvents {
    longWait: undefined;
    waitAbandoned: undefined;
  }
}

/** A player who taps a button twice must not end the overlay and pay again. */
const PATIENCE_MS = 3000;

/** Covers the game while requests wait. A tap ends it, so a reply that never comes cannot lock the screen. */
export class LoadingPred extends Screen {
  readonly layer = 'loading';
  private isLong = false;
  private readonly waits = new Set<() => void>();
  // It may come up while the player types a message.
  override readonly modal = 'taps';

  constructor() {
    super('LoadingPred');
  }

  /** Returns what lets go: with the last one that does, the overlay ends. */
  hold(abandoned = () => {}): () => void {
    this.waits.add(abandoned);
    return () => {
      if (this.waits.delete(abandoned) && this.waits.size === 0) this.destroy();
    };
  }

  override open() {
    this.scope.after(PATIENCE_MS, () => {
      this.isLong = true;
      gameNet.emit('longWait');
    });
  }

  private giveUp() {
    if (!this.isLong) return;
    this.destroy();
    // Whoever tests the line now may have to ask what he gave up waiting for.
    gameNet.emit('waitAbandoned');
    for (const abandoned of this.waits) abandoned();
  }

  override render() {
    return (
      <button type="button" class={css.mask} aria-label="加载中" data-anchor="bg_mask" onClick={() => this.giveUp()}>
        <svg class={css.spinner} viewBox="-50 -50 100 100" aria-hidden="true">
          <circle r="46" fill="#17110d" stroke="#d9b56a" stroke-width="4" />
          <path d="M0-38a38 38 0 0 1 0 76a19 19 0 0 1 0-38a19 19 0 0 0 0-38" fill="#f8e7b4" />
          <circle cy="-19" r="5.5" fill="#f8e7b4" />
          <circle cy="19" r="5.5" fill="#17110d" />
        </svg>
      </button>
    );
  }
}
