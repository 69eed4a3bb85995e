import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { ItemStorage } from '@/game/items/ItemStorage';
import { FieldData } from '@/game/state/FieldData';
import { BuildingBean, BuildingConstants, PlayerTroop } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import type { ItemType } from '@/rules/items/ItemType';
import { type AnchorPath, closeDialog, closeView, DialogConst, PanelConst } from '@/ui';
import { explain, hold, next, plot, point, resume, say, visit } from './actions';
import { type Action, atStep, type Chapter, consuming, type Hook, on, onClose, onOpen, onTap } from './Chapter';
import { claim, estate } from './traces';

const QUEST_BUTTON = 'MainView/fastmission';
/** The step of the table of bare pointers for a control that no chapter speaks of. */
const BARE_POINTER = 4;

export const pointAtQuest = (step: number) => point(step, QUEST_BUTTON);
export const onQuestTap = (act: Action) => onTap(QUEST_BUTTON, act);

export const claiming: Chapter = { start: pointAtQuest(0), trace: claim, hooks: [onQuestTap(next)] };

/** Builds what this row of the build list offers. */
export const building = (position: number, row: number): Chapter => ({
  start: say(0, visit(1, plot(position))),
  trace: estate,
  hooks: [onOpen('BuildView', point(2, 'BuildView/list', row)), onTap('BuildView/list', next)],
});

/** The building's figures are explained with `step`, and its button is pointed at with the step after. */
export const upgrading = (step: number): Hook[] => [
  onOpen('BuildingView', explain(step, 'BuildingView/click', point(step + 1, 'BuildingView/btn_up'))),
  onTap('BuildingView/btn_up', next),
];

export const recruiting = (row: number): Chapter => ({
  start: visit(0, plot(Plot.barracks)),
  trace: estate,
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

/**
 * A chapter that follows a building's state. It has no starter: its number is sent ahead of the order that
 * sets the building to work, and on arrival would still find it idle.
 */
export function watching(position: number, { busy, done, itemStep, hooks = [] }: Work): Chapter {
  const isIdle = () =>
    FieldData.instance.getBuildingByPos(position)?.status === BuildingConstants.NORMAL_BUILDING_STATUS;
  const look: Action = (play) => {
    if (!isIdle()) return busy(play);
    closeDialog(DialogConst.ItemListTimeDialog);
    closeView(PanelConst.TechListView);
    done(play);
  };
  return {
    reenter: look,
    trace: claim,
    hooks: [
      on('FiledMap', 'building', (play, bean) => BuildingBean.is(bean) && bean.position === position && look(play)),
      on('ItemListTimeDialog', 'rows', point(itemStep, 'ItemListTimeDialog/list', isHeld)),
      onQuestTap(next),
      ...hooks,
    ],
  };
}

export const constructing = (position: number, done = pointAtQuest(1)) =>
  watching(position, { busy: visit(0, plot(position)), done, itemStep: 0 });

/** Follows a new building that no quest asks for. */
export const constructingUnasked = (position: number): Chapter => ({
  ...constructing(position, next),
  trace: undefined,
});

/** At this step, finishing a queue with gold asks no question. */
export const goldUnasked = (step: number) =>
  consuming(
    atStep(
      step,
      on('ItemListTimeDialog', 'askGold', (_, finish) => typeof finish === 'function' && finish()),
    ),
  );

/** From the formation button, which `step` 1 points at, until the hero stands at this place with this troop. */
export const appointing = (opening: (then: Action) => Action, place: number, troopId: number): Chapter => ({
  start: opening(point(1, 'MainView/btn_formation')),
  hooks: [
    atStep(1, on('FormationView', 'drawn', point(2, 'FormationView/slot', place - 1))),
    onOpen('HeroClassSelectView', point(3, 'HeroClassSelectView/list', 0)),
    // One who was placed without troops is dismissed by this, and the board drawn again.
    onTap('HeroClassSelectView/list', () => GuideManager.instance.SetGuideIndex(1)),
    on(
      'HeroTroopView',
      'rows',
      point(4, 'HeroTroopView/list', (row) => PlayerTroop.is(row) && row.troopId === troopId),
    ),
    onTap('HeroTroopView/list', point(5, 'HeroTroopView/btn_sure')),
    atStep(5, on('FormationManager', 'placed', next)),
  ],
});

const pointBare =
  (anchor: AnchorPath, open: 'openClick' | 'openQuestion'): Action =>
  ({ overlay }) => {
    const step = GuideData.instance.getStep1(0, BARE_POINTER);
    if (step?.guideType === GuideConstants.click) overlay[open]({ anchor }, step);
  };

export const pointAtResult = pointBare('BattleResult/b2', 'openClick');

/** Heard in every chapter that has no hook of its own for the moment. */
export const COMMON_HOOKS: readonly Hook[] = [
  onOpen('ConfirmDialog', pointBare('ConfirmDialog/btn_sure', 'openQuestion')),
  onClose('ConfirmDialog', ({ overlay }) => overlay.closeQuestion()),
];

interface Battle {
  /** The step at the guard list's attack button. One step for each hero follows, and one at the picker's button. */
  readonly step: number;
  readonly heroes?: number;
  /** Comes before that first step. */
  readonly briefing?: (then: Action) => Action;
  readonly launch?: readonly Hook[];
  readonly result?: Action;
  readonly afterwards?: Action;
}

/** From the guard list to the end of the battle. */
export function attacking(battle: Battle): Hook[] {
  const { step, heroes = 1, briefing = (then) => then, result = pointAtResult, afterwards = resume } = battle;
  const { launch = [onTap('HeroSelectListView/btn_attack', hold)] } = battle;
  const pick = (row: number) =>
    row < heroes
      ? point(step + 1 + row, 'HeroSelectListView/list', row)
      : point(step + 1 + row, 'HeroSelectListView/btn_attack');
  const picked = (row: number) => atStep(step + 1 + row, onTap('HeroSelectListView/list', pick(row + 1)));
  return [
    onOpen('EnemyInfoResListView', briefing(point(step, 'EnemyInfoResListView/btn_attack'))),
    on('HeroSelectListView', 'rows', pick(0)),
    ...Array.from({ length: heroes }, (_, row) => picked(row)),
    ...launch,
    onOpen('BattleResult', result),
    onClose('BattleResult', afterwards),
  ];
}
