import { type Infer, int, list, record, reply, string } from '../wire';
import { HeroSkillBean } from './traits';

/** The rule of one deputy slot. The attributes are the shares passed on, in ten-thousandths. */
export const CommHeroRuleBean = record('CommHeroRuleBean', {
  /** The slot, 1 to 5. */
  col: int,
  glamour: int,
  heroExp: int,
  intelli: int,
  /** Opens the slot: the level of the hero served, not of the deputy. */
  level: int,
  manage: int,
  politics: int,
  power: int,
  /** The least quality of a deputy. */
  quality: int,
});
export type CommHeroRuleBean = Infer<typeof CommHeroRuleBean>;

/** The deputy in slot `col`. */
export const SimpleCommHeroBean = record('SimpleCommHeroBean', {
  col: int,
  glamour: int,
  iconId: int,
  id: int,
  intelli: int,
  jobTroop: int,
  level: int,
  manage: int,
  name: string,
  politics: int,
  power: int,
  segmentCount: int,
  troopCount: int,
  troopId: int,
  skills: list(HeroSkillBean),
});
export type SimpleCommHeroBean = Infer<typeof SimpleCommHeroBean>;

/** A hero's deputies and the rules of the slots. */
export const CommHeroResponse = reply('CommHeroResponse', {
  itemNum: int,
  /** Removing a deputy costs one item more than this. */
  unTimes: int,
  list: list(SimpleCommHeroBean),
  rulelist: list(CommHeroRuleBean),
});
export type CommHeroResponse = Infer<typeof CommHeroResponse>;
