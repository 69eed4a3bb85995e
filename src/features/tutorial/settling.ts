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
import { type Chapters, on, onClose, onOpen, onTap } from './Chapter';
import {
  appointing,
  attacking,
  building,
  claiming,
  constructing,
  constructingUnasked,
  goldUnasked,
  onQuestTap,
  pointAtQuest,
  recruiting,
  watching,
} from './templates';
import { claim, estate } from './traces';

const SMITHY = portal(Portal.smithy);
const BARRACKS = plot(Plot.barracks);
const INFANTRY = 1;
const VETERAN_LEVEL = 20;

const isVeteran = (row: unknown) => HeroBean.is(row) && row.level >= VETERAN_LEVEL;
const firstHouse = building(1, 0);

/** Houses and fields, the first hero, the first plots won, and the smithy. */
export const SETTLING: Chapters = {
  5: { ...firstHouse, hooks: [...(firstHouse.hooks ?? []), goldUnasked(1)] },
  6: constructing(1),
  7: building(2, 1),
  8: constructing(2),
  9: appointing((then) => say(0, then), 1, INFANTRY),
  10: { start: heroSays(0, say(1, pointAtQuest(2))), trace: claim, hooks: [onQuestTap(next)] },
  11: {
    start: visit(0, plot(9)),
    trace: estate,
    hooks: attacking({ step: 2, briefing: (then) => explain(1, 'EnemyInfoResListView/t_szdk01', then) }),
  },
  12: claiming,
  13: building(9, 3),
  14: constructingUnasked(9),
  15: recruiting(0),
  16: watching(Plot.barracks, { busy: say(1, visit(2, BARRACKS)), itemStep: 3, done: pointAtQuest(0) }),
  17: {
    start: say(0, visit(1, SMITHY)),
    trace: estate,
    hooks: [
      onOpen('EquipHandleView', point(2, 'EquipHandleView/list', 0)),
      onTap('EquipHandleView/list', explain(3, 'EquipHandleView/kuang', point(4, 'EquipHandleView/btn_compose'))),
      onTap('EquipHandleView/btn_compose', hold),
      onOpen('TreasureBoxDialog', frame(6, 'TreasureBoxDialog/bg_canvas')),
      onClose('TreasureBoxDialog', pointAtClose('EquipHandleView', 5)),
      onClose('EquipHandleView', resume),
    ],
  },
  18: claiming,
  19: {
    start: say(0, point(1, 'MainView/btn_hero')),
    trace: estate,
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
  20: claiming,
  21: { start: heroSays(0, visit(1, plot(10))), trace: estate, hooks: attacking({ step: 2 }) },
  22: claiming,
  23: {
    start: say(0, visit(1, SMITHY)),
    hooks: [
      onOpen('EquipHandleView', point(2, 'EquipHandleView/toggle1')),
      onTap('EquipHandleView/toggle1', point(3, 'EquipHandleView/list', 0)),
      onTap('EquipHandleView/list', explain(4, 'EquipHandleView/kuang', point(5, 'EquipHandleView/btn_strength'))),
      onTap('EquipHandleView/btn_strength', both(hold, pointAtClose('EquipHandleView', 5, 17))),
      onClose('EquipHandleView', resume),
    ],
  },
  24: claiming,
  25: building(10, 4),
  26: constructingUnasked(10),
  27: recruiting(2),
  28: watching(Plot.barracks, { busy: visit(1, BARRACKS), itemStep: 2, done: pointAtQuest(0) }),
};
