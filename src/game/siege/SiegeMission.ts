import { TechManager } from '@/game/tech/TechManager';
import type { CityMapInfoBean, HeroBean, MapMarchBean } from '@/protocol';
import type { Cell } from '@/rules/world/MapConst';
import { type MarchPace, marchSeconds } from '@/rules/world/marchSeconds';

const PACE: MarchPace = { step: 1, base: 0 };

/** An order given on a siege map, which only lacks the march that is to carry it out. */
export abstract class SiegeMission {
  /** `accepted` runs once the server has agreed. */
  constructor(protected readonly accepted?: () => void) {}

  abstract submit(march: MapMarchBean): void;

  /** How long these heroes would march from the fief in view; 0 for an order that leads to no cell. */
  getMarchSecondsNew(_heroes: readonly HeroBean[]): number {
    return 0;
  }

  getMarchSeconds(from: Cell, to: Cell, heroes: readonly HeroBean[]): number {
    const techValue = (type: number) => TechManager.instance.getFuncValue(type);
    return marchSeconds({ from, to, troopIds: heroes.map(({ troopId }) => troopId), techValue }, PACE);
  }
}

/** An order that awaits the player's confirmation. */
export interface SiegeOrder<Mission extends SiegeMission = SiegeMission> {
  mission: Mission;
  march: MapMarchBean;
  filed: CityMapInfoBean;
  /** The length of the way, in cells. */
  road: number;
}
