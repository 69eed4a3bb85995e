/*
 * Deals a lord of a nation one errand at a time, with stars that scale both the work and the pay.
 * A deal stores the lifetime tally at its start, and progress is what has been added since.
 * Claiming or changing replaces the deal, so the old quest must be read and checked before that.
 * The count of claims today limits further claims, and a small daily allowance pays for changes
 * before items are needed.
 */
import { PlayerItem, RandomQuestBean } from '@/protocol';
import { MINUTE_MS, SECOND_MS } from '@/rules/time';
import { type Lord, lordState, refuse } from '../core';
import { dailyState, grant, playerItems, profileOf, takeOrBuy } from '../model';
import { PLACES } from './goals';
import { isDone, type Quest, questFields } from './Quest';
import { type Counted, doneToday, everDone, tally } from './tally';

/**
 * The need is perStar times the stars, rounded up: 3 stars ask for 150 soldiers, or for 2 camps as
 * 1.2 rounds up. Hires come to 1 at any number of stars up to 5.
 */
const ERRANDS = {
  troops: { name: '为国募兵', desc: '边关吃紧，朝廷命你招募士兵。', perStar: 50 },
  fields: { name: '征集军粮', desc: '大军将发，朝廷命你攻打野地，筹措粮草。', perStar: 0.5 },
  ladderWins: { name: '操练三军', desc: '国君将要阅兵，命你在演武场取胜。', perStar: 0.5 },
  camps: { name: '清剿流寇', desc: '流寇为祸乡里，朝廷命你出兵扫荡。', perStar: 0.4 },
  buildings: { name: '营建封地', desc: '固本方能强国，朝廷命你建造或升级建筑。', perStar: 0.4 },
  hires: { name: '举荐贤才', desc: '国中正值用人之际，朝廷命你招募武将。', perStar: 0.2 },
} satisfies Partial<Record<Counted, object>>;

type Errand = keyof typeof ERRANDS;

interface Deal {
  id: number;
  errand: Errand;
  star: number;
  /** The lord's tally when the quest was dealt. */
  baseline: number;
  /**
   * In realm time, in milliseconds. The record shows what is left as whole seconds, rounded up and
   * never below 0.
   */
  opensAt: number;
}

const MOST_STARS = 5;
const QUESTS_A_DAY = 10;
const FREE_CHANGES = 3;
const COOLDOWN_MS = 2 * MINUTE_MS;
const CHANGE_ITEM = 'huangbang';

function deal(lord: Lord, opensAt: number, last?: Deal): Deal {
  const { random } = lord.realm;
  // Leaves out the errand just held, so a change always brings a different one.
  const errand = random.pick((Object.keys(ERRANDS) as Errand[]).filter((other) => other !== last?.errand));
  const id = (last?.id ?? 0) + 1;
  return { id, errand, star: random.int(1, MOST_STARS), baseline: everDone(lord, errand), opensAt };
}

/**
 * With a baseline of 0, soldiers recruited before the lord first saw this quest count towards its
 * need of 150.
 */
const dealOf = lordState('nationQuest', (): Deal => ({ id: 1, errand: 'troops', star: 3, baseline: 0, opensAt: 0 }));
/**
 * Wrapped in an object so that changeNationQuest can lower the number in place.
 */
const changesToday = dailyState('nationQuestChanges', () => ({ free: FREE_CHANGES }));

function questOf(lord: Lord) {
  const { errand, star, baseline } = dealOf(lord);
  const { name, desc, perStar } = ERRANDS[errand];
  return {
    name,
    desc,
    goal: { go: PLACES[errand], need: Math.ceil(perStar * star), progress: () => everDone(lord, errand) - baseline },
    reward: { exp: 300 * star, copper: 6000 * star, food: 9000 * star, items: { qianghuashi: star } },
  } satisfies Quest;
}

const servesNation = (lord: Lord) => profileOf(lord).nationId > 0;

/** None for a lord without a nation. */
export function nationQuestRecord(lord: Lord): RandomQuestBean | undefined {
  if (!servesNation(lord)) return undefined;
  const { id, star, opensAt } = dealOf(lord);
  const quest = questOf(lord);
  const { exp, copper, food, items } = quest.reward;
  // The client reads this quest's resources from lines with these ids.
  const resources = Object.entries({ exp, tongqianbao2: copper, daliangshibao: food });
  // The items given after questFields replace any that it brought along, so that the resource
  // lines come first.
  return RandomQuestBean.create({
    ...questFields(lord, quest),
    items: [
      ...resources.map(([itemId, count]) => PlayerItem.create({ itemId, icon: itemId, count })),
      ...playerItems(items),
    ],
    id,
    star,
    appear: true,
    cdSeconds: Math.max(Math.ceil((opensAt - lord.realm.now) / SECOND_MS), 0),
    freeChangeTime: changesToday(lord).free,
    todayTimes: doneToday(lord, 'nationQuests'),
    maxTimes: QUESTS_A_DAY,
  });
}

export function changeNationQuest(lord: Lord): void {
  if (!servesNation(lord)) refuse('请先加入国家');
  // A change takes a new baseline, which would throw away the finished work.
  if (isDone(lord, questOf(lord))) refuse('任务已完成，请先领取奖励');
  const changes = changesToday(lord);
  if (changes.free > 0) changes.free--;
  else takeOrBuy(lord, CHANGE_ITEM);
  // Keeps the old opensAt, so a change neither shortens nor restarts the wait.
  dealOf.set(lord, deal(lord, dealOf(lord).opensAt, dealOf(lord)));
}

export function claimNationQuest(lord: Lord): void {
  if (!servesNation(lord)) refuse('请先加入国家');
  const quest = questOf(lord);
  if (!isDone(lord, quest)) refuse('任务尚未完成');
  if (doneToday(lord, 'nationQuests') >= QUESTS_A_DAY) refuse('今日任务已达上限');
  // The quest above was built from the old deal, so its reward keeps the old stars even though the
  // deal is replaced before grant.
  dealOf.set(lord, deal(lord, lord.realm.now + COOLDOWN_MS, dealOf(lord)));
  grant(lord, quest.reward);
  // Raises the count that the daily limit reads, and the lifetime one behind the story's goal for
  // nation quests.
  tally(lord, 'nationQuests');
}
