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
  /** 0: narration; 1: a speaker's box; 2 and 3: story text, set left or centred. */
  aside: number;
  /** These two are empty when a hero of the player speaks. */
  dialogueName?: string;
  dialogueIcon?: string;
  /** Shows the player's portrait in place of `dialogueIcon`. */
  isPlayer?: boolean;
  soundUrl?: string;
}

/** A question to the player. Its answers stand in `txt`, with "|" between them. */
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
