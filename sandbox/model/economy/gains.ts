import { BuffConstants as Buff, CityConstants as City, TechConstants as Tech } from '@/protocol';
import type { Lord } from '../../core';
import { techValue } from '../fief/techs';
import { buffPercent } from '../lord/buffs';
import { fiefBonus } from '../world/fiefBonus';

interface Sources {
  tech?: number;
  buffs: readonly number[];
  /** The effect of the fief's city. */
  city?: number;
}

const SOURCES = {
  copper: {
    tech: Tech.FINANCING_TECH_TYPE,
    buffs: [Buff.FIEF_INCREASE_COPPER_PRODUCE],
    city: City.EFFECT_TYPE_COPPER,
  },
  food: { tech: Tech.CROP_TECH_TYPE, buffs: [Buff.FIEF_INCREASE_FOOD_PRODUCE], city: City.EFFECT_TYPE_FOOD },
  loot: { tech: Tech.FIGHT_TECH_TYPE_HP, buffs: [Buff.PLAYER_INCREASE_BATTLE_GAIN] },
  /** What a fief loses, beside `loot`. Whatever a raid destroys is carried off too. */
  plunder: { buffs: [Buff.PLAYER_ROB_FIEF_RESORUCE, Buff.PLAYER_DESTROY_FIEF_BUILDING] },
  heroExp: { buffs: [Buff.PLAYER_INCREASE_BATTLE_EXP] },
  captives: { buffs: [Buff.PLAYER_CAPTIVE_RATE] },
} satisfies Record<string, Sources>;

/** What research, buffs and the fief's city make of a lord's gain. */
export function raised(lord: Lord, gain: keyof typeof SOURCES, amount: number): number {
  const { tech, buffs, city }: Sources = SOURCES[gain];
  const percents = [
    tech === undefined ? 0 : techValue(lord, tech),
    city === undefined ? 0 : fiefBonus(lord, city),
    ...buffs.map((type) => buffPercent(lord, type)),
  ];
  return percents.reduce((result, percent) => (result * (100 + percent)) / 100, amount);
}
