/*
 * Picks the single gain that stands for a whole chest: the first item, else the first piece of
 * equipment, else the hero, else one resource. An empty chest gives undefined, which the caller
 * must handle.
 */
import { describeThing, type ItemDetailInfo } from '@/game/items/things';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { describeLine } from '@/game/rewards/describeLine';
import { ItmeType, type OpenChestResponse, present } from '@/protocol';

/** The one gain of a chest that there is room to show. A hero has no count. */
export function shownGain(chest: OpenChestResponse): { info: ItemDetailInfo; count?: number } | undefined {
  const line = present(chest.items)[0] ?? present(chest.equips)[0];
  if (line) return describeLine(line);
  if (chest.hero) return { info: describeLine(chest.hero).info };

  // The order is the priority, not the amount: 5 copper and 7 silver give silver, and so would 500
  // copper.
  const resource = [
    { key: ResourceKeys.merit, name: '战功', count: chest.prestige },
    { key: ResourceKeys.silver, name: '银币', count: chest.silver },
    { key: ResourceKeys.gold, name: '黄金', count: chest.gold },
    { key: ResourceKeys.food, name: '粮食', count: chest.food },
    { key: ResourceKeys.copper, name: '铜钱', count: chest.copper },
  ].find(({ count }) => count > 0);
  if (!resource) return undefined;
  // The name given here replaces the one that describeThing brings.
  return { info: { ...describeThing(ItmeType.resource, resource.key), name: resource.name }, count: resource.count };
}
