/*
 * Turns a list of defenders into labelled rows: the number of heroes, their troops in total, then
 * the troops of each arm in the order of `ARMS`. The total and the arm rows add up troops through
 * the same `troopsOf`, so they count a hero alike.
 */
import type { Defences } from '@/game/missions/Mission';
import { TroopConstants } from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';

const ARMS = [
  { name: '步兵', icon: 'shield', type: TroopConstants.TYPE_INFANTRY },
  { name: '骑兵', icon: 'horse', type: TroopConstants.TYPE_CAVALRY },
  { name: '弓兵', icon: 'bow', type: TroopConstants.TYPE_ARCHERS },
  { name: '战车', icon: 'catapult', type: TroopConstants.TYPE_MECHANICS },
];

/**
 * Entries come in two shapes; the presence of `troopCount` tells which field holds the size.
 */
export const troopsOf = (hero: Defences[number]) => ('troopCount' in hero ? hero.troopCount : hero.currTroop);

/**
 * A troop id without data gives undefined, which matches no arm: those troops count in the total
 * alone.
 */
const armOf = ({ troopId }: Defences[number]) => BarracksTypeManager.instance.getTroopData(troopId)?.type;
const total = (heroes: Defences) => sumBy(heroes, troopsOf);

/** The defenders in numbers. */
export function muster(defences: Defences) {
  return [
    { name: '武将', icon: 'helmet', count: defences.length },
    { name: '总兵力', icon: 'spears', count: total(defences) },
    ...ARMS.map(({ name, icon, type }) => ({
      name,
      icon,
      count: total(defences.filter((hero) => armOf(hero) === type)),
    })),
  ];
}
