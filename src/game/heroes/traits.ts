import { FieldManager } from '@/game/fief/FieldManager';
import { type HeroBean, HeroConstants, type HeroSkillBean, present } from '@/protocol';
import { clamp } from '@/rules/numbers';
import { Markup, texts } from '@/rules/text';

const conditions = texts('skilleffect');
const numerals = texts('num');
const t = texts('ui-hero');

/** The five places of a hero's traits, by the weather in which they act. */
export const TRAIT_PLACES = [
  { weather: 0, label: '全天气', icon: 'yin-yang' },
  { weather: 2, label: '晴天', icon: 'sun' },
  { weather: 1, label: '雨天', icon: 'rain' },
  { weather: 4, label: '雾天', icon: 'fog' },
  { weather: 6, label: '雪天', icon: 'snow' },
] as const;

/** One entry for each of `TRAIT_PLACES`. */
export type PlacedTraits = readonly (HeroSkillBean | undefined)[];

const weatherOf = ({ condId }: HeroSkillBean) => Number(conditions.maybe(`skill.id.${condId}.weather`));

export const weatherName = (trait: HeroSkillBean) => conditions.maybe(`skill.weather.${weatherOf(trait)}`) ?? '';

export const weatherGlyph = (trait: HeroSkillBean) =>
  (TRAIT_PLACES.find(({ weather }) => weather === weatherOf(trait)) ?? TRAIT_PLACES[0]).icon;

/** Of two traits of one weather the first is shown, so that no trait stands beside another weather's label. */
export function placeTraits(skills: HeroBean['skills']): PlacedTraits {
  return TRAIT_PLACES.map(({ weather }) => present(skills).find((trait) => weatherOf(trait) === weather));
}

export function hasTrait(skills: HeroBean['skills'], { condId, effectId }: HeroSkillBean): boolean {
  return present(skills).some((trait) => trait.condId === condId && trait.effectId === effectId);
}

/** The effect's name and the level as a numeral: "猛攻.三". */
export function traitTitle({ effectId, level }: HeroSkillBean): string {
  const shownLevel = clamp(level, 0, HeroConstants.MAX_HERO_SKILL_LV);
  return `${FieldManager.instance.getSkillName(effectId) ?? ''}.${numerals(`1.${shownLevel}`)}`;
}

/** What a trait does, in the words of one of the "hero_skill_des_" texts. */
export function traitText(wording: number | 'now' | 'next', trait: HeroSkillBean): Markup {
  const level = wording === 'next' ? trait.level + 1 : trait.level;
  const { des = '', num = 0 } = FieldManager.instance.get_Result_Of_Level(trait.effectId, level) ?? {};
  // Our wording ends with the value, so a description that does so too must not give it twice.
  const effect = des.replace(/\$\{num\}%?$/, '').replace(/\$\{num\}/g, String(num));
  const { source } = t.rich(`hero_skill_des_${wording}`, { weather: weatherName(trait), des: effect, num });
  return Markup.fromSource(source.includes('提高') ? source.replace('%', '') : source);
}
