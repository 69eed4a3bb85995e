import type { TechDataBean } from '@/protocol';
import { GameRuleManager } from '../tables/GameRuleManager';
import { LevelIndex } from '../tables/LevelIndex';

/** A lord's value of each technology type: a percentage, or for army size a troop count; 0 when not researched. */
export type TechValues = (type: number) => number;

export class TechTypeManager {
  static readonly instance = new TechTypeManager();

  private rules = new LevelIndex<TechDataBean>();

  init(): void {
    this.rules = new LevelIndex(GameRuleManager.instance.getTech());
  }

  getRule(type: number, level: number): TechDataBean | undefined {
    return this.rules.get(type, level);
  }

  /** All rules of one type, by level. */
  getRuleType(type: number): ReadonlyMap<number, TechDataBean> | undefined {
    return this.rules.levelsOf(type);
  }

  /** 0 for a level without a rule, such as level 0. */
  getFuncValue(type: number, level: number): number {
    return this.getRule(type, level)?.funcValue ?? 0;
  }
}
