/*
 * Selects heroes from the fief in FieldData for the roster and for the places that use up or bind
 * other heroes. Every call filters the current list again, and both candidate lists start from the
 * same idea of a spare hero.
 */
import { FormationManager } from '@/game/formations/FormationManager';
import { isIdle } from '@/game/heroes/availability';
import { isOnRoster } from '@/game/heroes/HeroInfo';
import { FieldData } from '@/game/state/FieldData';
import type { CommHeroRuleBean, HeroBean } from '@/protocol';

export const isPlaced = ({ id }: HeroBean) => FormationManager.instance.getHasById(id);

/** The heroes of the fief in view who stand on their own: those in a formation first, each group by growth. */
export function roster(): HeroBean[] {
  // filter returns a new array, so sorting in place leaves the shared list as it was.
  return FieldData.instance.heros
    .filter(isOnRoster)
    .sort((a, b) => Number(isPlaced(b)) - Number(isPlaced(a)) || b.growth - a.growth);
}

/**
 * A spare hero is idle, serves under nobody and stands in no formation.
 */
function sparesBeside({ id }: HeroBean): HeroBean[] {
  return FieldData.instance.heros.filter(
    (other) => other.id !== id && isIdle(other) && other.parentsId === 0 && !isPlaced(other),
  );
}

export function sacrificesFor(hero: HeroBean, quality: number, minGrowth: number): HeroBean[] {
  return sparesBeside(hero).filter((other) => other.quality === quality && other.growth >= minGrowth);
}

export function deputyCandidates(hero: HeroBean, rule: CommHeroRuleBean): HeroBean[] {
  return sparesBeside(hero).filter((other) => other.quality >= rule.quality && other.jobTroop === hero.jobTroop);
}
