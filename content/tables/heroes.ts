/*
 * Expands a compact table of figures into the famous heroes and lays them out as rows of hero
 * data. The heroes are numbered through the factions in a fixed order, and that number also picks
 * the portrait. Growth and traits are drawn from a random source seeded with the hero's name,
 * while the attributes are taken as written. ROLES links a hero's role to its troop, its
 * profession and its main attribute. The growth range and the ordinary portraits are exported for
 * heroes made elsewhere.
 */
import { TroopConstants } from '@/protocol/constants';
import type { HeroRow } from '@/rules/heroes/herodata';
import { random } from '../pipeline/random';
import { cells } from './rows';
import { drawTraits } from './traits';

export type Sex = 'male' | 'female';
export type Faction = 'wei' | 'shu' | 'wu' | 'other';

/** Each role's profession, the first troop of that arm, and the attribute (an `ATTRIBUTE_…`) that it leans on. */
export const ROLES = {
  infantry: { jobTroop: TroopConstants.TYPE_INFANTRY, troopId: 1, mainAttribute: 3 },
  archer: { jobTroop: TroopConstants.TYPE_ARCHERS, troopId: 5, mainAttribute: 1 },
  cavalry: { jobTroop: TroopConstants.TYPE_CAVALRY, troopId: 2, mainAttribute: 1 },
  strategist: { jobTroop: TroopConstants.TYPE_MECHANICS, troopId: 6, mainAttribute: 2 },
} as const;

/**
 * Derived from ROLES, so a role added there must also be given ordinary portraits for both sexes
 * before the code compiles.
 */
export type Role = keyof typeof ROLES;
export type Attributes = Record<'manage' | 'power' | 'intelli' | 'politics' | 'glamour', number>;

/**
 * `id` and `portrait` come from the position in FIGURES, `growth` and `traits` from the draw; the
 * other fields are copied from the figure.
 */
export interface FamousHero extends Attributes {
  id: number;
  name: string;
  sex: Sex;
  role: Role;
  faction: Faction;
  quality: number;
  portrait: number;
  growth: number;
  traits: ReturnType<typeof drawTraits>;
}

/** Name, role and quality; then command, force, intelligence, politics and charm. */
type Figure = [string, Role, number, number, number, number, number, number, Sex?];

/**
 * Row order within a faction decides the ids, so a figure added in the middle shifts the id and
 * portrait of each one after it, in later factions too. Appending to `other` leaves existing ids
 * alone. The numbers are read by position, and swapping two of them still passes the type check.
 */
const FIGURES: Record<Faction, Figure[]> = {
  shu: [
    ['刘备', 'infantry', 5, 82, 74, 78, 84, 100],
    ['关羽', 'cavalry', 6, 96, 98, 77, 64, 94],
    ['张飞', 'infantry', 5, 86, 99, 42, 30, 52],
    ['赵云', 'cavalry', 6, 92, 97, 78, 67, 90],
    ['诸葛亮', 'strategist', 6, 95, 36, 100, 98, 93],
    ['马超', 'cavalry', 5, 89, 97, 48, 32, 83],
    ['黄忠', 'archer', 5, 87, 94, 63, 54, 76],
    ['庞统', 'strategist', 5, 81, 33, 97, 86, 66],
    ['姜维', 'cavalry', 5, 91, 89, 90, 68, 81],
    ['魏延', 'infantry', 4, 85, 91, 68, 47, 42],
    ['法正', 'strategist', 4, 82, 45, 94, 79, 53],
    ['黄月英', 'strategist', 4, 62, 30, 92, 85, 74, 'female'],
    ['严颜', 'archer', 3, 79, 83, 68, 65, 78],
    ['关平', 'infantry', 3, 77, 82, 67, 59, 76],
    ['马岱', 'cavalry', 3, 76, 84, 56, 45, 70],
    ['廖化', 'infantry', 2, 72, 75, 62, 48, 65],
    ['周仓', 'infantry', 2, 63, 82, 41, 33, 58],
  ],
  wei: [
    ['曹操', 'cavalry', 6, 99, 73, 93, 96, 96],
    ['司马懿', 'strategist', 5, 97, 61, 97, 93, 84],
    ['郭嘉', 'strategist', 5, 68, 20, 98, 85, 80],
    ['张辽', 'cavalry', 5, 94, 92, 79, 58, 80],
    ['夏侯惇', 'cavalry', 5, 89, 91, 61, 72, 83],
    ['典韦', 'infantry', 5, 60, 97, 36, 28, 60],
    ['许褚', 'infantry', 4, 66, 96, 35, 22, 59],
    ['夏侯渊', 'archer', 4, 88, 90, 56, 60, 78],
    ['荀彧', 'strategist', 4, 58, 18, 95, 98, 91],
    ['徐晃', 'infantry', 4, 87, 90, 73, 50, 71],
    ['张郃', 'archer', 4, 89, 88, 71, 56, 70],
    ['甄宓', 'strategist', 3, 30, 15, 76, 68, 96, 'female'],
    ['曹仁', 'infantry', 3, 86, 83, 60, 48, 74],
    ['于禁', 'archer', 3, 82, 77, 71, 56, 55],
    ['乐进', 'infantry', 3, 78, 84, 52, 50, 66],
    ['李典', 'archer', 2, 75, 74, 76, 72, 66],
    ['曹洪', 'cavalry', 2, 75, 79, 45, 38, 56],
  ],
  wu: [
    ['周瑜', 'archer', 6, 97, 71, 97, 87, 94],
    ['孙权', 'archer', 5, 79, 68, 83, 90, 95],
    ['孙策', 'cavalry', 5, 93, 93, 72, 69, 93],
    ['陆逊', 'strategist', 5, 96, 67, 95, 88, 88],
    ['太史慈', 'archer', 5, 83, 94, 67, 57, 80],
    ['甘宁', 'archer', 4, 86, 94, 74, 24, 60],
    ['吕蒙', 'infantry', 4, 90, 81, 88, 77, 80],
    ['鲁肃', 'strategist', 4, 80, 54, 92, 92, 88],
    ['孙尚香', 'archer', 4, 72, 86, 66, 61, 87, 'female'],
    ['黄盖', 'infantry', 3, 79, 83, 67, 63, 80],
    ['周泰', 'infantry', 3, 74, 89, 47, 37, 61],
    ['大乔', 'strategist', 3, 28, 16, 73, 76, 95, 'female'],
    ['小乔', 'strategist', 3, 27, 18, 75, 70, 96, 'female'],
    ['程普', 'cavalry', 2, 79, 74, 73, 69, 78],
    ['韩当', 'archer', 2, 73, 80, 54, 49, 64],
  ],
  other: [
    ['吕布', 'cavalry', 6, 91, 100, 34, 20, 45],
    ['貂蝉', 'strategist', 5, 35, 32, 84, 68, 100, 'female'],
    ['贾诩', 'strategist', 5, 85, 44, 97, 85, 58],
    ['董卓', 'cavalry', 4, 79, 86, 68, 22, 36],
    ['袁绍', 'archer', 4, 82, 69, 71, 75, 90],
    ['张角', 'strategist', 4, 87, 28, 87, 80, 97],
    ['颜良', 'cavalry', 4, 81, 93, 42, 32, 54],
    ['文丑', 'cavalry', 4, 80, 93, 30, 26, 42],
    ['华雄', 'infantry', 3, 80, 90, 55, 39, 56],
    ['公孙瓒', 'cavalry', 3, 83, 82, 68, 45, 75],
    ['孟获', 'infantry', 3, 76, 87, 43, 46, 79],
    ['祝融', 'archer', 3, 74, 86, 34, 26, 75, 'female'],
    ['蔡文姬', 'strategist', 2, 20, 12, 79, 80, 88, 'female'],
    ['纪灵', 'infantry', 2, 74, 81, 50, 45, 56],
    ['管亥', 'infantry', 2, 68, 79, 24, 15, 34],
  ],
};

