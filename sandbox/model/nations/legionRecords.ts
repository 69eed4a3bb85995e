/*
 * Shows a legion to a lord as the client wants it, and lends its strength to his battles.
 * legionBean gathers members, held cities, rankings, shop and stat bonuses into one bean for a
 * given viewer. The callback registered with addBacking, when the module loads, builds that same
 * bean for the lord's own legion and reads the bonuses back out of it, so a change to addList
 * alters both the display and the fighting.
 */
import { LegionAddBean, LegionBean, LegionConstants, LegionShopBean, present, ResourceConstants } from '@/protocol';
import { sum, sumBy } from '@/rules/numbers';
import type { Lord } from '../../core';
import { addBacking } from '../battle/edge';
import { dailyState } from '../daily';
import { cityLegionBonus } from '../world/world';
import {
  citiesHeldBy,
  hasApplied,
  type Legion,
  legionExpFor,
  legionOf,
  legionsOf,
  memberLimitOf,
  membersOf,
} from './legions';

const { HP, DEF, ATK } = LegionConstants;
const { TYPE_LEGIONMOENY, TYPE_SILVER } = ResourceConstants;
const BONUS_PER_LEVEL = 50;

/** `countMax` is a member's daily allowance, 0 for none. */
const GOODS = [
  { itemId: 'qianghuashi', lv: 1, price: 20, countMax: 0 },
  { itemId: 'zhaoxianling', lv: 1, price: 60, countMax: 3 },
  { itemId: 'chujijingyanshu', lv: 1, price: 40, countMax: 10 },
  { itemId: 'zhangu', lv: 2, price: 120, countMax: 1 },
  { itemId: 'daliangshibao', lv: 2, price: 200, countMax: 5, moneyType: TYPE_SILVER },
  { itemId: 'jinjiebaoshi', lv: 3, price: 80, countMax: 5 },
  { itemId: 'lugongmixia', lv: 4, price: 300, countMax: 2 },
  { itemId: 'gaojiqianfengling', lv: 5, price: 600, countMax: 1 },
  { itemId: 'gaojijingyanshu', lv: 7, price: 1000, countMax: 2 },
  { itemId: 'liangjiangbao', lv: 9, price: 2400, countMax: 1 },
];

/** What a lord has bought in the legion's shop today, by the good's id. */
export const purchasesOf = dailyState('legionPurchases', (): Record<number, number> => ({}));

export const goodsFor = (lord: Lord) =>
  GOODS.map((good, index) => {
    // The place in GOODS is the id under which today's purchases are stored, so a row inserted
    // higher up would shift the counts to other goods.
    const id = index + 1;
    // The default currency stands before the spread, so that a good's own moneyType overrides it.
    return LegionShopBean.create({ moneyType: TYPE_LEGIONMOENY, ...good, id, count: purchasesOf(lord)[id] ?? 0 });
  });

export function legionBean(legion: Legion, viewer: Lord): LegionBean {
  const { realm } = viewer;
  const { id, name, nationId, announce, level, exp, contribution, isAtk, isJoin } = legion;
  // Sorted by rank, so the first card is the leader's; with no members the bean gets no leader
  // name and city 0.
  const members = membersOf(realm, legion);
  const cityBonuses = citiesHeldBy(realm, legion).map(cityLegionBonus);
  const fromCities = (type: number) =>
    sum(cityBonuses.map(({ legionEffectType, legionEffectVal }) => (legionEffectType === type ? legionEffectVal : 0)));
  return LegionBean.create({
    ...{ id, name, nationId, announce, level, exp, contribution, isAtk, isJoin },
    leaderName: members[0]?.playerName,
    leaderCityId: members[0]?.cityId ?? 0,
    currMember: members.length,
    maxMember: memberLimitOf(legion),
    maxExp: legionExpFor(level),
    cityNum: cityBonuses.length,
    prestige: sum(members.map(({ prestige }) => prestige)),
    nationRank: legionsOf(realm, nationId).indexOf(legion) + 1,
    worldRank: legionsOf(realm).indexOf(legion) + 1,
    aapply: hasApplied(legion, viewer.id),
    shopList: goodsFor(viewer),
    addList: [HP, DEF, ATK].map((type) =>
      LegionAddBean.create({ type, value: level * BONUS_PER_LEVEL + fromCities(type) }),
    ),
  });
}

/** Each of its bonuses, in hundredths of a percent, raises one stat of three. */
addBacking((lord) => {
  const legion = legionOf(lord);
  // The mean of the three bonuses, in percent: a level 4 legion without city bonuses has 200 in
  // each, and 3 × 200 / 100 / 3 gives 2.
  return legion ? sumBy(present(legionBean(legion, lord).addList), ({ value }) => value / 100 / 3) : 0;
});
