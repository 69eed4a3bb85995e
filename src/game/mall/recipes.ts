import { EquipManager } from '@/game/equipment/EquipManager';
import { itemNeeds, type Need } from '@/game/items/needs';
import { describeThing, type ItemDetailInfo } from '@/game/items/things';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { ItmeType, type MallItemBean, present } from '@/protocol';

export const MallType = { chest: 1, equipment: 2, treasure: 3 } as const;

export function productOf({ equipId, itemId = '' }: MallItemBean): ItemDetailInfo {
  return equipId ? describeThing(ItmeType.equip, equipId) : describeThing(ItmeType.item, itemId);
}

/** The items that a recipe uses up, then the equipment. */
export function materialsOf({ needItems, needEquips }: MallItemBean): Need[] {
  const pieces = present(needEquips).map(({ id = '', value }) => ({ type: ItmeType.equip, id, count: value }));
  return [...itemNeeds(needItems), ...pieces];
}

/** Whether the player has too few plain pieces, so that strengthened ones would be used up. */
export function takesStrengthened({ needEquips }: MallItemBean): boolean {
  const plainPieces = (id = '') => EquipManager.instance.getPlayerEquipsById(id).filter(({ level }) => level === 0);
  return present(needEquips).some(({ id, value }) => plainPieces(id).length < value);
}

export function priceIn(recipe: MallItemBean, currency: 'copper' | 'gold'): Need {
  return { type: ItmeType.resource, id: ResourceKeys[currency], count: recipe[currency] };
}

/** All that one exchange takes: the materials, then copper and gold. */
export function costsOf(recipe: MallItemBean): Need[] {
  const costs = [...materialsOf(recipe), priceIn(recipe, 'copper'), priceIn(recipe, 'gold')];
  return costs.filter(({ count }) => count > 0);
}
