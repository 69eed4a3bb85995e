/*
 * Answers the legion requests: listing, founding, renaming, announcing, viewing cities and buying
 * goods. A handler first finds the legion, with requireLegion also checking rank where one is
 * given, then makes its checks, and changes state only after them. refuse never returns, so a
 * refused request stops at that line. Changes go to shared realm and profile records, and most
 * replies rebuild the legion's bean from these after the change.
 */
import { LegionConstants, LegionEventBean, LegionMapCityBean, ResourceConstants } from '@/protocol';
import { legionNameFault } from '@/rules/legions/legionName';
import { sum } from '@/rules/numbers';
import { markup } from '@/rules/text';
import { area, type Lord, type Realm, refuse } from '../core';
import { addItem, locationOf, pay, profileOf, troopsIn, updateProfile } from '../model';
import { DEFENDING, marchArmy, marchesStationedIn } from '../model/marches/marchState';
import { goodsFor, legionBean, purchasesOf } from '../model/nations/legionRecords';
import {
  citiesHeldBy,
  createLegion,
  highlighted,
  joinLegion,
  leaderOf,
  legionById,
  legionOf,
  legionsOf,
  logEvent,
  pushApplications,
  renameLegion,
  requireLegion,
} from '../model/nations/legions';
import { pageOf } from '../model/pages';
import { type City, mapCityBean } from '../model/world/world';
import { populateLegions, seedLegionary } from '../seed/legions';

const { TITLE_DUJUN, TITLE_LEADER, LEGION_PAGE_COUNT, EVENT_PAGE_COUNT, ANNOUNCE_WORD_NUM_LIMIT } = LegionConstants;
const { CREATE_LEGION_NEED_LV, CREATE_LEGION_NEED_SILVER } = LegionConstants;

/**
 * The form of the name is judged first, then its uniqueness across the whole realm, not just
 * within one nation. The comparison is exact, so names that differ in a single character can
 * coexist.
 */
function requireFreeName(realm: Realm, name: string): void {
  const fault = legionNameFault(name);
  if (fault) refuse(fault);
  if (legionsOf(realm).some((legion) => legion.name === name)) refuse('这个军团名已被使用');
}

/** The walls count for the defenders. */
function heldCityBean(city: City, viewer: Lord): LegionMapCityBean {
  const { realm } = viewer;
  // Splits the armies stationed in the city by errand: true sums those sent to defend, false sums
  // all the others. With 500 defending troops, 400 others and a wall of 300, blueSize becomes 800
  // and redSize 400.
  const strength = (defending: boolean) =>
    sum(
      marchesStationedIn(realm, city.id)
        .filter(({ errand }) => (errand === DEFENDING) === defending)
        .map((march) => troopsIn(marchArmy(realm, march))),
    );
  const { boomName, cityId, cityType, legionEffectType, legionEffectVal, maxRoad, maxWall } = mapCityBean(city, viewer);
  return LegionMapCityBean.create({
    ...{ boomName, cityId, cityType, legionEffectType, legionEffectVal, maxRoad, maxWall },
    ...{ cityName: city.name, x: city.x, y: city.y, road: city.road, wall: city.wall },
    ...{ redSize: strength(false), blueSize: strength(true) + city.wall },
  });
}

/**
 * Legion coins live in the lord's profile, so they are deducted here and not through pay. A
 * balance equal to the price is enough and leaves 0; a smaller one is refused before anything is
 * written.
 */
function payCoins(lord: Lord, price: number): void {
  const { legionMoney } = profileOf(lord);
  if (legionMoney < price) refuse('军团币不足');
  updateProfile(lord, { legionMoney: legionMoney - price });
}

