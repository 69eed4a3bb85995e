/*
 * Runs the resource points of a lord, one for each kind, which gather goods by the hour. No timer
 * drives them: `pointsOf` credits the time gone by whenever the points are read. Since that uses
 * the present level, hero and people for the whole stretch, read the points through it before
 * changing any of these. `mayImprove` and `pointGuard` set the terms of a point's next battle, and
 * `pointRecord` turns a point into what the client shows, without settling it first.
 */
import { MypBean, MypUpDescBean } from '@/protocol';
import { HeroUtil } from '@/rules/heroes/HeroUtil';
import { HOUR_MS } from '@/rules/time';
import { type Lord, lordState, refuse } from '../../core';
import { type Army, npcArmy } from '../battle/armies';
import type { Reward } from '../economy/rewards';
import { rosterOf } from '../heroes/heroes';
import { profileOf } from '../lord/profile';

interface Kind {
  name: string;
  /** The lord's level at which it may be unlocked. */
  opensAt: number;
  /** In an hour at level 1, with neither people nor a hero. */
  output: number;
  /**
   * Turns an amount of the point's output into a reward of the right sort.
   */
  goods: (count: number) => Reward;
}

const item = (id: string) => (count: number) => ({ items: { [id]: count } });

/** By type, from 1. */
const KINDS: readonly Kind[] = [
  { name: '铸币坊', opensAt: 5, output: 600, goods: (copper) => ({ copper }) },
  { name: '屯田', opensAt: 8, output: 900, goods: (food) => ({ food }) },
  { name: '藏书阁', opensAt: 12, output: 30, goods: (tech) => ({ tech }) },
  { name: '采石场', opensAt: 15, output: 4, goods: item('qianghuashi') },
  { name: '牧场', opensAt: 18, output: 4, goods: item('pige') },
  { name: '猎场', opensAt: 22, output: 4, goods: item('shougu') },
  { name: '精铁矿场', opensAt: 26, output: 3, goods: item('jingtiekuang') },
  { name: '白银矿场', opensAt: 30, output: 3, goods: item('baiyinkuang') },
  { name: '乌金矿场', opensAt: 38, output: 2, goods: item('wujinkuang') },
  { name: '紫金矿场', opensAt: 44, output: 2, goods: item('zijinkuang') },
  { name: '乌木林场', opensAt: 50, output: 2, goods: item('wumu') },
];

const TOP_LEVEL = 20;
const LORD_LEVELS_PER_STEP = 2;
const STORED_HOURS = 24;
const PEOPLE_PER_LEVEL = 200;
/**
 * A full point empties in 200 / 5 = 40 hours at any level, since the limit and the leavers grow
 * alike.
 */
const HOURLY_LEAVERS_PER_LEVEL = 5;
const PERCENT_PER_QUALITY = 5;
/** People and a hero can each add the plain output once more. */
const TOP_FACTOR = 3;

export interface Point {
  type: number;
  level: number;
  /**
   * A point that is not open gathers nothing.
   */
  open: boolean;
  /**
   * Whether the point has a place for a hero. Until then its next battle is for the slot,
   * afterwards for a level.
   */
  hasSlot: boolean;
  heroId: number;
  /**
   * Keeps fractions, so that frequent reads lose nothing; only the record rounds it down.
   */
  stock: number;
  people: number;
  /** When `stock` and `people` were last brought up to date. */
  settledAt: number;
}

const storedPoints = lordState('resourcePoints', ({ realm }) =>
  KINDS.map(
    (_, index): Point => ({
      type: index + 1,
      level: 1,
      open: false,
      hasSlot: false,
      heroId: 0,
      stock: 0,
      people: 0,
      settledAt: realm.now,
    }),
  ),
);

export const pointKind = ({ type }: Point) => KINDS[type - 1] ?? refuse('资源点不存在');
export const peopleLimit = ({ level }: Point) => PEOPLE_PER_LEVEL * level;

const plainOutput = (point: Point) => pointKind(point).output * point.level;
/**
 * Finds nobody for id 0 or for a hero no longer in the roster; the point then works without a
 * hero's bonus.
 */
const stewardOf = (lord: Lord, { heroId }: Point) => rosterOf(lord).find(({ id }) => id === heroId);

