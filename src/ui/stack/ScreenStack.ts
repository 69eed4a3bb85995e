import { computed, type Signal, signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { LAYERS, type Layer } from './layers';

/** What the stage needs of anything that it draws. */
export interface Drawable {
  readonly id: number;
  readonly name: string;
  readonly layer: Layer;
  /**
   * Whether everything beneath it stops taking taps and keys. Under one that is modal for "taps" nothing can be
   * pressed either, but the focus stays where it is and typing goes on.
   */
  readonly modal: boolean | 'taps';
  /** Whether it comes between two taps on the same thing, so that the next tap counts as soon as it has closed. */
  readonly isInterlude: boolean;
  /** The layers that cannot be seen while it is shown. */
  readonly conceals: readonly Layer[];
  /** Whether it draws nothing now. Then it is in nobody's way. */
  readonly blank: Signal<boolean>;
  render(): ComponentChildren;
  destroy(): void;
}

/** The screens now shown, in the order in which they were shown. */
class ScreenStack {
  private readonly shown = signal<readonly Drawable[]>([]);

  readonly concealed = computed<ReadonlySet<Layer>>(
    () => new Set(this.shown.value.flatMap(({ conceals }) => conceals)),
  );

  /** What can be seen, from the bottom up. */
  readonly visible = computed(() => {
    const seen = LAYERS.filter((layer) => !this.concealed.value.has(layer));
    return seen.flatMap((layer) => this.in(layer));
  });

  get names(): readonly string[] {
    return this.shown.value.map((screen) => screen.name);
  }

  in(layer: Layer): readonly Drawable[] {
    return this.shown.value.filter((screen) => screen.layer === layer);
  }

  /** Whether taps on a screen are held back, from the moment that something above it asks for that. */
  holdsTapsOn(screen: Drawable): boolean {
    const visible = this.visible.peek();
    return visible.slice(visible.indexOf(screen) + 1).some(({ modal }) => modal === 'taps');
  }

  has(screen: Drawable): boolean {
    return this.shown.value.includes(screen);
  }

  /** Puts a screen in front of its layer. One that is shown already keeps its place. */
  show(screen: Drawable): void {
    const shown = this.shown.peek();
    if (!shown.includes(screen)) this.shown.value = [...shown, screen];
  }

  hide(screen: Drawable): void {
    const shown = this.shown.peek();
    if (shown.includes(screen)) this.shown.value = shown.filter((other) => other !== screen);
  }

  destroyAll(): void {
    for (const screen of this.shown.peek()) screen.destroy();
  }
}

export const stack = new ScreenStack();
