/*
 * Maps each kind of destination to what it requires and how to get there. `QuestGPSManager.GPS`
 * looks a route up, tests its `feature`, closes the windows other than its `screen` and then calls
 * `go`. From there a route glides to a place on the home map, opens a view, leaves for the world
 * map, or shows a toast when there is nothing to lead to. The meaning of `gid` depends on the
 * route: it may be a level bound, a tab, a troop or a stage.
 */
import { FuncViewManager } from '@/game/activities/FuncViewManager';
import { GuideManager } from '@/game/guide/GuideManager';
import { HeroViewManager } from '@/game/heroes/HeroViewManager';
import { ItemShop } from '@/game/items/ItemShop';
import { Player } from '@/game/player/Player';
import { currentProduce } from '@/game/speedups/queueTimes';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { goToCity, goToField } from '@/game/world/goTo';
import { BuildingConstants, GPSType, OpenFunctionId } from '@/protocol';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { Plot, Portal } from '@/rules/buildings/places';
import { guide, openView, PanelConst, screens, type ViewName } from '@/ui';
import { hintBuilding, hintEmptyPlot, hintLockedPlot, hintPlace, hintPortal, hintPosition, toast } from './homeHints';

export interface Route {
  /** What must be open. */
  readonly feature?: OpenFunctionId;
  /** Where it leads to: this alone may stay open. */
  readonly screen?: ViewName;
  /**
   * Runs after the other windows have closed. What it returns is ignored, so a route may pass on
   * the result of a hint.
   */
  go(gid: number): void;
}

/**
 * Goes to the view as its `gid`, while the buff type travels separately in `GuideManager`.
 */
const ROLE_STATUS_TAB = 1;

/**
 * Taken once, when the module loads; its buildings and queues are still read anew at each call.
 */
const fief = FieldData.instance;

/** The screen that opens next shows a hint. Without `gid` the last one stays. */
function startHint(gid?: number) {
  // Has to be set before the view opens, so callers run this first.
  guide.hinting = true;
  // Compared with `undefined` because 0 is a valid `gid` and must replace the last one.
  if (gid !== undefined) GuideManager.instance.gid = gid;
}

/**
 * The stage goes to the view itself, so the `gid` of the last hint is left as it was.
 */
function openLadder(stageId: number) {
  startHint();
  openView(PanelConst.PractiseDefenceView, { gid: stageId });
}

function openTavern() {
  startHint();
  HeroViewManager.instance.openTavern();
}

function openHeroes(control: number) {
  startHint(control);
  openView(PanelConst.HeroClassifyView);
}

function openBuffs(buffType: number) {
  startHint(buffType);
  openView(PanelConst.RoleView, { gid: ROLE_STATUS_TAB });
}

/** The tutorial leads to a field before the feature opens, and points at it by itself. */
function findField(fieldType: number) {
  // This check stands here and not in the route's `feature`, which would stop the tutorial too. As
  // a result, windows close even when the feature is still locked.
  if (guide.running || Player.instance.IsFunctionalOpenOfid(OpenFunctionId.attack_fief)) goToField(fieldType);
}

function findTechnology(type: number) {
  // An open list can be seen here only because the route names it as its `screen`; otherwise `GPS`
  // would have closed it just before. If it is not open, the way leads to the academy, and the
  // type is stored on arrival.
  if (!screens.isOpen(PanelConst.TechListView)) return hintPosition(Plot.academy, type);
  startHint(type);
  openView(PanelConst.TechListView);
}

function findCamp() {
  // Also false when there is no current home map, so the same toast covers both cases.
  if (!hintPlace((map) => map.getSweepNode())) toast('quest_attacksweep.没有流寇');
}

function speedUpBuilding(gid: number) {
  // With several buildings in the queue, the first in the fief's order is taken, not the one that
  // ends soonest.
  const building = fief.buildings.find(isInBuildQueue);
  if (building) hintPosition(building.position, gid);
  else toast('quest_speed.没有升级的建筑');
}

