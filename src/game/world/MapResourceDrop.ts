import { onSnapshot } from '@/game/snapshot';
import { type CityDrop, present, type ResourceDrop } from '@/protocol';

/** What an attack on each kind of field or city yields, and the level that a field calls for. */
export class MapResourceDrop {
  static readonly instance = new MapResourceDrop();

  private fieldDrops: readonly ResourceDrop[] = [];
  private cityDrops: readonly CityDrop[] = [];

  init() {
    onSnapshot(this, ({ resourceDrops, cityDrops }) => {
      this.fieldDrops = present(resourceDrops);
      this.cityDrops = present(cityDrops);
    });
  }

  getFieldDrop(type: number): ResourceDrop | undefined {
    return this.fieldDrops.find((drop) => drop.type === type);
  }

  getCityDrop(type: number): CityDrop | undefined {
    return this.cityDrops.find((drop) => drop.type === type);
  }
}
