/*
 * Answers the requests about the arena ladder: the page, the rankings, challenges and the line-up
 * for defence. Ranks, cooldowns and past fights live in the arena model, while the daily tries,
 * prices and awards are kept here. A first page view or attack enrols the lord, which also starts
 * his nightly award job; that job then schedules its own next run. Most actions end in `pageFor`,
 * so the client gets the page as it stands after the change.
 */
import { AthleticItem, AthleticReport, ExceptionCode } from '@/protocol';
import { bracketOf, LINE_UP_SIZE } from '@/rules/arena/brackets';
import { ProduceLogic } from '@/rules/pricing/ProduceLogic';
import { MINUTE_MS, SECOND_MS } from '@/rules/time';
import { area, deeds, job, type Lord, refuse } from '../core';
import { armyCards, dailyState, midnight, pay, type Reward, rewardFields, sendMail } from '../model';
import {
  arenaLords,
  arenaOf,
  arenaRank,
  athleticPlayer,
  challenge,
  defenceOf,
  joinLadder,
  opponentsOf,
} from '../model/arena/arena';
import { sortieOf } from '../model/battle/sortie';

declare module '../core/deeds' {
  interface Deeds {
    arenaFought: { won: boolean };
  }
}

const DAILY_TRIES = 20;
const TRY_PRICE = 10;
const COOLDOWN_MS = 10 * MINUTE_MS;
const LISTED_LORDS = 50;

/**
 * Serves both the nightly award and the rules shown to the client, so a change here alters both.
 * The rows run from the best rank down.
 */
const BRACKETS: readonly { rank: number; reward: Reward }[] = [
  { rank: 1, reward: { gold: 200, silver: 1000, copper: 100_000, items: { daxingbaoxiang: 1, qianghuashi: 30 } } },
  { rank: 2, reward: { gold: 150, silver: 800, copper: 80_000, items: { zhongxingbaoxiang: 1, qianghuashi: 25 } } },
  { rank: 3, reward: { gold: 100, silver: 600, copper: 60_000, items: { zhongxingbaoxiang: 1, qianghuashi: 20 } } },
  { rank: 4, reward: { gold: 60, silver: 400, copper: 40_000, items: { xiaoxingbaoxiang: 1, qianghuashi: 15 } } },
  { rank: 11, reward: { gold: 30, silver: 200, copper: 20_000, items: { qianghuashi: 10 } } },
  { rank: 21, reward: { silver: 100, copper: 10_000, items: { qianghuashi: 5 } } },
  { rank: 101, reward: {} },
];

/**
 * The maximum is part of the daily state, so tries bought today lapse with the day.
 */
const triesOf = dailyState('arenaTries', () => ({ currTimes: 0, maxTimes: DAILY_TRIES }));
/**
 * The midnight that ends the current day. For a run at midnight this is the following one, so
 * `award` moves on by a day.
 */
const nextAwardTime = (now: number) => midnight(now, 24);

const award = job<number>('arenaAward', (realm, lordId) => {
  const lord = realm.lordById(lordId);
  if (!lord) return;
  // Read when the job runs, so the lord is paid for the rank he holds at midnight. The next run is
  // scheduled with or without a reward, as his rank may change by then.
  const rank = arenaRank(lord);
  const reward = bracketOf(BRACKETS, rank)?.reward;
  if (reward) sendMail(lord, { title: '竞技场排名奖励', text: `主公在竞技场位列第${rank}名，请收下奖励。`, reward });
  award.at(realm, nextAwardTime(realm.now), lordId);
});

/** A lord's first visit puts him on the ladder. */
function enrol(lord: Lord): void {
  // A rank above 0 means he is on the ladder. Returning here keeps him to one chain of award jobs;
  // a second would mail him twice a night.
  if (arenaRank(lord) > 0) return;
  joinLadder(lord);
  award.at(lord.realm, nextAwardTime(lord.realm.now), lord.id);
}

function pageFor(lord: Lord) {
  // Must come first, since the rank and the opponents below are read from the ladder.
  enrol(lord);
  return {
    ...triesOf(lord),
    awardTime: nextAwardTime(lord.realm.now),
    cdTime: arenaOf(lord).cdTime,
    currRank: arenaRank(lord),
    athleticHeros: defenceOf(lord).units.flatMap(({ heroId }) => heroId ?? []),
    opponent: opponentsOf(lord).map(athleticPlayer),
  };
}

/**
 * Searches the ladder, so a lord who has not joined it cannot be challenged, nor can one challenge
 * oneself.
 */
const opponentOf = (lord: Lord, opponentId: number) =>
  arenaLords(lord.realm).find((other) => other.id === opponentId && other !== lord) ?? refuse('对手不存在');

export default area({
  snapshot: () => ({ addAthleTimesGold: TRY_PRICE }),

  requests: {
    athletics_rankRule: () => ({
      ranklist: BRACKETS.map(({ rank, reward }) =>
        AthleticItem.create({ ...rewardFields(reward), rank, cooper: reward.copper ?? 0 }),
      ),
    }),
    athletics_pageInfo: ({ lord }) => pageFor(lord),
    athletics_rankInfo: ({ realm }) => ({ rankPlayers: arenaLords(realm).slice(0, LISTED_LORDS).map(athleticPlayer) }),
    athletics_histroryReport: ({ lord }) => ({ historyReports: arenaOf(lord).history.map(AthleticReport.create) }),
    athletics_viewopponent: ({ lord }, opponentId) => ({ heros: armyCards(defenceOf(opponentOf(lord, opponentId))) }),

    athletics_attack({ lord, now }, opponentId, heroIds) {
      const tries = triesOf(lord);
      if (arenaOf(lord).cdTime > now) refuse('挑战时间冷却中');
      if (tries.currTimes >= tries.maxTimes) refuse('今日挑战次数已用完', ExceptionCode.ATHLETIC_DAY_MAX_TIMES);
      enrol(lord);
      // The try and the cooldown are charged after this line, so a refused line-up or opponent
      // costs neither. A lost fight costs the same as a won one.
      const outcome = challenge(lord, sortieOf(lord, heroIds), opponentOf(lord, opponentId));
      tries.currTimes++;
      arenaOf(lord).cdTime = now + COOLDOWN_MS;
      deeds.emit(lord, 'arenaFought', { won: outcome.won });
      return { ...pageFor(lord), battleReportContent: outcome.reply(lord).contents };
    },

    athletics_chooseBattleHeros({ lord }, heroIds) {
      const { units } = sortieOf(lord, heroIds);
      if (units.length > LINE_UP_SIZE) refuse(`最多安排${LINE_UP_SIZE}名武将`);
      // Units without a hero drop out, as the empty array flattens to nothing.
      arenaOf(lord).heroIds = units.flatMap(({ heroId }) => heroId ?? []);
      return pageFor(lord);
    },

    athletics_speedCd({ lord, now }) {
      // Part of a second counts as a whole one: 90,500 ms left are priced as 91 seconds.
      pay(lord, { gold: ProduceLogic.getSpeedAthleticGoldCost(Math.ceil((arenaOf(lord).cdTime - now) / SECOND_MS)) });
      arenaOf(lord).cdTime = 0;
      return pageFor(lord);
    },

    athletics_addMaxTimes({ lord }, count) {
      // Without this a negative count would make a negative price and lower the maximum. A count
      // of 3 costs 30 gold and raises 20 tries to 23.
      if (count < 1) refuse('请选择要增加的次数');
      pay(lord, { gold: count * TRY_PRICE });
      triesOf(lord).maxTimes += count;
      return pageFor(lord);
    },
  },
});
