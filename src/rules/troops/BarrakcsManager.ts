import type { BuildingBean } from '@/protocol';
import { type Cells, integer } from '../tables/cells';
import { JsonLoad } from '../tables/JsonLoad';

interface BarracksRow extends Cells<'-type' | '-level'> {
  troop: Cells<'-type' | '-time'>[];
}

declare module '../tables/JsonLoad' {
  interface JsonTables {
    barracks: BarracksRow[];
  }
}

type Building = Pick<BuildingBean, 'type' | 'level' | 'position'>;

/** The fixed barracks slot is only the door to the list: it trains nothing. */
function onPlots(buildings: readonly Building[], buildingType: number): Building[] {
  return buildings.filter(({ type, position }) => type === buildingType && position > 0);
}

/** What troop buildings do for recruiting: they unlock troops by level and each shortens the time per troop. */
export class BarrakcsManager {
  static readonly instance = new BarrakcsManager();

  private barracks: readonly BarracksRow[] = [];

  init(): void {
    this.barracks = JsonLoad.instance.getData('barracks') ?? [];
  }

  /** 1 even without such a building. */
  getMaxLevel(buildings: readonly Building[], buildingType: number): number {
    return Math.max(1, ...onPlots(buildings, buildingType).map(({ level }) => level));
  }

  /** The seconds that all buildings of a type together take off recruiting one troop. */
  getReduction(buildings: readonly Building[], buildingType: number, troopId: number): number {
    return onPlots(buildings, buildingType).reduce(
      (seconds, { level }) => seconds + this.getruletroop(buildingType, level, troopId),
      0,
    );
  }

  /** The seconds that one building takes off recruiting one troop. */
  getruletroop(buildingType: number, level: number, troopId: number): number {
    const troop = this.getruletrooplv(buildingType, level)?.troop.find((entry) => entry['-type'] === String(troopId));
    return integer(troop?.['-time']);
  }

  getruletrooplv(buildingType: number, level: number): BarracksRow | undefined {
    return this.barracks.findLast((row) => row['-type'] === String(buildingType) && row['-level'] === String(level));
  }
}
