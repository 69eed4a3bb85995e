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

/** Whether a strengthened piece might be used up: which ones are taken is the server's affair. */
export const mayTakeStrengthened = ({ needEquips }: MallItemBean) =>
  present(needEquips).some(({ id }) => EquipManager.instance.getPlayerEquipsById(id).some(({ level }) => level > 0));

export function priceIn(recipe: MallItemBean, currency: 'copper' | 'gold'): Need {
  return { type: ItmeType.resource, id: ResourceKeys[currency], count: recipe[currency] };
}

/** All that one exchange takes: the materials, then copper and gold. */
export function costsOf(recipe: MallItemBean): Need[] {
  const costs = [...materialsOf(recipe), priceIn(recipe, 'copper'), priceIn(recipe, 'gold')];
  return costs.filter(({ count }) => count > 0);
}
