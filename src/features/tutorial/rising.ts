/*
 * Describes chapters 29 to 56 of the tutorial as data, keyed by number. A chapter's start leads
 * the player to a first target; from there its hooks answer views that open or close and buttons
 * that are tapped, and point at the next target or move on with next. An action handed to say,
 * heroSays or glance follows it, so nested calls read from the outside in, and the numbers in them
 * are steps of that chapter. The helper constants are evaluated while the module loads, so they
 * have to stand above RISING.
 */
import { openLadder } from '@/game/campaign/openLadder';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { Tech } from '@/game/tech/Tech';
import { TechConstants } from '@/protocol';
import { Plot, Portal } from '@/rules/buildings/places';
import { closeView, PanelConst, screens } from '@/ui';
import {
  both,
  explain,
  glance,
  heroSays,
  hold,
  next,
  type Place,
  plot,
  point,
  pointAtClose,
  portal,
  resume,
  say,
  visit,
  when,
} from './actions';
import { attacking, pointAtResult } from './attacking';
import { type Action, atStep, type Chapters, on, onClose, onOpen, onTap } from './Chapter';
import { dismissQuestion } from './clearStage';
import { claimed, climbed, conquered, fulfilled, isClaimable, isCurrent, ordered } from './deeds';
import {
  appointing,
  building,
  CLAIM,
  constructing,
  finishing,
  onQuestTap,
  pointAtReward,
  upgrading,
} from './templates';

const PRISON = portal(Portal.prison);
/**
 * Chapter 49 and the busy branch of chapter 50 visit this place, while ordered and finishing take
 * the bare position Plot.academy.
 */
const ACADEMY = plot(Plot.academy);
/**
 * Compared with row.troopId in the troop list, as CAVALRY is, so it has to be a troop id and not a
 * row number.
 */
const ARCHERS = 5;
const CAVALRY = 2;
const SECOND_STAGE = 2;
/**
 * Ties chapters 31 and 32 together. While this quest is current, the deed of 31 yields undefined
 * instead of claimed(), and a tap on the quest button in 32 leads to next. Both have to test the
 * same quest.
 */
const SECOND_STAGE_QUEST = 12;
const LAST_PLOT_QUEST = 16;

/** The chapter that claims the quest of the last plot. However that plot is won, the tutorial goes on from there. */
export const LAST_PLOT_CLAIM = 41;

/**
 * Both halves are needed: isClaimable alone does not say which quest is meant, and isCurrent alone
 * would also hold before the reward is ready.
 */
export const isLastPlotWon = () => isCurrent(LAST_PLOT_QUEST) && isClaimable();

/**
 * Searched on the map it is given, not when the module loads, because the next plot depends on
 * what the player has unlocked so far. With no such slot the result is undefined.
 */
const nextLockedPlot: Place = (map) => map.slots.find(({ bean }) => PlotUnlockManager.instance.isNext(bean));
/**
 * List rows arrive as unknown, so the instanceof test has to come before bean is read. Chapter 49
 * picks its row by this test and not by index, so the order of the list does not matter.
 */
const isCastIron = (row: unknown) => row instanceof Tech && row.bean.type === TechConstants.CASTIRON_TECH_TYPE;
/**
 * Gives a chapter its own step for the confirm dialog in place of the general answer in
 * COMMON_HOOKS. Chapter 34 uses step 9, chapters 49 and 53 use step 5.
 */
const pointAtConfirm = (step: number) => onOpen('ConfirmDialog', point(step, 'ConfirmDialog/btn_sure'));
/**
 * What a confirmation leads to differs: chapters 34 and 49 go on with next, while 53 holds until
 * the 'hired' event of HeroIncludingView.
 */
const onConfirm = (act: Action) => onTap('ConfirmDialog/btn_sure', act);

/**
 * Runs when HeroMoneyDialog closes in chapter 36. It closes the persuasion view first and then
 * points, with step 13, at the way out of HeroCaptureView, whose closing resumes the chapter.
 * pointAtClose returns an action, hence the second call with play.
 */
const leavePersuasion: Action = (play) => {
  closeView(PanelConst.HeroCapitulateView);
  pointAtClose('HeroCaptureView', 13)(play);
};

const askDoctor = say(4, heroSays(5, say([6, 7], point(8, 'GodView/btn_cureInjureAllTroops'))));
/**
 * Follows the left glance of step 9 in chapter 36. Step 12 belongs to HeroMoneyDialog, which has
 * its own hook.
 */
const meetPersuader = glance(10, 'HeroCapitulateView/right_look', point(11, 'HeroCapitulateView/btn_induce'));

