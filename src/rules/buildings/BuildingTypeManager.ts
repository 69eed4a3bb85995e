/*
 * Looks up the rule of a building type at a level and names the types that can be built. The index
 * starts out empty and init replaces it with one made from the game tables, so init has to run
 * after they load and before the first lookup.
 */
import { BuildingConstants, type BuildingDataBean } from '@/protocol';
import { GameRuleManager } from '../tables/GameRuleManager';
import { LevelIndex } from '../tables/LevelIndex';

const BUILDABLE_TYPES: readonly number[] = [
  BuildingConstants.HOUSES_BUILDING_TYPE,
  BuildingConstants.FARM_BUILDING_TYPE,
  BuildingConstants.ACADEMY_BUILDING_TYPE,
  BuildingConstants.INFANTRY_BUILDING_TYPE,
  BuildingConstants.ARCHER_BUILDING_TYPE,
  BuildingConstants.GOD_BUILDING_TYPE,
];

export class BuildingTypeManager {
  static readonly instance = new BuildingTypeManager();

  private rules = new LevelIndex<BuildingDataBean>();

  init(): void {
    this.rules = new LevelIndex(GameRuleManager.instance.getBuilding());
  }

  getRule(type: number, level: number): BuildingDataBean | undefined {
    return this.rules.get(type, level);
  }

  /** The types that an empty plot offers, in the order shown. */
  getBuildTypes(): readonly number[] {
    return BUILDABLE_TYPES;
  }
}
