/*
 * Lays out the main quests in order, first the opening and then the career, and turns the rows
 * into a map from id to quest. The map is built once when the module loads and is shared by all
 * lords, so nothing in it may depend on one lord: goals receive him when asked, and the pay
 * follows from a row's place alone. What a lord has claimed is kept elsewhere, by these ids.
 */
import { GPSType, TechConstants } from '@/protocol';
import {
  ACADEMY,
  building,
  CAMP,
  equipped,
  ever,
  FARM,
  HALL,
  HOUSES,
  inNation,
  ladderStage,
  lordLevel,
  placed,
  plotStage,
  strengthened,
  technology,
  WORKSHOP,
} from './goals';
import type { Goal, Quest, QuestReward } from './Quest';
import { everDone } from './tally';

/**
 * Gifts come on top of the pay that toQuest works out. No row gives exp, copper or food, which
 * would replace that pay instead of adding to it.
 */
type Row = readonly [name: string, desc: string, goal: Goal, gifts?: QuestReward];

/**
 * A troop id for the go button of the tenth quest. Batches of other troops fulfil that quest as
 * well.
 */
const ARCHERS = 5;
/**
 * Steers the go button alone. The goal counts attacks on fields of every kind.
 */
const FARMLAND = 1;
const { CASTIRON_TECH_TYPE: CAST_IRON } = TechConstants;

/** One batch of any size will do, and so will a second. */
const batches = (need: number, troopId: number): Goal => ({
  go: [GPSType.OpenBarracksListView, troopId],
  need: 1,
  // Compares inside and returns 0 or 1, so that the quest shows no counter. The tally covers the
  // whole life: the fifth quest needs one batch and the tenth needs two in all, not two more.
  progress: (lord) => Number(everDone(lord, 'batches') >= need),
});

/** The tutorial claims these one by one, and knows the 12th and the 16th by their numbers. */
const OPENING: readonly Row[] = [
  ['安置流民', '建造一座民居，让流民有处安身。', building(HOUSES, 1)],
  ['开垦农田', '建造一座农场，军民才有饭吃。', building(FARM, 1), { troops: { 1: 100 } }],
  ['点将上阵', '在编队中任命一名武将。', placed(1)],
  ['收复荒地', '击败守军，解锁第一块土地。', plotStage(1), { items: { zhaomuling: 2 } }],
  ['招募乡勇', '在募兵所招募一批士兵。', batches(1, 1), { items: { shougu: 5, wumu: 5, pige: 5 } }],
  ['开炉铸兵', '在铁匠铺锻造一件装备。', ever('forgings')],
  ['披坚执锐', '为武将穿戴一件装备。', equipped, { troops: { 1: 100 } }],
  ['再拓疆土', '击败守军，解锁第二块土地。', plotStage(2), { items: { qianghuashi: 5 } }],
  ['百炼成钢', '在铁匠铺强化一次装备。', strengthened(1), { items: { zhaomuling: 2 } }],
  ['强弓劲弩', '在募兵所再招募一批士兵。', batches(2, ARCHERS), { troops: { 5: 100 } }],
  ['初战告捷', '通过演武场的第1关。', ladderStage(1)],
  ['乘胜追击', '通过演武场的第2关。', ladderStage(2), { troops: { 1: 100 } }],
  ['救死扶伤', '在伤兵营治愈伤兵。', ever('cures')],
  ['礼贤下士', '在天牢劝降一次俘虏。', ever('persuasions'), { troops: { 5: 100 } }],
  ['左膀右臂', '在编队中任命两名武将。', placed(2)],
  ['扫清余寇', '击败守军，解锁第四块土地。', plotStage(4), { items: { lugongshouce: 2 } }],
  ['修缮官府', '将官府升到2级。', building(HALL, 2)],
  ['广积粮草', '将所有农场升到2级。', building(FARM, 2)],
  ['安居乐业', '将所有民居升到2级。', building(HOUSES, 2), { tech: 200, items: { lugongshouce: 2 } }],
  ['研习铸铁', '在太学院研究铸铁术。', technology(CAST_IRON, 1)],
  ['兴办书院', '建造一座书院，积累科技点。', building(ACADEMY, 1), { items: { zhaoxianling: 2 } }],
  ['招贤纳士', '招募一名武将。', ever('hires'), { troops: { 2: 100 } }],
  ['三军齐备', '在编队中任命三名武将。', placed(3), { items: { chujijingyanshu: 3 } }],
  ['出城扬威', '出兵攻打一处农田。', ever('fields', 1, [GPSType.AttackFiled, FARMLAND]), { gold: 50 }],
];

/**
 * New rows belong at the end: one put in between shifts the ids of all that follow, while the
 * claimed ids stored for lords stay as they were. Goals that repeat a counted thing ask for
 * lifetime totals, so the field attacked for the last quest of the opening is already one of the
 * five asked for here.
 */
