/*
 * Lists the reward activities as plain data, each with a way to measure a lord and a ladder of
 * goals to hold against that measure. One number serves all goals of an activity, so a lord who
 * reaches a high goal has passed the lower ones too. The measures keep nothing themselves: they
 * read the lord's profile, the gold he bought today or his lifetime tally whenever they are
 * called.
 */
import { ActivityKind } from '@/rules/activities/goals';
import type { Lord } from '../core';
import { goldBoughtToday } from '../model/economy/recharge';
import type { Reward } from '../model/economy/rewards';
import { profileOf } from '../model/lord/profile';
import { everDone } from './tally';

export interface Goal {
  name: string;
  /**
   * In the unit that the activity's measure returns: gold, levels, soldiers or attacks.
   */
  need: number;
  reward: Reward;
}

export interface Activity {
  id: number;
  name: string;
  icon: number;
  desc?: string;
  /** Its goals can be claimed again each day. */
  daily?: boolean;
  /** How far the lord has come. */
  measure(lord: Lord): number;
  /** What a goal asks, in words. */
  asks(need: number): string;
  /**
   * Listed with rising needs in every activity below.
   */
  goals: Goal[];
}

export const ACTIVITIES: readonly Activity[] = [
  {
    // The help leads to it by this number.
    id: 101,
    name: '首充豪礼',
    icon: ActivityKind.firstRecharge,
    // Number turns a true flag into 1 and a false one into 0, which fits the single goal's need of
    // 1.
    measure: (lord) => Number(profileOf(lord).firstCharge),
    asks: () => '首次充值任意金额即可领取',
    goals: [
      {
        name: '首充',
        need: 1,
        reward: { silver: 1000, items: { liangjiangbao: 1, xunbaotu: 3 }, equips: { equip26: 1 } },
      },
    ],
  },
  {
    id: 2,
    name: '每日充值',
    icon: ActivityKind.dailyRecharge,
    daily: true,
    measure: goldBoughtToday,
    // The needs are steps of one daily total, not separate sums: 350 gold covers the goals of 60
    // and 300 but not 980.
    asks: (need) => `今日累计充值${need}黄金`,
    goals: [
      { name: '犒军礼', need: 60, reward: { copper: 20_000, items: { xunbaotu: 1, lugongtuce: 2 } } },
      { name: '拜将礼', need: 300, reward: { silver: 500, items: { zhaoxianbang: 1, gaojijingyanshu: 2 } } },
      { name: '封侯礼', need: 980, reward: { gold: 100, items: { jinjiebaoshi: 3, daxingbaoxiang: 1 } } },
    ],
  },
  {
    id: 3,
    name: '平步青云',
    icon: 2,
    desc: '主公威名日盛，朝廷屡有封赏。$<绿色小号字体>君主等级</绿色小号字体>达标即可领取。',
    measure: (lord) => profileOf(lord).level,
    asks: (need) => `君主达到${need}级`,
    goals: [
      { name: '初露锋芒', need: 10, reward: { gold: 20, copper: 10_000, items: { xunbaotu: 1 } } },
      { name: '名动一方', need: 20, reward: { gold: 40, silver: 300, items: { zhongjijingyanshu: 3 } } },
      { name: '威震州郡', need: 40, reward: { gold: 80, food: 50_000, equips: { equip31: 1 } } },
      { name: '问鼎中原', need: 60, reward: { gold: 200, silver: 1000, items: { mingjiangbao: 1 } } },
    ],
  },
  {
    id: 4,
    name: '厉兵秣马',
    icon: 3,
    desc: '养兵千日，用兵一时。$在兵营中招募士兵，即可领取军资。',
    // Counts soldiers, not batches, over the lord's whole life. One batch of 300 covers the first
    // goal of 200.
    measure: (lord) => everDone(lord, 'troops'),
    asks: (need) => `累计招募${need}名士兵`,
    goals: [
      { name: '聚众成军', need: 200, reward: { food: 10_000, items: { zhaomuling: 2 }, troops: { 1: 100 } } },
      { name: '兵强马壮', need: 2000, reward: { food: 30_000, items: { gaojizhaomu: 2 }, troops: { 2: 200 } } },
      { name: '带甲十万', need: 10_000, reward: { gold: 60, items: { gaojizhangu: 1 }, troops: { 3: 300 } } },
    ],
  },
  {
    id: 5,
    name: '开疆拓土',
    icon: 4,
    desc: '天下之大，有德者居之。$出兵攻打野地，即可论功行赏。',
    // Each attack on a field adds 1, whatever kind of field it was.
    measure: (lord) => everDone(lord, 'fields'),
    asks: (need) => `累计攻打${need}次野地`,
    goals: [
      { name: '小试牛刀', need: 3, reward: { exp: 200, copper: 8000, items: { fushenfu: 1, qianghuashi: 5 } } },
      { name: '攻城略地', need: 15, reward: { silver: 400, copper: 20_000, items: { kuangshixiang: 1 } } },
      { name: '所向披靡', need: 50, reward: { gold: 80, silver: 800, equips: { equip41: 1 } } },
    ],
  },
];
