/** Rules indexed by type and level. Of two rules for the same pair the later one holds. */
export class LevelIndex<Rule extends { type: number; level: number }> {
  private readonly byType = new Map<number, Map<number, Rule>>();

  constructor(rules: readonly Rule[] = []) {
    for (const rule of rules) {
      const levels = this.byType.get(rule.type) ?? new Map<number, Rule>();
      this.byType.set(rule.type, levels.set(rule.level, rule));
    }
  }

  get(type: number, level: number): Rule | undefined {
    return this.levelsOf(type)?.get(level);
  }

  levelsOf(type: number): ReadonlyMap<number, Rule> | undefined {
    return this.byType.get(type);
  }
}
