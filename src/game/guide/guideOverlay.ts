import { Port } from '@/game/Port';
import type { ClickGuideBean, DialogueGuideBean, ScrollGuideBean, TabGuideBean } from '@/rules/guide/GuideBean';
import type { RichContent } from '@/rules/text';
import type { AnchorPath, StageRect } from '@/ui';

/** A control or a place on a map. A pointer waits for it to appear, scrolls it into view and follows it. */
export interface GuideTarget {
  readonly anchor: AnchorPath;
  readonly row?: number;
  /** Until this holds, it counts as missing. */
  readonly isReady?: () => boolean;
}

/** The overlay through which the tutorial talks and points. Whatever is opened replaces what it showed. */
export interface GuideOverlay {
  /** Closes the hole, so that every touch is blocked; with `transparent` nothing is darkened. */
  setClose(transparent?: boolean): void;
  setActive(shown: boolean): void;
  /** Cuts a hole over the target. With `tapped`, a tap in the hole calls it and does not reach what lies there. */
  openClick(target: GuideTarget, step: ClickGuideBean, tapped?: () => void): void;
  /** As `openClick`, with a diamond for a map cell. */
  openClickParallelogram(target: GuideTarget, step: ClickGuideBean, tapped?: () => void): void;
  /** The bare arrow of a go-to hint, which blocks nothing. `found` gets the target's box once it is there. */
  openClickArrow(target: GuideTarget, step: ClickGuideBean, found?: (box: StageRect) => void): void;
  OpenDialogue(text: RichContent, step: DialogueGuideBean, next: () => void): void;
  OpenScroll(text: RichContent, step: ScrollGuideBean, next: () => void): void;
  OpenTap(step: TabGuideBean, answers: readonly (() => void)[]): void;
}

/** Filled by the tutorial feature while the main scene is shown. */
export const guideOverlay = new Port<GuideOverlay>();
