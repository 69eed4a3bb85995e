import type { HeroSkillBean } from '@/protocol';
import { HeroConstants } from '@/protocol/constants';
import type { Random } from '../pipeline/random';
import { upTo } from './rows';

const WEATHER_NAMES = ['全天气', '雨天', '晴天', '阴天', '大雾', '风天', '大雪'];

const ANY_WEATHER = 0;
/** A hero has one trait for each of these, in the order of the hero screens. */
const TRAIT_WEATHERS = [ANY_WEATHER, 2, 1, 4, 6];

const TROOP_TYPES = upTo(4);
const ANY_TERRAIN = 0;
const TERRAINS = [ANY_TERRAIN, 1, 2];

/** When a trait acts. */
const TRAIT_CONDITIONS = TRAIT_WEATHERS.flatMap((weather) =>
  TERRAINS.flatMap((field) => TROOP_TYPES.map((troop) => ({ weather, field, troop }))),
).map((condition, index) => ({ id: index + 1, ...condition }));

const effect = <Stat extends string>(id: number, name: string, stat: Stat, what: string, percentPerLevel: number) => ({
  id,
  name,
  stat,
  desc: `${what}\${num}%`,
  levels: upTo(HeroConstants.MAX_HERO_SKILL_LV).map((level) => level * percentPerLevel),
});

export const TRAIT_EFFECTS = [
  effect(1, '猛攻', 'attack', '部队攻击增加', 2),
  effect(2, '坚守', 'defend', '部队防御增加', 2),
  effect(3, '坚韧', 'hp', '部队生命增加', 2),
  effect(4, '疾行', 'moveSpeed', '部队移动速度增加', 3),
  effect(5, '连击', 'attackSpeed', '部队攻击速度增加', 1),
  effect(6, '会心', 'critRate', '部队暴击几率增加', 1),
];

/** The five traits of a hero of that profession; the better the hero, the higher their levels. */
export function drawTraits(chance: Random, jobTroop: number, quality: number) {
  return TRAIT_CONDITIONS.filter(({ troop, field }) => troop === jobTroop && field === ANY_TERRAIN).map(({ id }) => ({
    condId: id,
    effectId: chance.pick(TRAIT_EFFECTS).id,
    level: chance.int(Math.max(quality - 2, 1), quality),
  }));
}

/** What a trait adds to its figure in this weather: 0 when it waits for another. */
export function traitPercent({ condId, effectId, level }: HeroSkillBean, weather: number): number {
  const awaited = TRAIT_CONDITIONS.find(({ id }) => id === condId)?.weather;
  if (awaited !== ANY_WEATHER && awaited !== weather) return 0;
  return TRAIT_EFFECTS.find(({ id }) => id === effectId)?.levels[level - 1] ?? 0;
}

/** The text table "skilleffect". */
export function conditionTable(): string {
  const conditions = TRAIT_CONDITIONS.flatMap(({ id, ...facts }) =>
    Object.entries(facts).map(([key, value]) => `skill.id.${id}.${key}=${value}\n`),
  );
  return [...WEATHER_NAMES.map((name, weather) => `skill.weather.${weather}=${name}\n`), ...conditions].join('');
}
