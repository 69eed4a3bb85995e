import { signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { type EventName, gameNet, type Payload, type ReplyName } from '@/net';
import { Scope } from '@/platform/Scope';
import { guide } from '../guide';
import type { Layer } from './layers';
import { type Drawable, stack } from './ScreenStack';

let lastId = 0;

/**
 * A controller that lives outside Preact: `init` runs once and subscribes, `open` runs on every opening,
 * and `render` follows the signals that it reads.
 */
export abstract class Screen<Data = void> implements Drawable {
  /** Only a type: it lets opening by name check the data. */
  declare readonly openData: Data;

  readonly id = ++lastId;
  abstract readonly layer: Layer;
  readonly modal: boolean | 'taps' = true;
  readonly isInterlude: boolean = false;
  readonly conceals: readonly Layer[] = [];
  readonly blank = signal(false);

  /** Owns the screen's timers and clean-ups. */
  readonly scope = new Scope();

  constructor(readonly name: string) {
    this.scope.add(() => {
      gameNet.targetOff(this);
      stack.hide(this);
    });
  }

  get shown(): boolean {
    return stack.has(this);
  }

  init(): void {}

  open(_data: Data): void {}

  abstract render(): ComponentChildren;

  /** Shows the screen with this data. One that fails to open would lie over the game for good, so it goes. */
  present(data: Data): void {
    if (this.scope.disposed) return;
    stack.show(this);
    try {
      this.open(data);
    } catch (error) {
      this.destroy();
      throw error;
    }
    if (!this.scope.disposed) this.report('open', data);
  }

  /** What a close button does. Override it to act on closing; `destroy` skips it. */
  onClose(): void {
    if (this.scope.disposed) return;
    this.dismiss();
    this.report('close');
  }

  destroy(): void {
    this.scope.dispose();
  }

  protected dismiss(): void {
    this.destroy();
  }

  /** Takes the screen off the stage, alive and listening; its next opening shows it again. */
  protected hide(): void {
    stack.hide(this);
  }

  /** Hears a push or a client event for as long as the screen lives. */
  protected on<Event extends Exclude<EventName, ReplyName>>(
    event: Event,
    handler: (payload: Payload<Event>) => void,
  ): void {
    if (!this.scope.disposed) gameNet.on(event, handler, this);
  }

  /** Hears what replies of one kind tell, whoever asked: only to refresh itself. What follows a request stands at its `ask`. */
  protected follow<Event extends ReplyName>(event: Event, handler: (reply: Payload<Event>) => void): void {
    if (!this.scope.disposed) gameNet.follow(event, handler, this);
  }

  /** Tells the tutorial of a moment; true if it has consumed the action. Opening, closing and taps report themselves. */
  protected report(moment: string, data?: unknown): boolean {
    return guide.report(this.name, moment, data);
  }
}
