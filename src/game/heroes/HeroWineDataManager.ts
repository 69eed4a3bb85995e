/*
 * Keeps the rank rules, the cap and the description from the latest snapshot, and finds a hero's
 * next rule among them.
 */
import { onSnapshot } from '@/game/snapshot';
import { type HeroBean, type HeroWineDataBean, present } from '@/protocol';

/** The server's rules for raising a hero's rank. */
export class HeroWineDataManager {
  static readonly instance = new HeroWineDataManager();

  private rules: HeroWineDataBean[] = [];
  private maxWineTimes = 0;
  private description = '';

  init() {
    // Each snapshot replaces all three values, and a missing description becomes empty text.
    onSnapshot(this, ({ heroWineDataBeans, maxWineTimes, wineDescript = '' }) => {
      this.rules = present(heroWineDataBeans);
      this.maxWineTimes = maxWineTimes;
      this.description = wineDescript;
    });
  }

  /** The cost of a hero's next rank; nothing at his highest. */
  getHeroWineData(hero: HeroBean): HeroWineDataBean | undefined {
    // A hero with a `wineCount` of 2 needs the rule of his own quality whose count is 3.
    return this.rules.find(({ quality, wineCount }) => quality === hero.quality && wineCount === hero.wineCount + 1);
  }

  getWineDatas(): readonly HeroWineDataBean[] {
    return this.rules;
  }

  getHeroMaxWineCount(): number {
    return this.maxWineTimes;
  }

  getWineDesc(): string {
    return this.description;
  }
}
