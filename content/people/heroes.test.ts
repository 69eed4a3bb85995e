/*
 * Checks the hand-written looks against the hero list, and the finished looks for neighbours too
 * alike to tell apart.
 */
import { describe, expect, it } from 'vitest';
import { FAMOUS_HEROES } from '../tables/heroes';
import { FAMOUS_LOOKS } from './famous';
import { HERO_LOOKS } from './heroes';

describe("the heroes' looks", () => {
  it('are hand-picked only for heroes who exist', () => {
    const names = FAMOUS_HEROES.map(({ name }) => name);
    expect(Object.keys(FAMOUS_LOOKS).filter((name) => !names.includes(name))).toEqual([]);
  });

  it('never give neighbours both the same headgear and the same colour', () => {
    const twins = [...HERO_LOOKS].filter(([id, { headgear, cloth }]) => {
      // A gap in the ids gives undefined, which matches nothing, so only consecutive ids are
      // compared.
      const next = HERO_LOOKS.get(id + 1);
      return next?.headgear === headgear && next.cloth === cloth;
    });
    expect(twins.map(([id]) => id)).toEqual([]);
  });
});
