import type { GuideConstants } from './GuideConstants';

export interface GuideBean {
  txt?: string;
  /** An index into the overlay's backgrounds. */
  bgUrl?: number;
  /** The background pans. */
  isBgAni?: boolean;
}

export interface DialogueGuideBean extends GuideBean {
  guideType: typeof GuideConstants.dialogue;
  /** 0 narration, 1 speaker box, 2 plot text set left, 3 plot text centred. */
  aside: number;
  /** A speaker chosen at run time is written into these two, and stays. */
  dialogueName?: string;
  dialogueIcon?: string;
  /** The portrait is the player's own. */
  isPlayer?: boolean;
  soundUrl?: string;
}

/** A choice: `txt` holds the answers, separated by "|". */
export interface TabGuideBean extends GuideBean {
  guideType: typeof GuideConstants.tap;
}

/** A pointer at a control, with `txt` in a bubble. */
export interface ClickGuideBean extends GuideBean {
  guideType: typeof GuideConstants.click;
  /** 0: the target lies on a map; 1: on a screen. */
  cameraType: number;
  /** Shows the tapping finger. */
  isAni?: boolean;
  isArrow?: boolean;
  angle?: number;
  ArrowX?: number;
  ArrowY?: number;
  txtX?: number;
  txtY?: number;
}

/** Narration on a scroll. */
export interface ScrollGuideBean extends GuideBean {
  guideType: typeof GuideConstants.scroll;
}

export type GuideStep = DialogueGuideBean | TabGuideBean | ClickGuideBean | ScrollGuideBean;
