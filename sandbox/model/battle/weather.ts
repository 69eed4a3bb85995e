import { HOUR_MS } from '@/rules/time';
import { random } from '../../../content/pipeline/random';

const SPELL_MS = 2 * HOUR_MS;
const [RAIN, SUN, FOG, SNOW] = [1, 2, 4, 6];
const CLIMATE = [SUN, SUN, SUN, RAIN, RAIN, FOG, SNOW];

/** The weather of a moment, the same in every realm, and when it may change. */
export function weatherAt(time: number): { type: number; nextTime: number } {
  const spell = Math.floor(time / SPELL_MS);
  return { type: random(spell).pick(CLIMATE), nextTime: (spell + 1) * SPELL_MS };
}
