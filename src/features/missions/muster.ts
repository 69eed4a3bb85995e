import type { Defences } from '@/game/missions/Mission';
import { sumBy } from '@/rules/numbers';

/** The arms that the preview counts. The troops of bandits and garrisons belong to none of them. */
const ARMS = [
  { name: '步兵', icon: 'shield', troopIds: [1, 3] },
  { name: '骑兵', icon: 'horse', troopIds: [2, 4] },
  { name: '弓兵', icon: 'bow', troopIds: [5, 7] },
  { name: '战车', icon: 'catapult', troopIds: [6, 8] },
];

export const troopsOf = (hero: Defences[number]) => ('troopCount' in hero ? hero.troopCount : hero.currTroop);

const total = (heroes: Defences) => sumBy(heroes, troopsOf);

/** The defenders in numbers. */
export function muster(defences: Defences) {
  return [
    { name: '武将', icon: 'helmet', count: defences.length },
    { name: '总兵力', icon: 'spears', count: total(defences) },
    ...ARMS.map(({ name, icon, troopIds }) => ({
      name,
      icon,
      count: total(defences.filter(({ troopId }) => troopIds.includes(troopId))),
    })),
  ];
}
