/*
 * Founds the legions of each nation and fills them with generated members, cities and a past. One
 * random generator passes through all nations; within a nation, names are worked through in order
 * of standing, and each legion takes its cities from a shared list that shrinks as it goes. Lords
 * already in the realm lead the first legions, so they must exist beforehand. A separate entry
 * places one lord in the first legion of his nation, which therefore needs the legions founded and
 * his nation set.
 */
import { HeroConstants, LegionConstants, PlayerInfoBean } from '@/protocol';
import { markup } from '@/rules/text';
import { HOUR_MS, MINUTE_MS } from '@/rules/time';
import { type Random, random } from '../../content/pipeline/random';
import { ordinaryName } from '../../content/tables/names';
import { upTo } from '../../content/tables/rows';
import { NATIONS } from '../../content/world/nations';
import type { Lord, Realm } from '../core';
import { addHero, createHero, profileOf, updateProfile } from '../model';
import {
  conquestLine,
  createLegion,
  highlighted,
  joinLegion,
  type Legion,
  legionExpFor,
  legionsOf,
  logEvent,
  membersOf,
} from '../model/nations/legions';
import { byDistance, type City, capitalIdOf, changeCity, citiesOf, cityById } from '../model/world/world';

const { TITLE_MEMBER, TITLE_DUJUN, DUJUN_MAX_NUM } = LegionConstants;

/** Those of the seasoned lord's nation, the greatest first. */
const HOME_LEGIONS =
  '白毦精兵 无当飞军 虎步营 桃园义军 锦官卫 连弩营 定军山 剑阁铁卫 卧龙岗 汉中义从 巴郡板楯 青羌突骑 长坂义士 白帝城 峨眉剑盟 赤甲军 武阳营 涪水盟 金牛道 草堂社';
/** By nation id. */
const LEGION_NAMES = [
  '羽林卫 北军五校',
  HOME_LEGIONS,
  '虎豹骑 青州兵',
  '白马义从 幽州突骑',
  '解烦军 锦帆营',
  '荆襄水师',
  '西凉铁骑',
  '先登营 大戟士',
  '北海义军',
  '飞熊军 陷阵营',
].map((names) => names.split(' '));

/**
 * The first notice goes to a nation's first legion, the second to all its others.
 */
const NOTICES = [
  '同袍同泽，共扶社稷！\n每日向城池捐献，可得军团币。\n每晚八点集结攻城，听从号令。',
  '广纳天下豪杰，有志者皆可来投。',
];
/** The ranks of a legion's first members; the rest are plain members. */
const RANKS = [7, 5, 5, 4, 4, 3, 3, 3, 2, 2, 2, 2];
/** Far above the ids that the realm gives out. */
const FIRST_RETAINER_ID = 900_000_000;
/**
 * Room for the places of one legion: members and applicants together must stay below 100, or their
 * ids would run into the next legion's. The largest place now is 27, from 24 members and three
 * applicants.
 */
const IDS_PER_LEGION = 100;
const PORTRAITS = 6;
/** Legions gather in this many cities of the border, where new lords settle too. */
const SEATS = 4;
const APPLICANTS = 3;
const FIRST_COINS = 5000;

/**
 * Makes one member or applicant without adding him to the legion; the caller does that. `place` is
 * his position from zero, and gives him his id and rank as well as lowering his level.
 */
function retainer(realm: Realm, legion: Legion, place: number, cityId: number, chance: Random): PlayerInfoBean {
  // At legion level 6 the first place starts from 20 + 18 - 0 = 38 and place 20 from 18, before a
  // random shift of up to three. Nobody falls below 8.
  const level = Math.max(20 + legion.level * 3 - place + chance.int(-3, 3), 8);
  return PlayerInfoBean.create({
    ...{ level, cityId, titleName: '平民', iconId: chance.int(1, PORTRAITS) },
    playerId: FIRST_RETAINER_ID + legion.id * IDS_PER_LEGION + place,
    playerName: ordinaryName(chance, 'male'),
    legionTitle: RANKS[place] ?? TITLE_MEMBER,
    legionContribution: level * chance.int(10, 60),
    prestige: level * chance.int(50, 200),
    honor: level * chance.int(100, 300),
    online: chance.chance(0.3),
    lastlogintime: realm.now - chance.int(5, 4000) * MINUTE_MS,
  });
}

/**
 * Needs the members to be in place already, since their names and order make the story. The first
 * member is the founder, and the others join after him.
 */