function hourlyOutput(lord: Lord, point: Point): number {
  const hero = stewardOf(lord, point);
  // Quality 4 and politics 60 give 20 + 30 = 50 percent, and the bonus stops at 100.
  const talent = hero ? Math.min(hero.quality * PERCENT_PER_QUALITY + HeroUtil.getPolitics(hero) / 2, 100) / 100 : 0;
  // What counts is whether there are people, not how many. A mint at level 4 with people and a 50
  // percent hero yields 2400 * 2.5 = 6000 an hour.
  return Math.floor(plainOutput(point) * (1 + talent + Number(point.people > 0)));
}

function settle(lord: Lord, point: Point): void {
  const hours = (lord.realm.now - point.settledAt) / HOUR_MS;
  // Moved on even for a closed point, or it would be paid for the time before it opened.
  point.settledAt = lord.realm.now;
  if (!point.open) return;
  // Stock comes before people because the output depends on whether any were there. The cap is a
  // day of plain output, so bonuses fill it sooner: 57600 at 6000 an hour takes 9.6 hours.
  point.stock = Math.min(point.stock + hourlyOutput(lord, point) * hours, STORED_HOURS * plainOutput(point));
  point.people = Math.max(point.people - HOURLY_LEAVERS_PER_LEVEL * point.level * hours, 0);
}

export function pointsOf(lord: Lord): Point[] {
  const points = storedPoints(lord);
  for (const point of points) settle(lord, point);
  return points;
}

/** The lord's level that the point's next battle asks for. */
const battleLevel = (point: Point) =>
  pointKind(point).opensAt + LORD_LEVELS_PER_STEP * (point.hasSlot ? point.level : 0);

/**
 * A mint opens at 5, so its first battle asks for level 5; with a slot at point level 3 it asks
 * for 5 + 2 * 3 = 11.
 */
export const mayImprove = (lord: Lord, point: Point) =>
  point.level < TOP_LEVEL && profileOf(lord).level >= battleLevel(point);

/**
 * The seed is made of name and level, so the guard is drawn alike until the battle level changes.
 * At level 11 it has 2 units of 132.
 */
export function pointGuard(point: Point): Army {
  const level = battleLevel(point);
  const name = `${pointKind(point).name}豪强`;
  return npcArmy({
    name,
    level,
    units: Math.min(Math.ceil(level / 10), 5),
    troopIds: [1, 5, 2],
    count: 12 * level,
    seed: `${name}${level}`,
  });
}

/**
 * Apart from the level, these are the gains of one more level, not totals: for a mint 600 an hour
 * and 14400 of stock.
 */
export function nextLevelRecord(point: Point): MypUpDescBean {
  const { output } = pointKind(point);
  return MypUpDescBean.create({
    level: point.level + 1,
    food: output,
    stock: STORED_HOURS * output,
    pop: HOURLY_LEAVERS_PER_LEVEL,
  });
}

export function pointRecord(lord: Lord, point: Point): MypBean {
  const { name, opensAt } = pointKind(point);
  const hero = stewardOf(lord, point);
  // One condition serves both kinds of battle; `hasSlot` decides which of the two flags it sets,
  // so they are never both 1.
  const allowed = mayImprove(lord, point);
  const condition = `君主达到${battleLevel(point)}级，并击败盘踞此地的豪强`;
  return MypBean.create({
    type: point.type,
    name,
    level: point.level,
    lock: Number(point.open),
    unLockPlyerLv: opensAt,
    resCur: Math.floor(point.stock),
    resMax: STORED_HOURS * plainOutput(point),
    speedCur: hourlyOutput(lord, point),
    speedMax: TOP_FACTOR * plainOutput(point),
    popCur: Math.ceil(point.people),
    popMax: peopleLimit(point),
    lockHero: Number(point.hasSlot),
    lockHeroId: hero?.id ?? 0,
    heroPer: (hero?.quality ?? 0) * PERCENT_PER_QUALITY,
    isUnLockHero: Number(allowed && !point.hasSlot),
    isUnLockUp: Number(allowed && point.hasSlot),
    unLockHeroDesc: `解锁栏位：${condition}`,
    unLockUpDesc: point.level < TOP_LEVEL ? `升级条件：${condition}` : '已升至最高等级',
  });
}
