import { isIdle } from '@/game/heroes/availability';
import type { HeroBean } from '@/protocol';

/** The most heroes that one mission takes. */
export const MAX_HEROES = 5;

/** A new choice of hero ids, a notice for the player (a key of "ui-battle"), or both. */
export interface ChoiceChange {
  ids?: readonly number[];
  notice?: string;
}

/** Those of the last choice who can go again. */
export function restoreChoice(storedIds: readonly number[], heroes: readonly HeroBean[]): number[] {
  const canGo = (id: number) => heroes.some((hero) => hero.id === id && isIdle(hero));
  return [...new Set(storedIds)].filter(canGo).slice(0, MAX_HEROES);
}

export function toggleHero(ids: readonly number[], hero: HeroBean): ChoiceChange {
  if (ids.includes(hero.id)) return { ids: ids.filter((id) => id !== hero.id) };
  if (!isIdle(hero)) return { notice: '武将出征中' };
  return ids.length < MAX_HEROES ? { ids: [...ids, hero.id] } : { notice: '将领最大上阵数量' };
}

/** `heroes` are those of the fief in view; the members of a formation may all be in another. */
export function chooseFormation(memberIds: readonly number[], heroes: readonly HeroBean[]): ChoiceChange {
  if (memberIds.length === 0) return { notice: '编队没有武将' };
  const members = heroes.filter(({ id }) => memberIds.includes(id));
  const ids = members.filter(isIdle).map(({ id }) => id);
  if (ids.length === 0) return { notice: '编队全部武将出征中' };
  return ids.length < members.length ? { ids, notice: '编队有武将出征中' } : { ids };
}

/** Why these heroes cannot set out, as a key of "ui-battle". */
export function obstacleTo(heroes: readonly HeroBean[]): string | undefined {
  if (heroes.length === 0) return '未配置将领';
  return heroes.some(({ currTroop }) => currTroop <= 0) ? 'battle_fighter_list.将领未配兵' : undefined;
}
