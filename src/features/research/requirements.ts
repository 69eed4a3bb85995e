/*
 * Works out what the next level of a technology needs, as a flat list that a view can draw and
 * test in one way. Levels and amounts are both reduced to a needed and a held number, so isMet
 * needs no knowledge of the kind. The held numbers are read from the managers at the time of the
 * call; a list that is kept doesn't follow later changes.
 */
import { type ResourceKey, ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { TechManager } from '@/game/tech/TechManager';
import { BuildingConstants, type TechBean } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { TechInfo } from '@/rules/tech/TechInfo';

/** One thing that the next level of a technology needs: a level or an amount, and what the player has of it. */
export type Requirement = { readonly name: string; readonly needed: number; readonly held: number } & (
  | { readonly kind: 'academy' }
  | { readonly kind: 'tech'; readonly type: number }
  | { readonly kind: 'resource'; readonly key: ResourceKey }
);

/**
 * Having exactly enough counts: 50 of 50 copper is met, 49 is not.
 */
export const isMet = ({ needed, held }: Requirement) => held >= needed;

function prerequisites(prepose = ''): Requirement[] {
  // Pairs are separated by # and a part without a comma is dropped: '2,3#junk#2,4' leaves two
  // pairs.
  const pairs = prepose.split('#').filter((part) => part.includes(','));
  return pairs.map((pair) => {
    // '2,3' becomes type 2 at level 3.
    const [type = 0, needed = 0] = pair.split(',').map(Number);
    // A technology of which the player has no record is unmet at any level.
    const held = TechManager.instance.getTech(type)?.bean.level ?? -1;
    return { kind: 'tech', type, name: TechInfo.instance.getName(type), needed, held };
  });
}

/**
 * Pairs a price with the player's stock of that resource.
 */
function resource(key: ResourceKey, needed: number): Requirement {
  const held = Resources.instance.getResourcesBeanOFid(key);
  return { kind: 'resource', key, name: ResourcesInfo.getResourceName(key), needed, held };
}

export function requirementsOf({ type, level, prepose }: TechBean): Requirement[] {
  // At the last level there is no further rule, so points and copper drop out of the list while
  // the academy line remains.
  const next = TechManager.instance.getRule(type, level + 1);
  const name = BuildingInfo.instance.getName(BuildingConstants.ACADEMY_BUILDING_TYPE);
  // The order here is the order of the rows on screen.
  return [
    { kind: 'academy', name, needed: level + 1, held: TechManager.instance.getTechLevel() },
    ...prerequisites(prepose),
    ...(next ? [resource(ResourceKeys.tech, next.needpoint), resource(ResourceKeys.copper, next.copper)] : []),
  ];
}
