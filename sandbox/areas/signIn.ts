/*
 * Runs the monthly sign-in: a gift for each day, paid signing for missed days, and chests for the
 * number of days signed. The requests read and change the lord's one sign-in sheet. Signing today
 * and making up a day both go through sign, and the same reward tables feed the lists shown and
 * the gifts granted, so the two agree.
 */
import { ResourceConstants, SignBaoBean, SignDayBean, signinStatus } from '@/protocol';
import { reSignPrice } from '@/rules/activities/reSignPrice';
import { upTo } from '../../content/tables/rows';
import { area, type Lord, refuse } from '../core';
import { grant, pay, type Reward, rewardFields } from '../model';
import { dayOfMonth, markSigned, signInSheet } from '../model/lord/signIn';

/** The days of a month go through these in turn. */
const DAILY_GIFTS: Reward[] = [
  { copper: 5000 },
  { items: { lugongshouce: 2 } },
  { food: 8000 },
  { items: { chujijingyanshu: 3 } },
  { items: { qianghuashi: 5 } },
  { items: { xunbaotu: 1 } },
  { gold: 20 },
  { items: { zhaoxianling: 2 } },
  { silver: 200 },
  { items: { caishenfu: 1 } },
  { equips: { equip16: 1 } },
  { items: { zhaomuling: 2 } },
  { items: { zhongxingbaoxiang: 1 } },
];

/** A chest's id is the count of days that it needs. */
const CHESTS: { days: number; reward: Reward }[] = [
  { days: 3, reward: { copper: 10_000, items: { lugongtuce: 2 } } },
  { days: 7, reward: { silver: 300, items: { xunbaotu: 2 } } },
  { days: 14, reward: { gold: 50, items: { zhongjijingyanshu: 3 } } },
  { days: 21, reward: { gold: 80, items: { jinjiebaoshi: 2 } } },
  { days: 28, reward: { gold: 150, items: { liangjiangbao: 1 } } },
];

/**
 * The 13 gifts wrap round: day 14 gets the first again, and day 31 the fifth. A day outside the
 * table's reach gets an empty reward.
 */
const giftOf = (day: number) => DAILY_GIFTS[(day - 1) % DAILY_GIFTS.length] ?? {};

/**
 * Serves days and chests alike: taken is the list of signed days for the one and of opened chests
 * for the other.
 */
function fields(id: number, reward: Reward, taken: readonly number[]) {
  const { items, ...rest } = rewardFields(reward);
  return { ...rest, id, awardList: items, isget: taken.includes(id) ? signinStatus.yes : signinStatus.no };
}

/**
 * Does not check whether the day is already signed, so callers must do so first or the gift is
 * granted twice.
 */
function sign(lord: Lord, day: number) {
  markSigned(lord, day);
  grant(lord, giftOf(day));
  return { id: day, isget: signinStatus.yes };
}

export default area({
  requests: {
    quest_getSignRes({ lord, now }) {
      const { signed, openedChests, reSigns } = signInSheet(lord);
      const today = new Date(now);
      // Day 0 of the next month is the last day of this one, which gives 28 or 29 for February.
      const lastDay = new Date(today.getFullYear(), today.getMonth() + 1, 0).getDate();
      return {
        nowDay: dayOfMonth(lord),
        reSignNum: reSigns,
        daylist: upTo(lastDay).map((day) => SignDayBean.create(fields(day, giftOf(day), signed))),
        baolist: CHESTS.map(({ days, reward }) =>
          SignBaoBean.create({ ...fields(days, reward, openedChests), index: days }),
        ),
      };
    },

    quest_sign({ lord }) {
      if (signInSheet(lord).signed.includes(dayOfMonth(lord))) refuse('今日已经签到');
      return sign(lord, dayOfMonth(lord));
    },

    quest_reSign({ lord }, day, currency) {
      const sheet = signInSheet(lord);
      // Only the earliest missed day is accepted. On the 5th, with 1 and 3 signed, that is day 2.
      // If no day was missed, nothing is found and the request is refused.
      if (day !== upTo(dayOfMonth(lord) - 1).find((past) => !sheet.signed.includes(past))) refuse('请按顺序补签');
      const { silver, gold } = reSignPrice(sheet.reSigns);
      // Any currency other than gold is charged as silver.
      pay(lord, currency === ResourceConstants.TYPE_GOLD ? { gold } : { silver });
      // Raised after the price was read and paid, so this signing costs the old price and a failed
      // payment leaves the count alone.
      sheet.reSigns++;
      return sign(lord, day);
    },

    quest_signBao({ lord }, id) {
      const { signed, openedChests } = signInSheet(lord);
      const { days, reward } = CHESTS.find((chest) => chest.days === id) ?? refuse('宝箱不存在');
      if (openedChests.includes(id)) refuse('宝箱已经领取');
      // Made-up days count as well, since they are marked on the same sheet.
      if (signed.length < days) refuse('签到次数不足');
      openedChests.push(id);
      grant(lord, reward);
      return { id, isget: signinStatus.yes };
    },
  },
});
