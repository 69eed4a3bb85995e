import { type Infer, int, list, long, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem } from './common';

/** The experience that one kind of book gives. */
export const ExpBookDataBean = record('ExpBookDataBean', { addExp: int, expBookId: string });
export type ExpBookDataBean = Infer<typeof ExpBookDataBean>;

/** The cost of rebirth number `rebirthCount` for heroes of one quality. */
export const HeroRebirthDataBean = record('HeroRebirthDataBean', {
  copper: long,
  count: int,
  itmeId: string,
  quality: int,
  rebirthCount: int,
});
export type HeroRebirthDataBean = Infer<typeof HeroRebirthDataBean>;

/** The heroes that a rebirth spends. */
export const RebirthExpendHeroBean = record('RebirthExpendHeroBean', { count: int, heroCount: int });
export type RebirthExpendHeroBean = Infer<typeof RebirthExpendHeroBean>;

/** The cost of rank-up number `wineCount` for heroes of one quality. */
export const HeroWineDataBean = record('HeroWineDataBean', {
  copper: long,
  quality: int,
  wineCount: int,
  items: list(PlayerItem),
});
export type HeroWineDataBean = Infer<typeof HeroWineDataBean>;

/** The points that one rank-up gives a hero. */
export const WinePointResponse = reply('WinePointResponse', { pointNum: int });
export type WinePointResponse = Infer<typeof WinePointResponse>;

/** The odds and the gain of one hone step. */
export const UpgradeRuleBean = record('UpgradeRuleBean', {
  /** Percentage points per success item. */
  addSuccessRate: int,
  applySuccessItemLimit: int,
  /** Every attribute gains this much. */
  boostAtt: int,
  /** The step that the rule is for. */
  count: int,
  successRate: int,
  /** Heroes of less growth than this are no fit sacrifice. */
  level: int,
});
export type UpgradeRuleBean = Infer<typeof UpgradeRuleBean>;

/** The heroes of one quality that a hone step consumes. */
export const UpgradeExpendHeroBean = record('UpgradeExpendHeroBean', {
  /** The step that the row is for. */
  count: int,
  /** The item that keeps the step when the attempt fails. */
  failNotDownItemId: string,
  heroCount: int,
  /** The item that raises the odds. */
  itemId: string,
  quality: int,
});
export type UpgradeExpendHeroBean = Infer<typeof UpgradeExpendHeroBean>;

/** What one level of the lord allows, and the reward for reaching it. */
export const HeroUpLevelBean = record('HeroUpLevelBean', {
  copper: int,
  food: int,
  heroMax: int,
  herolevelMax: int,
  level: int,
  unLock: string,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
});
export type HeroUpLevelBean = Infer<typeof HeroUpLevelBean>;

/** One row per level of the lord. */
export const HeroUpLevelResponse = reply('HeroUpLevelResponse', { list: list(HeroUpLevelBean) });
export type HeroUpLevelResponse = Infer<typeof HeroUpLevelResponse>;
