import { MainQuestBean } from '@/protocol';
import { upTo } from '../../content/tables/rows';
import { type Lord, lordState, refuse } from '../core';
import { grant, isPupil } from '../model';
import { isDone, type Quest, questFields } from './Quest';
import { OPENING_QUESTS, STORY } from './story';

/** Outside the tutorial, so many are open side by side, and one that is hard holds up no other. */
const OPEN_AT_ONCE = 5;
const CLAIMED_BY_THE_SEASONED = 40;

const claimedBy = lordState('mainQuests', (lord) => upTo(lord.realm.seasoned ? CLAIMED_BY_THE_SEASONED : 0));

function openQuests(lord: Lord): [questId: number, quest: Quest][] {
  const claimed = claimedBy(lord);
  const waiting = [...STORY].filter(([questId]) => !claimed.includes(questId));
  return waiting.slice(0, isPupil(lord) && claimed.length < OPENING_QUESTS ? 1 : OPEN_AT_ONCE);
}

/** The opening keeps its order, also without the tutorial: its first battle needs a hero in a formation. */
const comesEarly = ({ questId, mid }: MainQuestBean) => Number(questId <= OPENING_QUESTS || mid > 0);

/** Those that can be claimed come first, and those without a way last. The first of all is the current quest. */
export function mainQuestRecords(lord: Lord): MainQuestBean[] {
  return openQuests(lord)
    .map(([questId, quest]) => MainQuestBean.create({ ...questFields(lord, quest), questId, show: true }))
    .sort((a, b) => Number(b.finish) - Number(a.finish) || comesEarly(b) - comesEarly(a));
}

export function claimMainQuest(lord: Lord, questId: number): void {
  const quest = new Map(openQuests(lord)).get(questId) ?? refuse('没有这个任务');
  if (!isDone(lord, quest)) refuse('任务尚未完成');
  claimedBy(lord).push(questId);
  grant(lord, quest.reward);
}
