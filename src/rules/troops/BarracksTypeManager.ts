/*
 * Indexes the troop rules by id and prepares the icon paths and wording that present each troop.
 * The lookups find nothing until `init` has filled both maps, and a later `init` replaces them.
 */
import type { TroopDataBean } from '@/protocol';
import { GameRuleManager } from '../tables/GameRuleManager';
import { BarracksInfo } from './BarracksInfo';
import type { TroopType } from './TroopType';

function troopType(id: number): TroopType {
  // Icon names carry at least two digits: 7 gives "07", 12 stays "12".
  const digits = String(id).padStart(2, '0');
  return {
    icon: `bingzhong_icon/bingzhong_icon_${digits}`,
    tinyIcon: `x_bingzhong/x_bingzhong_${digits}`,
    name: BarracksInfo.instance.getTroopName(id),
    desc: BarracksInfo.instance.getTroopDesc(id),
  };
}

export class BarracksTypeManager {
  static readonly instance = new BarracksTypeManager();

  private rules = new Map<number, TroopDataBean>();
  private types = new Map<number, TroopType>();

  init(): void {
    // A Map keeps insertion order, so this sort is what puts the lists by type in ascending id.
    const troops = GameRuleManager.instance.getTroop().toSorted((a, b) => a.id - b.id);
    this.rules = new Map(troops.map((troop) => [troop.id, troop]));
    // Ids below 1 are presented under 1, while `rules` keeps them as they are.
    this.types = new Map(troops.map(({ id }) => Math.max(id, 1)).map((id) => [id, troopType(id)]));
  }

  getTroopData(id: number): TroopDataBean | undefined {
    return this.rules.get(id);
  }

  getTroopType(id: number): TroopType | undefined {
    return this.types.get(id);
  }

  /** In ascending troop id. */
  getTroopOfType(type: number): TroopDataBean[] {
    return [...this.rules.values()].filter((troop) => troop.type === type);
  }

  getTroopId(type: number): number[] | undefined {
    const ids = this.getTroopOfType(type).map(({ id }) => id);
    // A type without troops gives undefined, not an empty list.
    return ids.length > 0 ? ids : undefined;
  }
}
