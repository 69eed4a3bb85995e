import { ResourceConstants } from '@/protocol';

/** The resources by the names that costs and rewards are written with. */
export const ResourceKeys = {
  copper: ResourceConstants.TYPE_COPPER,
  food: ResourceConstants.TYPE_FOOD,
  silver: ResourceConstants.TYPE_SILVER,
  gold: ResourceConstants.TYPE_GOLD,
  legionMoney: ResourceConstants.TYPE_LEGIONMOENY,
  tech: ResourceConstants.TYPE_TECH,
  people: ResourceConstants.TYPE_PEOPLE,
  exp: ResourceConstants.TYPE_EXP,
  // These two cross over: what records call `prestige` is merit, and what they call `honor` has the key "prestige".
  merit: ResourceConstants.TYPE_CONTRIBUTION,
  honor: ResourceConstants.TYPE_HONOR,
} as const;

export type ResourceName = keyof typeof ResourceKeys;
export type ResourceKey = (typeof ResourceKeys)[ResourceName];

/** Amounts of several resources, in the order in which they are written: `{ copper: 200, food: 150 }`. */
export type ResourceAmounts = Partial<Record<ResourceName, number>>;

/** The key that an id stands for. Reward lines carry the numeric keys as text. */
export function toResourceKey(id: string | number | undefined): ResourceKey | undefined {
  return Object.values(ResourceKeys).find((key) => String(key) === String(id));
}

export function listAmounts(amounts: ResourceAmounts): { key: ResourceKey; amount: number }[] {
  const names = Object.keys(amounts) as ResourceName[];
  return names.map((name) => ({ key: ResourceKeys[name], amount: amounts[name] ?? 0 }));
}
