import { anchors } from '@/ui';
import { both, explain, heroSays, hold, point, resume, say, when } from './actions';
import { type Action, atStep, type Chapters, consuming, MAIN_QUEST, on, onTap } from './Chapter';
import { attacking, pointAtQuest } from './templates';
import { mainQuest } from './traces';

const ATTACK_BUTTON = 'HeroSelectListView/btn_attack';

const isQuestDone = () => mainQuest()?.finish === true;

const watchMarch: Action = ({ overlay }) => overlay.setClose(true);
const attackAgain: Action = () => anchors.element(ATTACK_BUTTON)?.click();

/** The first march into the world, and the farewell. */
export const FINALE: Chapters = {
  57: {
    start: say(0, heroSays(1, pointAtQuest(2))),
    hooks: [
      on('MainMap', 'pointed', point(3, 'MainMap/target')),
      ...attacking({
        step: 5,
        heroes: 3,
        briefing: (then) => explain(4, 'EnemyInfoResListView/t_szdk01', then),
        launch: [
          consuming(atStep(9, onTap(ATTACK_BUTTON, heroSays(10, attackAgain)))),
          atStep(10, onTap(ATTACK_BUTTON, both(hold, watchMarch))),
        ],
      }),
      on(MAIN_QUEST, 'update', when(isQuestDone, resume)),
    ],
  },
  58: {
    start: heroSays(
      0,
      say([1, 2], (play) => play.finish()),
    ),
  },
};
