/*
 * Holds the last two chapters as data: 57 leads from the quest through a target on the map and the
 * hero list to a march, and 58 speaks three steps and then finishes the guide. The battle hooks
 * come from attacking, with its launch replaced so that one more dialogue fits in before the
 * march.
 */
import { FormationManager } from '@/game/formations/FormationManager';
import { isIdle } from '@/game/heroes/availability';
import { GPSType } from '@/protocol';
import { anchors } from '@/ui';
import { both, explain, finish, heroSays, next, point, say, when } from './actions';
import { attacking } from './attacking';
import { type Action, atStep, type Chapters, consuming, on, onTap } from './Chapter';
import { fulfilled, leadsTo } from './deeds';
import { pointAtQuest } from './templates';

const ATTACK_BUTTON = 'HeroSelectListView/btn_attack';

/**
 * With no hero placed, every is true of the empty list, so nothing counts as marching.
 */
const areMarching = () => !FormationManager.instance.getPlacedHeroes().every(isIdle);
const watchMarch: Action = ({ overlay }) => overlay.setClose(true);
/**
 * The tap at step 9 went to the dialogue of step 10, so the button is clicked again by code, and
 * that click advances the chapter.
 */
const attackAgain: Action = () => anchors.element(ATTACK_BUTTON)?.click();

/** The first march into the world, and the farewell. */
export const FINALE: Chapters = {
  57: {
    start: when(areMarching, watchMarch, say(0, heroSays(1, pointAtQuest(2)))),
    // Whoever was never heard to have finished may have gone on to other quests since.
    deed: () => (leadsTo(GPSType.AttackFiled) ? fulfilled() : undefined),
    hooks: [
      on('MainMap', 'pointed', point(3, 'MainMap/target')),
      ...attacking({
        step: 5,
        heroes: 3,
        briefing: (then) => explain(4, 'EnemyInfoResListView/t_szdk01', then),
        launch: [
          consuming(atStep(9, onTap(ATTACK_BUTTON, heroSays(10, attackAgain)))),
          atStep(10, onTap(ATTACK_BUTTON, both(next, watchMarch))),
        ],
      }),
    ],
  },
  58: { start: heroSays(0, say([1, 2], finish)) },
};
