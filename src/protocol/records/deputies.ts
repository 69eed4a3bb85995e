import { type Infer, int, list, record, reply, string } from '../wire';
import { HeroSkillBean } from './traits';

/** Whom a deputy's slot admits, and what share of each attribute he passes on, in ten-thousandths. */
export const CommHeroRuleBean = record('CommHeroRuleBean', {
  /** One of five slots, from 1. */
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

export const CommHeroResponse = reply('CommHeroResponse', {
  itemNum: int,
  /** Removing a deputy costs one item more than this. */
  unTimes: int,
  list: list(SimpleCommHeroBean),
  rulelist: list(CommHeroRuleBean),
});
export type CommHeroResponse = Infer<typeof CommHeroResponse>;
