/*
 * Builds the goals that quests are made of, each joining a test of the lord with the place its go
 * button opens. Some goals read lifetime tallies and so never lose progress as long as the tallies
 * grow, while others look at the lord as he is now and can become unmet again. Goals hold no lord
 * of their own: he is passed to progress, so one goal object serves all lords.
 */
import { BuildingConstants, GPSType } from '@/protocol';
import type { Lord } from '../core';
import { buildingsOfType, ladderOf, NO_PLOT_STAGE, piecesOf, placedHeroIds, profileOf, techOf } from '../model';
import { type Goal, type GoTo, NOWHERE } from './Quest';
import { type Counted, everDone } from './tally';

export const {
  HALL_BUILDING_TYPE: HALL,
  HOUSES_BUILDING_TYPE: HOUSES,
  FARM_BUILDING_TYPE: FARM,
  ACADEMY_BUILDING_TYPE: ACADEMY,
  INFANTRY_BUILDING_TYPE: CAMP,
  ARCHER_BUILDING_TYPE: WORKSHOP,
} = BuildingConstants;

/**
 * Its keys are also the types that building accepts, so a further type needs its view here first.
 */
const BUILDING_KINDS = {
  [HALL]: GPSType.OpenFiefLobbyView,
  [HOUSES]: GPSType.OpenHouseView,
  [FARM]: GPSType.OpenFarmView,
  [ACADEMY]: GPSType.OpenTechView,
  [CAMP]: GPSType.OpenInfantryView,
  [WORKSHOP]: GPSType.OpenArcherView,
};

/**
 * Sent as the second part of a GoTo, which questFields hands to the client as gid.
 */
const SmithyTab = { forge: 0, strengthen: 1 } as const;
/** The market's first tab changes copper and food, which is no exchange of goods. */
const MARKET_CHESTS = 1;
const HeroControl = { book: 1, points: 2, rank: 3, deputy: 4 } as const;

/** Where each counted thing is done. */
export const PLACES: Record<Counted, GoTo> = {
  logins: NOWHERE,
  buildings: [GPSType.OpenHouseView],
  troops: [GPSType.OpenBarracksListView, 1],
  batches: [GPSType.OpenBarracksListView, 1],
  technologies: [GPSType.OpenTechListView],
  speedUps: [GPSType.OpenSpeedBuilding],
  cures: [GPSType.OpenGodView],
  ladderWins: [GPSType.OpenPractiseDefenceView],
  camps: [GPSType.AttackSweep],
  fields: [GPSType.AttackFiled],
  raids: NOWHERE,
  cityMarches: [GPSType.AttackCity],
  kills: [GPSType.AttackFiled],
  hires: [GPSType.OpenHeroIncludingView],
  persuasions: [GPSType.OpenHeroCaptureView],
  books: [GPSType.OpenHeroClassifyView, HeroControl.book],
  points: [GPSType.OpenHeroClassifyView, HeroControl.points],
  ranks: [GPSType.OpenHeroClassifyView, HeroControl.rank],
  deputies: [GPSType.OpenHeroClassifyView, HeroControl.deputy],
  forgings: [GPSType.OpenEquipHandleView, SmithyTab.forge],
  strengthenings: [GPSType.OpenEquipHandleView, SmithyTab.strengthen],
  exchanges: [GPSType.OpenMarketView, MARKET_CHESTS],
  purchases: [GPSType.OpenShopView],
  itemsUsed: NOWHERE,
  donations: NOWHERE,
  visits: NOWHERE,
  gatherings: NOWHERE,
  gifts: NOWHERE,
  dailyQuests: [GPSType.OpenQuestView, 1],
  nationQuests: NOWHERE,
};

/**
 * Turns a yes or no into a goal of 0 or 1 out of 1. As questFields writes a counter just for needs
 * above 1, these goals show none.
 */
const state = (go: GoTo, holds: (lord: Lord) => boolean): Goal => ({
  go,
  need: 1,
  progress: (lord) => Number(holds(lord)),
});

/** Counted over the lord's whole life, so that nothing he did early has to be done again. */
export const ever = (counted: Counted, need = 1, go = PLACES[counted]): Goal => ({
  go,
  need,
  // May run past need. The comparison in isDone allows for that, and questFields caps the number
  // it shows.
  progress: (lord) => everDone(lord, counted),
});

/** Of every building of that type, as the go button leads to the lowest. The fixed academy and barracks don't count. */
export const building = (type: keyof typeof BUILDING_KINDS, level: number) =>
  state([BUILDING_KINDS[type], level], (lord) => {
    // A building at level 0 doesn't count as built and so can't hold the goal back.
    const built = buildingsOfType(lord, type).filter((each) => each.position >= 0 && each.level > 0);
    // The length test is needed because every is true for an empty list. With farms at levels 2
    // and 3, a goal of level 3 stays open until the lower one rises, and a new farm at level 1
    // would open it again.
    return built.length > 0 && built.every((each) => each.level >= level);
  });

/** The plots' stages are counted from 1. */
export const plotStage = (stage: number) =>
  state([GPSType.OpenPlotUnlock], (lord) => ladderOf(lord).clearedPlotStage >= NO_PLOT_STAGE + stage);

/**
 * The next stage must lie beyond the one asked for: stage 5 counts as won once nextStage is 6 or
 * more.
 */
export const ladderStage = (stageId: number) =>
  state([GPSType.OpenPractiseDefenceView], (lord) => ladderOf(lord).nextStage > stageId);

export const technology = (type: number, level: number) =>
  state([GPSType.OpenTechListView, type], (lord) => techOf(lord, type).level >= level);

/**
 * Looks for one piece at that level among those the lord has now. The tally of strengthenings
 * plays no part, so many small steps on different pieces don't add up.
 */
export const strengthened = (level: number) =>
  state(PLACES.strengthenings, (lord) => piecesOf(lord).some((piece) => piece.level >= level));

/**
 * A piece counts as worn when its heroId is above 0. One is enough, on any hero.
 */
export const equipped = state([GPSType.OpenHeroClassifyView], (lord) =>
  piecesOf(lord).some(({ heroId }) => heroId > 0),
);

/**
 * Counts the heroes placed at this moment, so taking one out lowers the progress.
 */
export const placed = (need: number): Goal => ({ go: NOWHERE, need, progress: (lord) => placedHeroIds(lord).length });

export const lordLevel = (need: number): Goal => ({
  go: [GPSType.OpenQuestView, 1],
  need,
  progress: (lord) => profileOf(lord).level,
});

export const inNation = state(NOWHERE, (lord) => profileOf(lord).nationId > 0);
