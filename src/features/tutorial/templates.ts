import { ItemStorage } from '@/game/items/ItemStorage';
import { BuildingBean, PlayerTroop } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import type { ItemType } from '@/rules/items/ItemType';
import { closeDialog, closeView, DialogConst, PanelConst } from '@/ui';
import { both, emptyPlot, explain, fail, next, plot, point, pointAtAnswer, say, visit, when } from './actions';
import { type Action, atStep, type Chapter, consuming, type Hook, on, onClose, onOpen, onTap } from './Chapter';
import { appointed, built, claimed, isBusy, isClaimable, ordered } from './deeds';

const QUEST_BUTTON = 'MainView/fastmission';

export const pointAtQuest = (step: number) => point(step, QUEST_BUTTON);
export const pointAtReward = (step: number) => point(step, QUEST_BUTTON, undefined, isClaimable);
export const onQuestTap = (act: Action) => onTap(QUEST_BUTTON, act);

export const CLAIM: Chapter = { start: pointAtReward(0), deed: claimed, hooks: [onQuestTap(next)] };

/** Builds what this row of the build list offers. */
export const building = (position: number, row: number): Chapter => ({
  start: say(0, visit(1, emptyPlot(position))),
  deed: built(position),
  hooks: [onOpen('BuildView', point(2, 'BuildView/list', row)), onTap('BuildView/list', next)],
});

/** The building's figures are explained with `step`, and its button is pointed at with the step after. */
export const upgrading = (step: number): Hook[] => [
  onOpen('BuildingView', explain(step, 'BuildingView/click', point(step + 1, 'BuildingView/btn_up'))),
  onTap('BuildingView/btn_up', next),
];

export const recruiting = (row: number): Chapter => ({
  start: visit(0, plot(Plot.barracks)),
  deed: ordered(Plot.barracks),
  hooks: [
    onOpen('BarracksListView', point(1, 'BarracksListView/list', row)),
    onOpen('RecruitView', point(2, 'RecruitView/btn_recruit')),
    onTap('RecruitView/btn_recruit', next),
  ],
});

interface Work {
  readonly busy: Action;
  readonly done: Action;
  /** The step that points at the first speed-up item. */
  readonly itemStep: number;
  readonly hooks?: readonly Hook[];
}

/** What has run out keeps its row. */
const isHeld = (item: unknown) => ItemStorage.instance.getItem((item as ItemType).itemId) !== undefined;

function leaveWork() {
  closeDialog(DialogConst.ItemListTimeDialog);
  closeView(PanelConst.TechListView);
}

/** A chapter that follows a building's work. */
function watching(position: number, { busy, done, itemStep, hooks = [] }: Work): Chapter {
  const look = when(() => isBusy(position), busy, both(leaveWork, done));
  return {
    start: look,
    hooks: [
      on('FiledMap', 'building', (play, bean) => BuildingBean.is(bean) && bean.position === position && look(play)),
      on('ItemListTimeDialog', 'rows', point(itemStep, 'ItemListTimeDialog/list', isHeld)),
      ...hooks,
    ],
  };
}

/** Follows the work that a main quest asks for, and claims its reward. */
export function finishing(position: number, work: Work): Chapter {
  const { start, hooks = [] } = watching(position, work);
  return { start, deed: claimed, hooks: [...hooks, onQuestTap(next)] };
}

export const constructing = (position: number) =>
  finishing(position, { busy: visit(0, plot(position)), done: pointAtReward(1), itemStep: 0 });

/** Follows a new building that no quest asks for. */
export const constructingUnasked = (position: number) =>
  watching(position, { busy: visit(0, plot(position)), done: next, itemStep: 0 });

/** At this step, finishing a queue with gold asks no question. */
export const goldUnasked = (step: number) =>
  consuming(
    atStep(
      step,
      on('ItemListTimeDialog', 'askGold', (_, finish) => typeof finish === 'function' && finish()),
    ),
  );

interface Appointment {
  /** In the first formation. */
  readonly place: number;
  readonly troopId: number;
}

/** From the formation button, which step 1 points at, until the hero stands at his place with his troop. */
export const appointing = (opening: (then: Action) => Action, { place, troopId }: Appointment): Chapter => ({
  start: opening(point(1, 'MainView/btn_formation')),
  deed: appointed(place),
  hooks: [
    atStep(1, on('FormationView', 'drawn', point(2, 'FormationView/slot', place - 1))),
    onOpen('HeroClassSelectView', point(3, 'HeroClassSelectView/list', 0)),
    on(
      'HeroTroopView',
      'rows',
      point(4, 'HeroTroopView/list', (row) => PlayerTroop.is(row) && row.troopId === troopId),
    ),
    onTap('HeroTroopView/list', point(5, 'HeroTroopView/btn_sure')),
  ],
});

/** Heard in every chapter that has no hook of its own for the moment. */
export const COMMON_HOOKS: readonly Hook[] = [
  on('ask', 'refused', fail),
  onOpen('ConfirmDialog', pointAtAnswer('ConfirmDialog/btn_sure')),
  onClose('ConfirmDialog', ({ overlay }) => overlay.closeQuestion()),
];
