/*
 * Looks up equipment in EquipManager's list by part and by wearer, afresh on every call.
 */
import { EquipManager } from '@/game/equipment/EquipManager';
import type { HeroBean, PlayerEquipBean } from '@/protocol';

/** The names of the parts 1 to 5. */
export const PART_NAMES = ['武器', '盔甲', '头盔', '护腿', '戒指'];

export const typeOf = ({ equipId }: PlayerEquipBean) => EquipManager.instance.getType(equipId);

/** Whether worn or not. */
export function piecesOfPart(part: number): PlayerEquipBean[] {
  // A piece without a known type matches no part.
  return EquipManager.instance.getAllEquips().filter((piece) => typeOf(piece)?.part === part);
}

/**
 * Undefined if he wears nothing there; of several matches the last counts.
 */
export function wornOn(hero: HeroBean, part: number): PlayerEquipBean | undefined {
  return piecesOfPart(part).findLast(({ heroId }) => heroId === hero.id);
}
