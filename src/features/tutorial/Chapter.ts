import type { GuideTarget } from '@/game/guide/guideOverlay';
import type { AnchorPath } from '@/ui';
import type { Deed } from './deeds';
import type { Overlay } from './Overlay';

/** The chapter in play, as its actions see it. It stays in play while the next one is held. */
export interface Play {
  readonly chapter: number;
  readonly overlay: Overlay;
  /** The control whose use closes the hole and is heard by `onTap`. */
  pointed?: GuideTarget;
  /** Ends the chapter. The next one begins when it is saved, and not held, and the deed of this one is done. */
  advance(): void;
  /** The deed is known to have failed: once there is nothing more to tap, the chapter begins again. */
  fail(): void;
}

/** `data` is that of the moment which led to the action. */
export type Action = (play: Play, data?: unknown) => void;

/** What a screen's moment leads to. */
export interface Hook {
  readonly screen: string;
  readonly moment: string;
  /** For a tap: the control's name. */
  readonly control?: string;
  /** The step that must be the current one. */
  readonly step?: number;
  /** The screen does not carry out its own action. */
  readonly consumes?: boolean;
  readonly act: Action;
}

export interface Chapter {
  readonly start?: Action;
  /** What the chapter is for. Nothing later begins before it is done, and the chapter itself only if it is not. */
  readonly deed?: Deed;
  readonly hooks?: readonly Hook[];
}

export type Chapters = Readonly<Record<number, Chapter>>;

export const on = (screen: string, moment: string, act: Action): Hook => ({ screen, moment, act });
export const onOpen = (screen: string, act: Action) => on(screen, 'open', act);
export const onClose = (screen: string, act: Action) => on(screen, 'close', act);

/** Heard before the control does its own work. */
export function onTap(anchor: AnchorPath, act: Action): Hook {
  const [screen = '', control] = anchor.split('/');
  return { screen, moment: 'tap', control, act };
}

export const atStep = (step: number, hook: Hook): Hook => ({ ...hook, step });
export const consuming = (hook: Hook): Hook => ({ ...hook, consumes: true });