export default area({
  populate: populateLegions,

  newLord(lord) {
    // Only lords with an account, in a seasoned realm, are seeded here; others start without this
    // step.
    if (lord.realm.seasoned && lord.account !== undefined) seedLegionary(lord);
  },

  afterLogin: pushApplications,

  requests: {
    legion_getList({ lord, realm }, _flag, name, page) {
      // An empty search text matches every legion of the lord's nation, because includes('') is
      // true.
      const found = legionsOf(realm, profileOf(lord).nationId).filter((legion) => legion.name.includes(name));
      const { rows, ...pages } = pageOf(found, page, LEGION_PAGE_COUNT);
      return { ...pages, legions: rows.map((legion) => legionBean(legion, lord)) };
    },

    legion_getCityList({ lord, realm }) {
      const { cityId } = locationOf(lord);
      // A legion counts as local by where its leader lives, not by the cities it holds. One
      // without a leader yields undefined here and matches no city.
      const local = legionsOf(realm, profileOf(lord).nationId).filter(
        (legion) => leaderOf(realm, legion)?.cityId === cityId,
      );
      return { currPage: 1, maxPage: 1, legions: local.map((legion) => legionBean(legion, lord)) };
    },

    legion_create({ lord, realm, now }, name) {
      const { level, nationId } = profileOf(lord);
      if (legionOf(lord)) refuse('你已经加入了军团');
      if (level < CREATE_LEGION_NEED_LV) refuse(`君主达到${CREATE_LEGION_NEED_LV}级才能创建军团`);
      requireFreeName(realm, name);
      // Payment comes after the checks on membership, level and name, so none of those refusals
      // costs silver. It also comes before createLegion, so a payment that throws leaves no legion
      // behind.
      pay(lord, { silver: CREATE_LEGION_NEED_SILVER });
      const legion = createLegion(realm, name, nationId);
      joinLegion(lord, legion, TITLE_LEADER);
      logEvent(legion, now, markup`${highlighted(lord.name)}创建了军团`);
    },

    legion_myLegion: ({ lord }) => ({ legion: legionBean(requireLegion(lord), lord) }),

    legion_changeName({ lord, realm, now }, name) {
      const legion = requireLegion(lord, TITLE_LEADER);
      // The legion still bears its old name at this point, so asking for the name it already has
      // is refused as taken.
      requireFreeName(realm, name);
      renameLegion(realm, legion, name);
      logEvent(legion, now, markup`军团更名为${highlighted(name)}`);
      return { legion: legionBean(legion, lord) };
    },

    legion_changeAnnounce({ lord, now }, text) {
      const legion = requireLegion(lord, TITLE_DUJUN);
      // Text of exactly the limit passes. length counts UTF-16 units, so a character outside the
      // basic plane, such as an emoji, uses up two.
      if (text.length > ANNOUNCE_WORD_NUM_LIMIT) refuse(`公告不能超过${ANNOUNCE_WORD_NUM_LIMIT}个字`);
      legion.announce = text;
      logEvent(legion, now, markup`${highlighted(lord.name)}修改了军团公告`);
      return { legion: legionBean(legion, lord) };
    },

    legion_eventList({ lord }, page) {
      const { rows, ...pages } = pageOf(requireLegion(lord).events, page, EVENT_PAGE_COUNT);
      return { ...pages, events: rows.map((event) => LegionEventBean.create(event)) };
    },

    legion_getLegionCitys({ lord, realm }, legionId) {
      // The id may name any legion of the realm; the asker need not belong to it.
      const legion = legionById(realm, legionId) ?? refuse('军团不存在');
      return { cityList: citiesHeldBy(realm, legion).map((city) => heldCityBean(city, lord)) };
    },

    legion_buy({ lord }, goodId) {
      const legion = requireLegion(lord);
      const good = goodsFor(lord).find(({ id }) => id === goodId) ?? refuse('商品不存在');
      if (good.lv > legion.level) refuse('军团等级不足');
      // A countMax of 0 means no limit. With a countMax of 3, the third purchase finds count at 2
      // and passes, and the fourth finds 3 and is refused.
      if (good.countMax > 0 && good.count >= good.countMax) refuse('商品已售罄');
      // Silver goods are paid from resources, and goods of any other money type from legion coins.
      // Either way payment precedes the two lines that record the purchase and hand over the item,
      // so a lord who is short of coins gets neither.
      if (good.moneyType === ResourceConstants.TYPE_SILVER) pay(lord, { silver: good.price });
      else payCoins(lord, good.price);
      purchasesOf(lord)[goodId] = good.count + 1;
      addItem(lord, good.itemId ?? '');
      return { legion: legionBean(legion, lord) };
    },
  },
});