/**
 * This order, not that of the keys in FIGURES, sets both the hero ids and the `-nation` numbers,
 * which run from 1 for shu to 4 for other. With 17 figures in shu, the first hero of wei has id
 * 18.
 */
const FACTIONS: readonly Faction[] = ['shu', 'wei', 'wu', 'other'];
/**
 * Added to an id that starts at 1, so the 64 famous heroes use 301 to 364, just above the ordinary
 * portraits, which end at 299.
 */
const PORTRAITS_FROM = 300;

/** The lowest and the highest growth of a quality. */
export const growthRange = (quality: number): [number, number] => [40 + 10 * quality, 49 + 10 * quality];

export const FAMOUS_HEROES: readonly FamousHero[] = FACTIONS.flatMap((faction) =>
  FIGURES[faction].map((figure) => ({ faction, figure })),
).map(({ faction, figure }, index) => {
  // Sex comes last in the tuple because it is optional; only the female figures state it.
  const [name, role, quality, manage, power, intelli, politics, glamour, sex = 'male'] = figure;
  // Seeding with the name rather than the id keeps a hero's draw independent of its place in the
  // table. Renaming a hero changes the seed.
  const chance = random(name);
  const id = index + 1;
  // Fields are evaluated from top to bottom, so growth takes its number from `chance` before
  // `drawTraits` does. Swapping the two would change what both receive. A hero of quality 5 draws
  // growth with the bounds 90 and 99.
  return {
    ...{ id, name, sex, role, faction, quality, portrait: PORTRAITS_FROM + id },
    ...{ manage, power, intelli, politics, glamour, growth: chance.int(...growthRange(quality)) },
    traits: drawTraits(chance, ROLES[role].jobTroop, quality),
  };
});

/**
 * Includes both ends, hence the + 1: `span(101, 117)` holds 17 numbers.
 */
const span = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** The faces that ordinary heroes share. */
export const ORDINARY_PORTRAITS: Record<Sex, Record<Role, readonly number[]>> = {
  male: { infantry: span(101, 117), archer: span(118, 134), cavalry: span(135, 151), strategist: span(152, 168) },
  female: { infantry: span(281, 284), archer: span(285, 289), cavalry: span(290, 294), strategist: span(295, 299) },
};

/**
 * Joins each hero with its role's troop and main attribute, which the hero itself does not store.
 * The fifth figure of shu, a strategist of quality 6, gets id 5, icon 305, troop 6, nation 1 and
 * escape 60. Traits are packed into one string, with colons inside a trait and commas between
 * them.
 */
export function heroRows(): HeroRow[] {
  return FAMOUS_HEROES.map((hero) => {
    const { troopId, mainAttribute } = ROLES[hero.role];
    return {
      ...cells({
        '-id': hero.id,
        '-name': hero.name,
        '-troopType': troopId,
        '-quality': hero.quality,
        '-icon': hero.portrait,
        '-nation': FACTIONS.indexOf(hero.faction) + 1,
        '-manager': hero.manage,
        '-power': hero.power,
        '-intelli': hero.intelli,
        '-escape': 10 * hero.quality,
        '-growth': hero.growth,
        '-loyalty': 100,
        '-skill': 0,
        '-glamour': hero.glamour,
        '-politics': hero.politics,
        '-skills': hero.traits.map(({ condId, effectId, level }) => `${condId}:${effectId}:${level}`).join(','),
      }),
      npc: cells({ '-id': hero.id, '-mainTroop': troopId, '-mainAttribute': mainAttribute }),
    };
  });
}