const CAREER: readonly Row[] = [
  ['扩建官府', '将官府升到3级。', building(HALL, 3)],
  ['研读兵书', '让武将使用一次经验书。', ever('books')],
  ['大破黄巾', '通过演武场的第5关。', ladderStage(5), { silver: 50 }],
  ['因材施教', '为武将分配属性点。', ever('points')],
  ['勤于政务', '完成日常任务。', ever('dailyQuests', 3), { gold: 20 }],
  ['整顿军营', '将所有征兵营升到3级。', building(CAMP, 3), { items: { zhaomuling: 3 } }],
  ['转战涿郡', '通过演武场的第10关。', ladderStage(10), { items: { zhaoxianling: 2 } }],
  ['肃清流寇', '扫荡封地周围的流寇。', ever('camps')],
  ['一方豪强', '将官府升到5级。', building(HALL, 5), { gold: 30 }],
  ['能工巧匠', '将所有工坊升到5级。', building(WORKSHOP, 5), { items: { qianghuashi: 10 } }],
  ['精益求精', '将一件装备强化到5级。', strengthened(5)],
  ['开疆拓土', '打通第8场地块争夺战。', plotStage(8), { items: { yaoyiling: 1 } }],
  ['声名鹊起', '提升君主等级。', lordLevel(15), { items: { zhongjijingyanshu: 3 } }],
  ['择木而栖', '在国家列表中选择一国加入，首次无需黄金。', inNation, { items: { gaojiqianfengling: 1 } }],
  ['讨伐董卓', '通过演武场的第15关。', ladderStage(15), { silver: 200 }],
  ['雄踞一州', '将官府升到10级。', building(HALL, 10), { items: { lugongtuce: 3 } }],
  ['火烧博望', '通过演武场的第30关。', ladderStage(30), { gold: 80, items: { zhaoxianbang: 1 } }],
  ['广厦万间', '将所有民居升到10级。', building(HOUSES, 10), { items: { lugongguji: 2 } }],
  ['勇冠三军', '让武将使用经验书，更进一步。', ever('books', 2), { items: { gaojijingyanshu: 2, wujiangsuipian: 10 } }],
  ['纵横四野', '出兵攻打野地。', ever('fields', 5), { items: { fushenfu: 2 }, troops: { 4: 200 } }],
  ['得力副手', '为武将任命一名同兵种的副将。', ever('deputies'), { silver: 300 }],
  ['兵临城下', '派兵抵达一座城池，之后便可召回。', ever('cityMarches'), { gold: 100, items: { zhangu: 1 } }],
  ['加官进爵', '为一名武将升段。', ever('ranks'), { items: { xisuidan: 2 } }],
  ['货通四海', '在市场兑换一次物品。', ever('exchanges')],
  ['打理内政', '在出征的内政中收取一次资源。', ever('gatherings')],
  ['为国效力', '完成国家任务。', ever('nationQuests', 3), { items: { huangbang: 3 } }],
  ['造福一方', '向本国城池捐献一次。', ever('donations')],
  ['三顾茅庐', '在本国的都城或州城寻访一次。', ever('visits')],
  ['以礼相待', '笼络一次名将。', ever('gifts'), { items: { zhaoxianbang: 1 } }],
  ['因粮于敌', '在出征中掠夺一次敌国君主的封地。', ever('raids'), { items: { mianzhanpai: 1 } }],
  ['赤壁鏖兵', '通过演武场的第40关。', ladderStage(40), { gold: 120 }],
  ['炉火纯青', '将铸铁术研究到8级。', technology(CAST_IRON, 8), { tech: 5000 }],
  ['神兵利器', '将一件装备强化到15级。', strengthened(15), { items: { jinjiebaoshi: 10 } }],
  ['王霸之基', '将官府升到20级。', building(HALL, 20), { gold: 200 }],
  ['威震华夏', '提升君主等级。', lordLevel(60), { gold: 300, items: { daxingbaoxiang: 1 } }],
  ['天下归心', '通过演武场的第80关。', ladderStage(80), { gold: 500, items: { yuxi: 1 } }],
];

/**
 * Must be set before STORY, whose rows pass through toQuest while the module loads. mainQuests.ts
 * also uses it to tell the opening from the rest.
 */
export const OPENING_QUESTS = OPENING.length;

/** The pay grows along the story. */
function toQuest([name, desc, goal, gifts]: Row, index: number): Quest {
  // Grows by 1 for each quest of the opening and by 6 for each one after it. With 24 opening
  // quests, the 24th weighs 24, the 25th weighs 25 + 5 = 30 and the 60th weighs 60 + 180 = 240.
  const weight = index + 1 + Math.max(index + 1 - OPENING_QUESTS, 0) * 5;
  // The first quest, of weight 1, pays 60 exp, 500 copper and 800 food. The 25th, of weight 30,
  // pays 640, 15,000 and 24,000.
  return { name, desc, goal, reward: { exp: 40 + 20 * weight, copper: 500 * weight, food: 800 * weight, ...gifts } };
}

/** The main quests by their ids, which run from 1. */
export const STORY: ReadonlyMap<number, Quest> = new Map(
  [...OPENING, ...CAREER].map((row, index) => [index + 1, toQuest(row, index)]),
);