/** The campaign, the hospital and the prison, research and the tavern. */
export const RISING: Chapters = {
  29: {
    start: say([0, 1], point(2, 'MainView/btn_chuzheng')),
    deed: fulfilled,
    hooks: [
      onOpen('BattleTargetView', point(3, 'BattleTargetView/list', 0)),
      onOpen('PractiseDefenceView', point(4, 'PractiseDefenceView/flag0')),
      ...attacking({ step: 5 }),
    ],
  },
  30: {
    start: both(openLadder, heroSays(0, point(1, 'PractiseDefenceView/flag1'))),
    deed: climbed(SECOND_STAGE),
    hooks: [
      ...attacking({ step: 2, afterwards: pointAtClose('PractiseDefenceView', 6, 19) }),
      onClose('PractiseDefenceView', resume),
    ],
  },
  // The second stage is won by then, and its reward may be claimed at once.
  31: { ...CLAIM, deed: () => (isCurrent(SECOND_STAGE_QUEST) ? undefined : claimed()) },
  32: {
    start: pointAtReward(0),
    deed: claimed,
    hooks: [onQuestTap(when(() => isCurrent(SECOND_STAGE_QUEST), next))],
  },
  33: {
    start: say(0, visit(1, plot(11))),
    deed: conquered(11),
    hooks: attacking({ step: 2, result: heroSays(5, say(6, pointAtResult)) }),
  },
  34: {
    start: say(0, visit(1, plot(Plot.hospital))),
    deed: fulfilled,
    hooks: [
      onOpen('GodView', glance(2, 'GodView/left_look', glance(3, 'GodView/right_look', askDoctor))),
      pointAtConfirm(9),
      onConfirm(next),
      // The wounded heal by themselves while the player is away, or reads slowly.
      on('FiledMap', 'noWounded', next),
      onClose('GodView', both(dismissQuestion, next)),
    ],
  },
  35: CLAIM,
  36: {
    start: say([0, 1], visit(2, PRISON)),
    deed: fulfilled,
    hooks: [
      onOpen('HeroCaptureView', say(3, point(4, 'HeroCaptureView/sp_head'))),
      onOpen('HeroGlamourReplaceView', point(5, 'HeroGlamourReplaceView/list', 0)),
      onTap('HeroGlamourReplaceView/list', point(6, 'HeroGlamourReplaceView/btn_replace')),
      on('HeroCaptureView', 'persuader', point(7, 'HeroCaptureView/list', 0)),
      onTap('HeroCaptureView/list', point(8, 'HeroCaptureView/btn_induce')),
      onOpen('HeroCapitulateView', glance(9, 'HeroCapitulateView/left_look', meetPersuader)),
      onOpen('HeroMoneyDialog', point(12, 'HeroMoneyDialog/btn_use_copper')),
      onTap('HeroMoneyDialog/btn_use_copper', hold),
      // For want of copper nothing is sent, and the persuasion is still on the screen.
      onClose('HeroMoneyDialog', leavePersuasion),
      onClose('HeroCaptureView', resume),
    ],
  },
  37: CLAIM,
  38: appointing((then) => say(0, then), { place: 2, troopId: ARCHERS }),
  39: CLAIM,
  40: {
    start: heroSays(0, visit(1, nextLockedPlot), 2),
    deed: fulfilled,
    hooks: attacking({ step: 2, heroes: 2 }),
  },
  [LAST_PLOT_CLAIM]: CLAIM,
  42: {
    start: say(0, visit(1, plot(Plot.hall))),
    deed: ordered(Plot.hall),
    hooks: [onOpen('BuildingView', point(2, 'BuildingView/btn_up')), onTap('BuildingView/btn_up', next)],
  },
  43: constructing(Plot.hall),
  44: { start: say(0, visit(1, plot(2))), deed: ordered(2), hooks: upgrading(2) },
  45: constructing(2),
  46: { start: visit(0, plot(1)), deed: ordered(1), hooks: upgrading(1) },
  47: constructing(1),
  48: { start: say([0, 1, 2, 3], next) },
  49: {
    start: say(0, visit(1, ACADEMY)),
    deed: ordered(Plot.academy),
    hooks: [
      on('TechListView', 'rows', point(2, 'TechListView/list', isCastIron)),
      onOpen('TechSure1Dialog', explain(3, 'TechSure1Dialog/click', point(4, 'TechSure1Dialog/btn_study'))),
      pointAtConfirm(5),
      onConfirm(next),
    ],
  },
  50: finishing(Plot.academy, {
    busy: when(() => screens.isOpen(PanelConst.TechListView), point(2, 'TechListView/btn_speed'), visit(0, ACADEMY)),
    itemStep: 3,
    done: pointAtReward(1),
    hooks: [onOpen('TechListView', point(2, 'TechListView/btn_speed'))],
  }),
  51: building(3, 2),
  52: constructing(3),
  53: {
    start: say(0, point(1, 'MainView/btn_hero')),
    deed: fulfilled,
    hooks: [
      onOpen('HeroClassifyView', point(2, 'HeroClassifyView/btn_recruit')),
      atStep(2, onOpen('HeroIncludingView', point(3, 'HeroIncludingView/list', 0))),
      onTap('HeroIncludingView/list', point(4, 'HeroIncludingView/btn_include')),
      pointAtConfirm(5),
      onConfirm(hold),
      on('HeroIncludingView', 'hired', pointAtClose('HeroIncludingView', 6)),
      onClose('HeroIncludingView', pointAtClose('HeroClassifyView', 6)),
      onClose('HeroClassifyView', resume),
    ],
  },
  54: CLAIM,
  55: appointing((then) => heroSays(0, heroSays(6, then)), { place: 3, troopId: CAVALRY }),
  56: CLAIM,
};
