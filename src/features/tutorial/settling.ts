/*
 * Describes chapters 5 to 28 of the tutorial as data, keyed by number, mostly from the shared
 * templates. Giving an order and waiting for it are separate chapters: building and recruiting go
 * on with the tap that gives the order, and the chapter after them follows the work, as 13 does
 * with 14 and 15 with 16. Where the work belongs to a quest, its reward is claimed before the
 * tutorial goes on; the unasked kind goes straight to next. Chapters written out in full chain
 * their hooks from view to view by step number.
 */
import { HeroBean } from '@/protocol';
import { Plot, Portal } from '@/rules/buildings/places';
import {
  both,
  explain,
  frame,
  heroSays,
  hold,
  next,
  plot,
  point,
  pointAtClose,
  portal,
  resume,
  say,
  visit,
} from './actions';
import { attacking } from './attacking';
import { type Chapters, on, onClose, onOpen, onTap } from './Chapter';
import { claimed, conquered, fulfilled } from './deeds';
import {
  appointing,
  building,
  CLAIM,
  constructing,
  constructingUnasked,
  finishing,
  goldUnasked,
  onQuestTap,
  pointAtReward,
  recruiting,
} from './templates';

const SMITHY = portal(Portal.smithy);
/**
 * For visit in chapters 16 and 28; finishing takes the bare position Plot.barracks beside it, and
 * the two have to mean the same building.
 */
const BARRACKS = plot(Plot.barracks);
/**
 * A troop id, matched against the rows of the troop list in chapter 9.
 */
const INFANTRY = 1;
const VETERAN_LEVEL = 20;

/**
 * The type test has to come first, as rows are unknown. The bound is inclusive: level 20 passes,
 * 19 does not. Chapter 19 waits for the 'rows' event before it looks for such a hero.
 */
const isVeteran = (row: unknown) => HeroBean.is(row) && row.level >= VETERAN_LEVEL;
/**
 * Position 1, first row of the build list. It is a constant because chapter 5 needs it twice: once
 * to spread the chapter, and once to keep its hooks when goldUnasked(1) is added. Setting hooks
 * without the old ones would lose the pointer in BuildView.
 */
const firstHouse = building(1, 0);

/** Houses and fields, the first hero, the first plots won, and the smithy. */
export const SETTLING: Chapters = {
  5: { ...firstHouse, hooks: [...(firstHouse.hooks ?? []), goldUnasked(1)] },
  6: constructing(1),
  7: building(2, 1),
  8: constructing(2),
  9: appointing((then) => say(0, then), { place: 1, troopId: INFANTRY }),
  10: { start: heroSays(0, say(1, pointAtReward(2))), deed: claimed, hooks: [onQuestTap(next)] },
  11: {
    start: visit(0, plot(9)),
    deed: conquered(9),
    hooks: attacking({ step: 2, briefing: (then) => explain(1, 'EnemyInfoResListView/t_szdk01', then) }),
  },
  12: CLAIM,
  13: building(9, 3),
  14: constructingUnasked(9),
  15: recruiting(0),
  16: finishing(Plot.barracks, { busy: say(1, visit(2, BARRACKS)), itemStep: 3, done: pointAtReward(0) }),
  17: {
    start: say(0, visit(1, SMITHY)),
    deed: fulfilled,
    hooks: [
      onOpen('EquipHandleView', point(2, 'EquipHandleView/list', 0)),
      onTap('EquipHandleView/list', explain(3, 'EquipHandleView/kuang', point(4, 'EquipHandleView/btn_compose'))),
      onTap('EquipHandleView/btn_compose', hold),
      onOpen('TreasureBoxDialog', frame(6, 'TreasureBoxDialog/bg_canvas')),
      onClose('TreasureBoxDialog', pointAtClose('EquipHandleView', 5)),
      onClose('EquipHandleView', resume),
    ],
  },
  18: CLAIM,
  19: {
    start: say(0, point(1, 'MainView/btn_hero')),
    deed: fulfilled,
    hooks: [
      on('HeroClassifyView', 'rows', point(2, 'HeroClassifyView/list', isVeteran)),
      onOpen('HeroInfoNewView', point(7, 'HeroInfoNewView/equip1')),
      onOpen('HeroEquipReplaceView', point(4, 'HeroEquipReplaceView/list', 0)),
      onTap('HeroEquipReplaceView/list', point(5, 'HeroEquipReplaceView/btn_replace')),
      onTap('HeroEquipReplaceView/btn_replace', both(hold, pointAtClose('HeroEquipReplaceView', 6))),
      onClose('HeroEquipReplaceView', pointAtClose('HeroInfoNewView', 6)),
      onClose('HeroInfoNewView', pointAtClose('HeroClassifyView', 6)),
      onClose('HeroClassifyView', resume),
      goldUnasked(2),
    ],
  },
  20: CLAIM,
  21: { start: heroSays(0, visit(1, plot(10))), deed: conquered(10), hooks: attacking({ step: 2 }) },
  22: CLAIM,
  23: {
    start: say(0, visit(1, SMITHY)),
    deed: fulfilled,
    hooks: [
      onOpen('EquipHandleView', point(2, 'EquipHandleView/toggle1')),
      onTap('EquipHandleView/toggle1', point(3, 'EquipHandleView/list', 0)),
      onTap('EquipHandleView/list', explain(4, 'EquipHandleView/kuang', point(5, 'EquipHandleView/btn_strength'))),
      onTap('EquipHandleView/btn_strength', both(hold, pointAtClose('EquipHandleView', 5, 17))),
      onClose('EquipHandleView', resume),
    ],
  },
  24: CLAIM,
  25: building(10, 4),
  26: constructingUnasked(10),
  27: recruiting(2),
  28: finishing(Plot.barracks, { busy: visit(1, BARRACKS), itemStep: 2, done: pointAtReward(0) }),
};
