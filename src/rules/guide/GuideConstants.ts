const CHAPTERS = 59;

const guideAry: readonly number[] = Array.from({ length: CHAPTERS }, (_, ordinal) => ordinal);

export const GuideConstants = {
  // The kinds of step.
  plot: 0,
  dialogue: 1,
  tap: 2,
  click: 3,
  scroll: 4,

  /** Stored in place of a chapter once all are done. */
  FINISH: 999,
  /** The guide number of each chapter, by the chapter's ordinal. */
  guideAry,
  getNum: (ordinal: number): number | undefined => guideAry[ordinal],
} as const;
