/*
 * Finds an equipment type by its id in a map that init fills from the game tables; until then
 * every lookup gives undefined.
 */
import type { EquipType } from '../tables/EquipType';
import { GameRuleManager } from '../tables/GameRuleManager';

export class EquipTypeManager {
  static readonly instance = new EquipTypeManager();

  private types = new Map<string | undefined, EquipType>();

  init(): void {
    this.types = new Map(GameRuleManager.instance.getEquip().map((type) => [type.equipId, type]));
  }

  getType(equipId: string | undefined): EquipType | undefined {
    return this.types.get(equipId);
  }
}
