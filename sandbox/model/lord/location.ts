import { CityConstants } from '@/protocol';
import { lordState } from '../../core';

/** Where a fief lies, and what it is called. */
export interface FiefLocation {
  fiefName: string;
  x: number;
  y: number;
  cityId: number;
  cityName: string;
  cityType: number;
  /** The bonus that the city gives its fiefs: an effect type of `CityConstants`, or 0. */
  effectType: number;
}

export const locationOf = lordState(
  'location',
  (): FiefLocation => ({
    fiefName: '桃源庄',
    x: 141,
    y: 141,
    cityId: 1,
    cityName: '洛阳',
    cityType: CityConstants.TYPE_CAPITAL,
    effectType: 0,
  }),
);
