import { type Infer, int, list, long, record, reply } from '../wire';

/** Only famous heroes between these bounds, or on them, can be wooed. */
export const FavorFilterBean = record('FavorFilterBean', {
  glamourMax: int,
  glamourMin: int,
  growthMax: int,
  growthMin: int,
  heroQualityMax: int,
  heroQualityMin: int,
  intelliMax: int,
  intelliMin: int,
  manageMax: int,
  manageMin: int,
  politicsMax: int,
  politicsMin: int,
  powerMax: int,
  powerMin: int,
});
export type FavorFilterBean = Infer<typeof FavorFilterBean>;

/** The favor limit of heroes of one quality that have none of their own. */
export const FavorRuleBean = record('FavorRuleBean', { baseFavorLimit: int, quality: int });
export type FavorRuleBean = Infer<typeof FavorRuleBean>;

export const HeroFavorBean = record('HeroFavorBean', { favor: int, id: int });
export type HeroFavorBean = Infer<typeof HeroFavorBean>;

/** When a famous hero takes gifts again. */
export const HeroFavorCDBean = record('HeroFavorCDBean', { id: int, unlockTime: long });
export type HeroFavorCDBean = Infer<typeof HeroFavorCDBean>;

/** How often a famous hero has been won. */
export const HeroFavorGainCountBean = record('HeroFavorGainCountBean', { gainCount: long, id: int });
export type HeroFavorGainCountBean = Infer<typeof HeroFavorGainCountBean>;

/** The favor that wins a famous hero. */
export const HeroFavorLimitBean = record('HeroFavorLimitBean', { favorLimit: int, id: int });
export type HeroFavorLimitBean = Infer<typeof HeroFavorLimitBean>;

/** How many players woo a famous hero. */
export const HeroFavorPopularityBean = record('HeroFavorPopularityBean', { id: int, popularity: long });
export type HeroFavorPopularityBean = Infer<typeof HeroFavorPopularityBean>;

export const HeroFavorResponse = reply('HeroFavorResponse', {
  filter: FavorFilterBean,
  /** A gift's full price; the day's first is free and the second costs half. */
  gold: int,
  todayGiftCount: int,
  heroFavorCDs: list(HeroFavorCDBean),
  heroFavorGainCounts: list(HeroFavorGainCountBean),
  heroFavorLimits: list(HeroFavorLimitBean),
  heroFavorPopularitys: list(HeroFavorPopularityBean),
  heroFavors: list(HeroFavorBean),
  rules: list(FavorRuleBean),
});
export type HeroFavorResponse = Infer<typeof HeroFavorResponse>;

export const SendHeroGiftResponse = reply('SendHeroGiftResponse', {
  heroFavor: int,
  /** The new unlock time. */
  heroFavorCD: long,
  heroFavorLimit: int,
  heroId: int,
  todayGiftCount: int,
});
export type SendHeroGiftResponse = Infer<typeof SendHeroGiftResponse>;

export const HeroFavorCDUpdate = record('HeroFavorCDUpdate', { heroId: int, unlockTime: long });
export type HeroFavorCDUpdate = Infer<typeof HeroFavorCDUpdate>;

export const HeroFavorLimitUpdate = record('HeroFavorLimitUpdate', { heroId: int, limit: int });
export type HeroFavorLimitUpdate = Infer<typeof HeroFavorLimitUpdate>;

/** The count is narrower than in `HeroFavorGainCountBean`. */
export const HeroFavorGainCountUpdate = record('HeroFavorGainCountUpdate', { gainCount: int, heroId: int });
export type HeroFavorGainCountUpdate = Infer<typeof HeroFavorGainCountUpdate>;

/** The number is narrower than in `HeroFavorPopularityBean`. */
export const HeroFavorPopularityUpdate = record('HeroFavorPopularityUpdate', { heroId: int, popularity: int });
export type HeroFavorPopularityUpdate = Infer<typeof HeroFavorPopularityUpdate>;
