import type { GuideTarget } from '@/game/guide/guideOverlay';
import type { AnchorPath } from '@/ui';
import type { Overlay } from './Overlay';

/** The chapter in play, as its actions see it. It stays in play while the next one is held. */
export interface Play {
  readonly chapter: number;
  readonly overlay: Overlay;
  /** The control whose use closes the hole and is heard by `onTap`. */
  pointed?: GuideTarget;
  /** Ends the chapter, and starts the next one unless it is held. */
  advance(): void;
  /** Starts the chapter that was held. */
  resume(): void;
  finish(): void;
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
  /** Runs when the chapter's number arrives, and when the main scene starts in the chapter. */
  readonly start?: Action;
  /** Runs in place of `start` when the main scene starts in the chapter. */
  readonly reenter?: Action;
  /**
   * What the order that ends the chapter is sure to change. Found the same after a lost connection, it proves that the
   * order never arrived. There is none while nothing is to be ordered, nor where no state tells.
   */
  readonly trace?: () => string | undefined;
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

/** The driver reports each update of the main quest as a moment of this name. */
export const MAIN_QUEST = 'MainQuest';
