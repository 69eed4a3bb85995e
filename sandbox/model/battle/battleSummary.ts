import { sum } from '@/rules/numbers';
import type { Lord } from '../../core';
import { heroesOf } from '../heroes/heroes';
import type { Telling } from './battleReport';
import type { Skirmish } from './Skirmish';

/** The text of a battle mail: an entry for each of the viewer's heroes, then the two sides and the result. */
export function writeSummary(
  skirmish: Skirmish,
  viewer: Lord,
  enemy: string,
  telling: Pick<Telling, 'viewerAttacks' | 'expOf'>,
): string {
  const { viewerAttacks, expOf } = telling;
  const side = (attacks: boolean) => skirmish.combatants.filter((one) => one.attacks === attacks);
  const entries = side(viewerAttacks).flatMap((one) => {
    const hero = heroesOf(viewer).find(({ id }) => id === one.unit.heroId);
    return hero ? [hero.name, expOf(one), hero.currExp, hero.needExp, hero.level, hero.iconId].join('-') : [];
  });
  const troops = [true, false].map((attacks) => sum(side(attacks).map(({ unit }) => unit.count)));
  const result = `${Number(skirmish.attackersWon)}@${enemy}`;
  return [...entries, [0, troops.join('/'), viewerAttacks, result].join('$')].join('#');
}
