import { bool, float, type Infer, int, list, long, record, reply, string } from '../wire';
import { BufferBean, PlayerItem } from './common';
import { HeroSkillBean } from './traits';

/** Each `…Add` holds the points that the player allotted to that attribute. */
export const HeroBean = record('HeroBean', {
  currExp: int,
  /** The soldiers led now, all of the kind `troopId`. */
  currTroop: int,
  escape: int,
  fiefId: int,
  growth: int,
  iconId: int,
  id: int,
  intelli: int,
  intelliAdd: int,
  /** His profession, as a type of `TroopConstants`. */
  jobTroop: int,
  lastRegainStrengthTime: long,
  level: int,
  loyalty: int,
  /** Command (统率), which sets the troop capacity. */
  manage: int,
  manageAdd: int,
  mediateCount: int,
  name: string,
  namedId: int,
  needExp: int,
  nextMediateTime: long,
  nextRescueTime: long,
  playerName: string,
  /** Force (武力). */
  power: int,
  powerAdd: int,
  quality: int,
  remainPoint: int,
  rescueCount: int,
  /** A status of `HeroConstants`. */
  status: int,
  /** Stamina (体力). */
  strength: int,
  strengthMax: int,
  trainFinishTime: long,
  troopId: int,
  type: int,
  trainExpType: int,
  /** A `TRAIN_TIME` of `HeroConstants` while in training. */
  trianTimeType: int,
  rebirthCount: int,
  fullLv: bool,
  position: int,
  extraPoint: int,
  /** Rank-ups (升段). */
  wineCount: int,
  currLvMaxIntelli: int,
  /** Steps of honing (磨砺). */
  segmentCount: int,
  addAtk: float,
  glamour: int,
  glamourAdd: int,
  hasFujJia: int,
  /** Since when the legion has held this captive; else 0. */
  inLegionTime: long,
  /** Anything but 0 keeps the hero off the roster. */
  isGet: int,
  nationAtk: int,
  nationDef: int,
  nationHp: int,
  /** The hero whom this one serves as deputy; else 0. */
  parentsId: int,
  politics: int,
  politicsAdd: int,
  /** The traits, one per weather. */
  skills: list(HeroSkillBean),
});
export type HeroBean = Infer<typeof HeroBean>;

/** A hero in brief, for lists of defenders and marchers. */
export const SimpleHeroBean = record('SimpleHeroBean', {
  iconId: int,
  jobTroop: int,
  level: int,
  name: string,
  troopCount: int,
  troopId: int,
});
export type SimpleHeroBean = Infer<typeof SimpleHeroBean>;

/** The defenders of a target, or an opponent's line-up. */
export const SimpleHerosResponse = reply('SimpleHerosResponse', { terrainId: int, heros: list(SimpleHeroBean) });
export type SimpleHerosResponse = Infer<typeof SimpleHerosResponse>;

export const HireHerosResponse = reply('HireHerosResponse', {
  /** Until the list renews itself. */
  seconds: int,
  heros: list(HeroBean),
});
export type HireHerosResponse = Infer<typeof HireHerosResponse>;

/** The heroes of one fief. */
export const HeroListResponse = reply('HeroListResponse', { heros: list(HeroBean) });
export type HeroListResponse = Infer<typeof HeroListResponse>;

/** What dismissing a hero gave back. */
export const KickHeroResponse = reply('KickHeroResponse', { playerItem: list(PlayerItem) });
export type KickHeroResponse = Infer<typeof KickHeroResponse>;

export const PersuadeResponse = reply('PersuadeResponse', {
  /** The captive has not only refused, but escaped. */
  flee: bool,
  result: bool,
});
export type PersuadeResponse = Infer<typeof PersuadeResponse>;

export const RescueResponse = reply('RescueResponse', { result: bool });
export type RescueResponse = Infer<typeof RescueResponse>;

export const HeroUpdate = record('HeroUpdate', { fiefId: int, herBean: HeroBean, updateType: int });
export type HeroUpdate = Infer<typeof HeroUpdate>;

export const HeroBuffUpdate = record('HeroBuffUpdate', { buff: BufferBean, fiefId: int, heroId: int, updateType: int });
export type HeroBuffUpdate = Infer<typeof HeroBuffUpdate>;
