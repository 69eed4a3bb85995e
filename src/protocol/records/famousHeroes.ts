import { type Infer, int, list, record, reply, string } from '../wire';
import { SimpleCityBean } from './cities';

export const NamedHeroInfoBean = record('NamedHeroInfoBean', {
  /** The owner's name, if there is one. */
  belongPlayer: string,
  growth: int,
  intelli: int,
  level: int,
  manage: int,
  name: string,
  namedId: int,
  nationId: int,
  power: int,
  quality: int,
  /** The profession. */
  type: int,
});
export type NamedHeroInfoBean = Infer<typeof NamedHeroInfoBean>;

export const NamedHerosResponse = reply('NamedHerosResponse', {
  currPage: int,
  maxPage: int,
  namedHeroInfos: list(NamedHeroInfoBean),
});
export type NamedHerosResponse = Infer<typeof NamedHerosResponse>;

/** Where to look out for a famous hero, and at what hour. */
export const NamedHeroTipBean = record('NamedHeroTipBean', {
  appearHour: int,
  city: SimpleCityBean,
  name: string,
  quality: int,
  /** A tip status of `HeroConstants`. */
  status: int,
});
export type NamedHeroTipBean = Infer<typeof NamedHeroTipBean>;

export const NamedHeroTipsResponse = reply('NamedHeroTipsResponse', { tips: list(NamedHeroTipBean) });
export type NamedHeroTipsResponse = Infer<typeof NamedHeroTipsResponse>;
