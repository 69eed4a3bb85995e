import { type Lord, lordState } from '../../core';

export const TUTORIAL_OVER = 999;

/** The chapter of the tutorial that a lord's client last reported. */
export const guideOf = lordState('guide', (lord) => ({
  chapter: lord.realm.seasoned || !lord.account ? TUTORIAL_OVER : 0,
}));

/** The tutorial cannot go on after a failure, so nothing that it has a lord do may fail. */
export const isPupil = (lord: Lord | undefined) => lord !== undefined && guideOf(lord).chapter !== TUTORIAL_OVER;
