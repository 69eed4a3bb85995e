import { integerList } from '@/rules/tables/cells';
import { type Lord, refuse } from '../../core';
import { idleHeroOf } from '../heroes/heroes';
import { type Army, armyOf } from './armies';

/** The army that the hero picker sent, provided that all its heroes are idle and lead troops. */
export function sortieOf(lord: Lord, heroIds: string): Army {
  const ids = integerList(heroIds);
  if (ids.length === 0) refuse('请选择出征的武将');
  for (const id of ids) if (idleHeroOf(lord, id).currTroop <= 0) refuse('武将未配兵');
  return armyOf(lord, ids);
}
