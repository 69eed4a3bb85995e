/*
 * Offers each lord a fixed set of quests that are measured by his day's tally and can be claimed
 * once a day. The open quests are built anew from the table on every call, less the ids already
 * claimed, and both the list for the client and the claim start from them. A claim adds to the
 * list of claimed ids, pays out and is itself tallied, which moves the story quests that count
 * daily quests.
 */
import { DailyQuestBean } from '@/protocol';
import { type Lord, refuse } from '../core';
import { dailyState, grant, profileOf } from '../model';
import { PLACES } from './goals';
import { isDone, type Quest, type QuestReward, questFields } from './Quest';
import { type Counted, doneToday, tally } from './tally';

type Row = readonly [name: string, desc: string, counted: Counted, need: number, gifts: QuestReward];

/**
 * A row's position gives its quest id, starting from 1. Moving a row changes what the ids in
 * claimedToday refer to.
 */
const ROWS: readonly Row[] = [
  ['每日点卯', '登录游戏。', 'logins', 1, { gold: 10, items: { lugongshouce: 1 } }],
  ['大兴土木', '建造或升级建筑。', 'buildings', 2, { copper: 8000, items: { lugongshouce: 2 } }],
  ['招兵买马', '在募兵所招募士兵。', 'troops', 200, { food: 12_000, items: { zhaomuling: 2 } }],
  ['沙场演武', '在演武场获胜。', 'ladderWins', 3, { silver: 30, items: { chujijingyanshu: 2 } }],
  ['攻城略地', '出兵攻打野地。', 'fields', 3, { copper: 10_000, items: { qianghuashi: 3 } }],
  ['物尽其用', '使用背包中的道具。', 'itemsUsed', 2, { silver: 20 }],
  ['保境安民', '扫荡封地周围的流寇。', 'camps', 2, { food: 10_000, tech: 100 }],
  ['格物致知', '完成一项科技研究。', 'technologies', 1, { tech: 200 }],
  ['求贤若渴', '招募一名武将。', 'hires', 1, { items: { zhaoxianling: 1 } }],
  ['磨砺兵甲', '在铁匠铺强化装备。', 'strengthenings', 2, { items: { qianghuashi: 2 } }],
  ['只争朝夕', '加速建造、研究或招募。', 'speedUps', 1, { copper: 5000 }],
  ['互通有无', '在商城购买一件道具。', 'purchases', 1, { silver: 50 }],
];

const EXP_PER_LEVEL = 20;

const claimedToday = dailyState('dailyQuests', (): number[] => []);

function openQuests(lord: Lord): [questId: number, quest: Quest][] {
  // At level 30 each quest pays 600 exp. Gifts are spread after it, so a row with its own exp
  // would replace this.
  const exp = EXP_PER_LEVEL * profileOf(lord).level;
  return ROWS.map(([name, desc, counted, need, gifts], index): [number, Quest] => {
    // Progress ignores its argument and reads the lord captured here, so a built quest belongs to
    // that lord alone.
    const goal = { need, go: PLACES[counted], progress: () => doneToday(lord, counted) };
    return [index + 1, { name, desc, goal, reward: { exp, ...gifts } }];
  }).filter(([questId]) => !claimedToday(lord).includes(questId));
}

/** Those that can be claimed come first. */
export function dailyQuestRecords(lord: Lord): DailyQuestBean[] {
  return openQuests(lord)
    .map(([questId, quest]) => DailyQuestBean.create({ ...questFields(lord, quest), questId }))
    .sort((a, b) => Number(b.finish) - Number(a.finish));
}

export function claimDailyQuest(lord: Lord, questId: number): void {
  // A claimed id and an unknown one are both missing from the map, so they get the same refusal.
  const quest = new Map(openQuests(lord)).get(questId) ?? refuse('该任务今日已领取');
  if (!isDone(lord, quest)) refuse('任务尚未完成');
  // Stored in the lord's list for the day, which is what makes openQuests leave the quest out from
  // now on.
  claimedToday(lord).push(questId);
  grant(lord, quest.reward);
  tally(lord, 'dailyQuests');
}
