import { CityConstants } from '@/protocol';

const EFFECT_BASES: Readonly<Record<number, number>> = {
  [CityConstants.TYPE_CAPITAL]: 3,
  [CityConstants.TYPE_BIG_CITY]: 5,
  [CityConstants.TYPE_SMALL_CITY]: 30,
  [CityConstants.TYPE_JUN_CITY]: 30,
  [CityConstants.TYPE_WEI_CITY]: 30,
  [CityConstants.TYPE_XIAO_CITY]: 30,
};

/** The fewer cities a nation holds, the more each of them gives. */
const NATION_FACTORS = [
  { maxCities: 50, percent: 200 },
  { maxCities: 100, percent: 180 },
  { maxCities: 300, percent: 120 },
  { maxCities: 500, percent: 80 },
];
const LARGEST_NATION_PERCENT = 50;

/** The bonus in percent, with its fraction, of a city of this type in a nation of so many cities. */
export function cityBonus(cityType: number, cities: number): number {
  const percent = NATION_FACTORS.find(({ maxCities }) => cities <= maxCities)?.percent ?? LARGEST_NATION_PERCENT;
  return ((EFFECT_BASES[cityType] ?? 0) * percent) / 100;
}
