import { Port } from '@/game/Port';

/** What the tutorial's state asks of the overlay that draws it. */
export interface GuideOverlay {
  /** Closes the hole, so that every touch is blocked; with `transparent` nothing is darkened. */
  setClose(transparent: boolean): void;
  setActive(shown: boolean): void;
}

/** Filled by the tutorial feature while the main scene is shown. */
export const guideOverlay = new Port<GuideOverlay>();
