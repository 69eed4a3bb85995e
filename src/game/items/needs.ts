import { EquipManager } from '@/game/equipment/EquipManager';
import { ItmeType, type PlayerItem, present } from '@/protocol';
import { describeThing, type ItemDetailInfo, type ThingId } from './things';

/** So many of one thing, which an action uses up. */
export interface Need {
  readonly type: ItmeType;
  readonly id: ThingId;
  readonly count: number;
}

export function itemNeeds(items: readonly (PlayerItem | undefined)[] | undefined): Need[] {
  return present(items).map(({ itemId = '', count }) => ({ type: ItmeType.item, id: itemId, count }));
}

/** The needed thing, with how many the player can spend: what a hero wears does not count. */
export function describeNeed({ type, id }: Need): ItemDetailInfo {
  const info = describeThing(type, id);
  return type === ItmeType.equip ? { ...info, num: EquipManager.instance.getPlayerEquipCount(String(id)) } : info;
}

export const isMet = (need: Need) => describeNeed(need).num >= need.count;
