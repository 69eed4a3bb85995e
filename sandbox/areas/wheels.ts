/*
 * Runs two prize wheels, a free one with fixed prizes and a paid one whose prizes each lord can
 * have redrawn. Both count their turns in `usedToday` against the limits in `TURNS`. A turn goes
 * through `requireTurn`, then the payment if there is one, then `turn`, which draws the prize and
 * stores it. The client is told a position on the wheel, so the list that is drawn from has to be
 * the one that was shown.
 */
import { RouletteItemBean } from '@/protocol';
import { area, type Lord, lordState, refuse } from '../core';
import { addItem, countItem, dailyState, pay, playerItems } from '../model';

const SLOTS = 20;
const COIN = 'xunbaotu';
const TURN_GOLD = 30;
const TURNS = { free: 3, gold: 20 };

const FREE_PRIZES = [
  ...['xunbaotu', 'tongqianbao1', 'lugongshouce', 'lianbingfu', 'zhangu', 'qianghuashi', 'xiaoliangshibao'],
  ...['chujijingyanshu', 'caishenfu', 'jingtiekuang', 'baiyinbao', 'zhaomuling', 'pige', 'xiaoxingbaoxiang'],
  ...['shennongfu', 'zhaoxianling', 'fushenfu', 'bazhentu', 'wumu', 'huangbang'],
];

/** More than fit, so that a refresh brings new ones. */
const GOLD_PRIZES = [
  ...['mingjiangbao', 'lugongbaodian', 'jinjiebaoshi', 'dacaishenfu', 'gaojijingyanshu', 'zijinkuang', 'dalianbingfu'],
  ...['daxingbaoxiang', 'gaojizhangu', 'zhaoxianbang', 'yuxi', 'xisuidan', 'tongqianbao3', 'mianzhanpai', 'binghun'],
  ...['gaojibazhentu', 'wujiangsuipian', 'muniuliuma', 'yaoyiling', '8jinbilibao', 'wujinkuang', 'liangjiangbao'],
  ...['dashennongfu', 'jinjizhaomu', 'zhuangbeibaoxiang', 'dafushenfu', 'kuangshixiang', 'taofazhaoshu'],
];

/**
 * Until his first refresh, a lord sees the first 20 of the 28 prizes.
 */
const goldPrizesOf = lordState('goldWheel', () => GOLD_PRIZES.slice(0, SLOTS));
const usedToday = dailyState('wheelTurns', () => ({ free: 0, gold: 0 }));

/**
 * Positions count from 1, here and in what `turn` returns.
 */
const slots = (prizes: readonly string[]) =>
  prizes.map((itemId, index) =>
    RouletteItemBean.create({ item: playerItems({ [itemId]: 1 })[0], position: index + 1 }),
  );

/**
 * The wheels have separate counts. After three free turns 3 >= 3 holds, and the fourth is refused.
 */
function requireTurn(lord: Lord, wheel: keyof typeof TURNS): void {
  if (usedToday(lord)[wheel] >= TURNS[wheel]) refuse('今日次数已用完');
}

function turn(lord: Lord, wheel: keyof typeof TURNS, prizes: readonly string[]) {
  const prize = lord.realm.random.pick(prizes);
  usedToday(lord)[wheel]++;
  addItem(lord, prize);
  // `indexOf` finds the first match, so a list must not name an item twice. A prize at index 3 is
  // reported as position 4.
  return { position: prizes.indexOf(prize) + 1 };
}

export default area({
  requests: {
    roulette_getRouletteFreeItems: ({ lord }) => ({
      dayMaxCount: TURNS.free,
      usedCount: usedToday(lord).free,
      desc: `每日可免费抽奖${TURNS.free}次$奖品将直接存入宝库`,
      rris: slots(FREE_PRIZES),
    }),

    roulette_getRouletteItems: ({ lord }) => ({
      dayMaxCount: TURNS.gold,
      usedCount: usedToday(lord).gold,
      desc: `每次消耗1张寻宝图，不足时花费${TURN_GOLD}黄金$每日最多抽奖${TURNS.gold}次，刷新奖品不收费`,
      needItem: COIN,
      needItemCount: 1,
      turnNeedGold: TURN_GOLD,
      rris: slots(goldPrizesOf(lord)),
    }),

    roulette_refreshRoulette({ lord, realm }) {
      // All 28 prizes are shuffled and 20 are kept, so each refresh leaves eight out. The choice
      // is stored because later turns draw from it.
      goldPrizesOf.set(lord, realm.random.shuffle(GOLD_PRIZES).slice(0, SLOTS));
      return { rris: slots(goldPrizesOf(lord)) };
    },

    roulette_turnOneTimeByFree({ lord }) {
      requireTurn(lord, 'free');
      return turn(lord, 'free', FREE_PRIZES);
    },

    roulette_turnOneTime({ lord }) {
      // The limit is checked before the payment, so a lord without turns left loses neither an
      // item nor gold. One `COIN` is used if he has it, otherwise 30 gold.
      requireTurn(lord, 'gold');
      pay(lord, countItem(lord, COIN) > 0 ? { items: { [COIN]: 1 } } : { gold: TURN_GOLD });
      return turn(lord, 'gold', goldPrizesOf(lord));
    },
  },
});
