import { computed, signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { LAYERS, type Layer } from './layers';

/** What the stage needs of anything that it draws. */
export interface Drawable {
  readonly id: number;
  readonly name: string;
  readonly layer: Layer;
  /** Whether everything beneath it stops taking taps and keys. */
  readonly modal: boolean;
  /** The layers that are not drawn while it is shown. */
  readonly conceals: readonly Layer[];
  render(): ComponentChildren;
  destroy(): void;
}

/** The screens now shown, in the order in which they were shown. */
class ScreenStack {
  private readonly shown = signal<readonly Drawable[]>([]);

  /** What is drawn, from the bottom up. */
  readonly visible = computed(() => {
    const shown = this.shown.value;
    const concealed = new Set(shown.flatMap((screen) => screen.conceals));
    return LAYERS.flatMap((layer) => (concealed.has(layer) ? [] : shown.filter((screen) => screen.layer === layer)));
  });

  get names(): readonly string[] {
    return this.shown.value.map((screen) => screen.name);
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
