import { type Infer, int, list, long, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem } from './common';

export const ExpBookDataBean = record('ExpBookDataBean', { addExp: int, expBookId: string });
export type ExpBookDataBean = Infer<typeof ExpBookDataBean>;

/** What heroes of this quality pay for their rebirth number `rebirthCount`. */
export const HeroRebirthDataBean = record('HeroRebirthDataBean', {
  copper: long,
  count: int,
  itmeId: string,
  quality: int,
  rebirthCount: int,
});
export type HeroRebirthDataBean = Infer<typeof HeroRebirthDataBean>;

export const RebirthExpendHeroBean = record('RebirthExpendHeroBean', { count: int, heroCount: int });
export type RebirthExpendHeroBean = Infer<typeof RebirthExpendHeroBean>;

/** What heroes of this quality pay for their rank-up (升段) number `wineCount`. */
export const HeroWineDataBean = record('HeroWineDataBean', {
  copper: long,
  quality: int,
  wineCount: int,
  items: list(PlayerItem),
});
export type HeroWineDataBean = Infer<typeof HeroWineDataBean>;

/** What one rank-up is worth, in points. */
export const WinePointResponse = reply('WinePointResponse', { pointNum: int });
export type WinePointResponse = Infer<typeof WinePointResponse>;

/** The odds of honing (磨砺) a hero, and the gain. */
export const UpgradeRuleBean = record('UpgradeRuleBean', {
  /** In percent, for each item spent on better odds. */
  addSuccessRate: int,
  applySuccessItemLimit: int,
  /** Every attribute gains this much. */
  boostAtt: int,
  /** The number of the step. */
  count: int,
  successRate: int,
  /** Heroes of less growth than this are no fit sacrifice. */
  level: int,
});
export type UpgradeRuleBean = Infer<typeof UpgradeRuleBean>;

/** How many heroes of a quality honing uses up. */
export const UpgradeExpendHeroBean = record('UpgradeExpendHeroBean', {
  /** The number of the step. */
  count: int,
  /** Insurance: with it, a failure costs no step. */
  failNotDownItemId: string,
  heroCount: int,
  /** The item that raises the odds. */
  itemId: string,
  quality: int,
});
export type UpgradeExpendHeroBean = Infer<typeof UpgradeExpendHeroBean>;

/** The lord's own level, not a hero's: its limits, and what is given for it. */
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

export const HeroUpLevelResponse = reply('HeroUpLevelResponse', { list: list(HeroUpLevelBean) });
export type HeroUpLevelResponse = Infer<typeof HeroUpLevelResponse>;