function writeHistory(realm: Realm, legion: Legion, cities: readonly City[]): void {
  const [leader, ...members] = membersOf(realm, legion).map(({ playerName }) => highlighted(playerName));
  const history = [
    markup`${leader}创建了军团`,
    ...members.flatMap((name, place) => {
      // Every fourth newcomer, at 0, 4, 8 and so on, brings the next city with him: place 8 takes
      // cities[2]. Past the last city this gives undefined and no conquest is told.
      const city = place % SEATS === 0 ? cities[place / SEATS] : undefined;
      const conquest = city ? [conquestLine(name, city)] : [];
      return [markup`${name}加入了军团`, ...conquest];
    }),
  ];
  for (const [index, content] of history.entries()) {
    // Entries are 5 hours 7 minutes apart, oldest first, and end before now. Three of them lie
    // 15:21, 10:14 and 5:07 hours back.
    logEvent(legion, realm.now - (history.length - index) * (5 * HOUR_MS + 7 * MINUTE_MS), content);
  }
}

function seedNation(realm: Realm, nationId: number, names: readonly string[], chance: Random): void {
  const centre = cityById(realm, capitalIdOf(0)) ?? { x: 0, y: 0 };
  const cities = citiesOf(realm, (site) => site.nationId === nationId && site.id !== capitalIdOf(nationId));
  // Nearest first from the capital of nation 0, so that the first legions hold the cities closest
  // to it. The nation's own capital is left out and never claimed.
  const unclaimed = byDistance(centre, cities);
  // Copied before the loop cuts cities off `unclaimed`, so these four stay the seats of every
  // legion, whoever holds them.
  const seats = unclaimed.slice(0, SEATS);
  const lords = realm.lords.filter((lord) => profileOf(lord).nationId === nationId);

  for (const [standing, name] of names.entries()) {
    const legion = createLegion(realm, name, nationId);
    // Standing 0 gives level 6, standings 1 to 3 give 5, 4 to 6 give 4, and from 13 on it stays at
    // 1.
    const level = Math.max(6 - Math.ceil(standing / 3), 1);
    const exp = Math.round(legionExpFor(level) * chance.range(0.2, 0.9));
    // Divided by the standing: the first legion gets 90,000 to 99,000, the second 45,000 to
    // 49,500.
    const contribution = Math.round((chance.int(90, 99) * 1000) / (standing + 1));
    Object.assign(legion, { level, exp, contribution, announce: NOTICES[Math.min(standing, 1)] });

    // Cutting them off the list keeps two legions from holding the same city. The first takes
    // five, level 5 takes two and level 1 none; when the list runs out, a legion gets fewer.
    const held = unclaimed.splice(0, standing === 0 ? 5 : Math.floor(level / 2));
    for (const { id } of held) changeCity(realm, id, { legionId: legion.id, legionName: name });

    const size = held.length > 0 ? level * 4 : chance.int(2, 5);
    const card = (place: number) => retainer(realm, legion, place, seats[(standing + place) % SEATS]?.id ?? 1, chance);
    const [leader, ...retainers] = upTo(size).map((place) => card(place - 1));
    const lord = lords[standing];
    if (lord) joinLegion(lord, legion, LegionConstants.TITLE_LEADER);
    if (lord) profileOf(lord).legionContribution = level * 900;
    // A lord takes the place of the generated leader, who is dropped. He is drawn all the same, so
    // a lord's presence does not shift the later random draws.
    legion.retainers = leader && !lord ? [leader, ...retainers] : retainers;
    // Their places follow the members', which keeps their ids apart from them.
    if (standing === 0) legion.applicants = upTo(APPLICANTS).map((place) => card(size + place));
    writeHistory(realm, legion, held);
  }
}

/**
 * The nations share one generator, so another draw for one nation changes the legions of those
 * after it.
 */
export function populateLegions(realm: Realm): void {
  const chance = random('legions');
  for (const { id } of NATIONS) seedNation(realm, id, LEGION_NAMES[id] ?? [], chance);
}

/** The seasoned lord is an officer of his nation's greatest legion, which holds two captives for him. */
export function seedLegionary(lord: Lord): void {
  const { realm } = lord;
  const [legion] = legionsOf(realm, profileOf(lord).nationId);
  if (!legion) return;
  // Counted before he joins, so that the limit on deputies is kept; with no post free he is a
  // plain member.
  const deputies = membersOf(realm, legion).filter(({ legionTitle }) => legionTitle === TITLE_DUJUN);
  joinLegion(lord, legion, deputies.length < DUJUN_MAX_NUM ? TITLE_DUJUN : TITLE_MEMBER);
  updateProfile(lord, { legionMoney: FIRST_COINS, legionContribution: 2600 });
  logEvent(legion, realm.now, markup`${highlighted(lord.name)}加入了军团`);

  const chance = random(`legion captives ${lord.id}`);
  // One captive came an hour ago and one arrives now, so their times in the legion differ.
  for (const inLegionTime of [realm.now - HOUR_MS, realm.now]) {
    const captive = createHero(realm, { quality: 4, level: 24 }, chance);
    addHero(lord, Object.assign(captive, { status: HeroConstants.HERO_STATUS_LEGEION_CAPTIVE, inLegionTime }));
  }
}
