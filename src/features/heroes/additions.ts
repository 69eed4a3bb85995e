/*
 * Adds up what a hero gains beyond his own values: equipment for three attributes, an equal gain
 * per hone for all, and the deputies' share.
 */
import { HeroUpgradeDataManager } from '@/game/heroes/HeroUpgradeDataManager';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import type { HeroBean } from '@/protocol';
import { type Attributes, attributesFrom } from '@/rules/heroes/attributes';
import { deputyBonus } from '@/rules/heroes/deputies';
import type { DeputySlot } from './commission';

/** How much of each attribute a hero owes to his equipment, his hones and his deputies. */
export function additionsOf(hero: HeroBean, slots: readonly DeputySlot[]): Attributes {
  // Four hones at a boost of 3 give 12 to every attribute; a missing boost counts as 0.
  const honed = hero.segmentCount * (HeroUpgradeDataManager.instance.getUpgradeBoostAtt() ?? 0);
  const aided = deputyBonus(...slots.flatMap(({ deputy, rule }) => (deputy ? [{ deputy, rule }] : [])));
  // An attribute not named here, such as glamour, takes 0 from equipment.
  const worn: Partial<Attributes> = {
    power: HeroUtil.getPowerEquip(hero),
    manage: HeroUtil.getManageEquip(hero),
    intelli: HeroUtil.getIntelliEquip(hero),
  };
  return attributesFrom((attribute) => (worn[attribute] ?? 0) + honed + aided[attribute]);
}