function speedUpResearch() {
  const tech = TechManager.instance.getStudyingTech(fief.lastId.value);
  // Tested before `startHint`, or the hint would stay on for whatever screen opens next.
  if (!tech) return toast('quest_speed.没有升级的科技');
  startHint();
  SpeedUpManager.instance.openSpeedTech(tech);
}

function speedUpRecruiting() {
  // Only asks whether something is being recruited; the view is opened without being told what.
  if (!currentProduce()) return toast('quest_speed.没有招募的士兵');
  startHint();
  SpeedUpManager.instance.openSpeedProduce();
}

/**
 * The `gid` of these routes is a level bound: with 5, a building of level 4 qualifies and one of
 * level 5 does not, while 0 accepts any level. The table calls this while it is being built, so it
 * must be defined above it.
 */
const raise = (type: number): Route => ({ go: (levelBound) => hintBuilding(type, levelBound) });

/** By `GPSType`. */
export const ROUTES: Readonly<Partial<Record<number, Route>>> = {
  [GPSType.OpenBuildView]: { go: hintEmptyPlot },
  [GPSType.OpenBarracksListView]: {
    feature: OpenFunctionId.barracksList,
    go: (troopId) => hintPosition(Plot.barracks, troopId),
  },
  [GPSType.OpenPractiseDefenceView]: { feature: OpenFunctionId.practiseDefence, go: openLadder },
  [GPSType.OpenHeroIncludingView]: { go: openTavern },
  [GPSType.OpenHeroClassifyView]: { go: openHeroes },
  [GPSType.OpenHouseView]: raise(BuildingConstants.HOUSES_BUILDING_TYPE),
  [GPSType.OpenBuffView]: { go: openBuffs },
  [GPSType.OpenMarketView]: { feature: OpenFunctionId.market, go: (tab) => hintPortal(Portal.market, tab) },
  [GPSType.OpenEquipHandleView]: {
    screen: PanelConst.EquipHandleView,
    feature: OpenFunctionId.equipHandle,
    // If the window is already open, nothing more happens and the tab goes unused.
    go: (tab) => screens.isOpen(PanelConst.EquipHandleView) || hintPortal(Portal.smithy, tab),
  },
  [GPSType.OpenShopView]: { go: () => ItemShop.instance.openItemShop() },
  [GPSType.AttackSweep]: { feature: OpenFunctionId.sweep, go: findCamp },
  [GPSType.AttackFiled]: { go: findField },
  [GPSType.OpenGodView]: { go: (gid) => hintPosition(Plot.hospital, gid) },
  [GPSType.OpenTechListView]: {
    screen: PanelConst.TechListView,
    feature: OpenFunctionId.tech,
    go: findTechnology,
  },
  [GPSType.AttackCity]: { feature: OpenFunctionId.attack_city, go: goToCity },
  [GPSType.OpenSpeedBuilding]: { go: speedUpBuilding },
  [GPSType.OpenSpeedTech]: { go: speedUpResearch },
  [GPSType.OpenSpeedbarrack]: { go: speedUpRecruiting },
  [GPSType.OpenTechView]: raise(BuildingConstants.ACADEMY_BUILDING_TYPE),
  [GPSType.OpenArcherView]: raise(BuildingConstants.ARCHER_BUILDING_TYPE),
  [GPSType.OpenInfantryView]: raise(BuildingConstants.INFANTRY_BUILDING_TYPE),
  [GPSType.OpenFiefLobbyView]: raise(BuildingConstants.HALL_BUILDING_TYPE),
  [GPSType.OpenFarmView]: raise(BuildingConstants.FARM_BUILDING_TYPE),
  [GPSType.OpenQuestView]: { go: (tab) => openView(PanelConst.QuestView, { gid: tab }) },
  [GPSType.OpenActivity]: { go: (activityId) => FuncViewManager.instance.openActivity(activityId) },
  [GPSType.OpenHeroCaptureView]: { feature: OpenFunctionId.heroCapture, go: () => hintPortal(Portal.prison) },
  [GPSType.OpenPlotUnlock]: { go: (gid) => hintLockedPlot(gid, 'quest_plotUnlock.没有未接锁的空地') },
};
