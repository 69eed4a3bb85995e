import { onSnapshot } from '@/game/snapshot';
import {
  type HeroBean,
  type HeroRebirthDataBean,
  present,
  UpgradeExpendHeroBean,
  type UpgradeRuleBean,
} from '@/protocol';
import { clamp, sumBy } from '@/rules/numbers';

/** The screen draws a place for each hero to be given up, so their number must have a bound. */
const MOST_SACRIFICES = 100;

/** The server's rules for honing and for rebirth. */
export class HeroUpgradeDataManager {
  static readonly instance = new HeroUpgradeDataManager();

  private costs: UpgradeExpendHeroBean[] = [];
  private rules: UpgradeRuleBean[] = [];
  private rebirths: HeroRebirthDataBean[] = [];
  private description = '';
  private maxUpgradeTimes = 0;
  private storageNum = 0;

  init() {
    onSnapshot(this, (snapshot) => {
      this.costs = present(snapshot.upgradeExpendHeroBeans).map((cost) =>
        UpgradeExpendHeroBean.create({ ...cost, heroCount: clamp(cost.heroCount, 0, MOST_SACRIFICES) }),
      );
      this.rules = present(snapshot.upgradeRuleBeans);
      this.rebirths = present(snapshot.rebirthDatas);
      this.description = snapshot.upgradeSegmentDesc ?? '';
      this.maxUpgradeTimes = snapshot.maxUpgradeTimes;
      this.storageNum = snapshot.maxStorageNum;
    });
  }

  /** The rule of a hero's next hone. */
  getUpgradeRule({ segmentCount }: HeroBean): UpgradeRuleBean | undefined {
    return this.rules.find(({ count }) => count === segmentCount + 1);
  }

  /** The heroes that a hero's next hone uses up, by quality. */
  getUpgradeDatas({ segmentCount }: HeroBean): UpgradeExpendHeroBean[] {
    return this.costs.filter(({ count }) => count === segmentCount + 1);
  }

  getUpgradeAllDatas(): readonly UpgradeExpendHeroBean[] {
    return this.costs;
  }

  getUpgradeNeedHeroCount(hero: HeroBean): number {
    return sumBy(this.getUpgradeDatas(hero), ({ heroCount }) => heroCount);
  }

  /** What one hone adds to every attribute. */
  getUpgradeBoostAtt(): number | undefined {
    return this.rules[0]?.boostAtt;
  }

  /** The item that raises the chance of a hone. */
  getHeroUpgradeItemId(): string {
    return this.costs[0]?.itemId ?? '';
  }

  /** The item that keeps the hone count when an attempt fails. */
  getFailNotDownItemId(): string {
    return this.costs[0]?.failNotDownItemId ?? '';
  }

  getUpgradeDesc(): string {
    return this.description;
  }

  getMaxUpgradeNum(): number {
    return this.maxUpgradeTimes;
  }

  maxStorageNum(): number {
    return this.storageNum;
  }

  /** Counts one more place in storage. */
  setStorageNum() {
    this.storageNum += 1;
  }

  /** The cost of a hero's next rebirth. */
  getRebirthData(hero: HeroBean): HeroRebirthDataBean | undefined {
    return this.rebirthsOf(hero).find(({ rebirthCount }) => rebirthCount === hero.rebirthCount + 1);
  }

  /** How often a hero of this one's quality can be reborn. */
  getRebirthDataNum(hero: HeroBean): number {
    return Math.max(0, ...this.rebirthsOf(hero).map(({ rebirthCount }) => rebirthCount));
  }

  private rebirthsOf(hero: HeroBean): HeroRebirthDataBean[] {
    return this.rebirths.filter(({ quality }) => quality === hero.quality);
  }
}
