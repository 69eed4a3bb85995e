/*
 * Describes battles under way, the armies on both sides and the reports that follow.
 * `BattleFieldBean` is the common piece: it joins a starting fief, its player and a target, and
 * several lists here are made of it. The replies carry a header before their own fields, and the
 * plain records do not. Fields are written in the order given, so that order is part of the
 * protocol.
 */
import { bool, type Infer, int, list, record, reply, string } from '@/protocol/wire';
import { SimpleHeroBean } from '../heroes';
import { BattleTargetBean } from '../marches';
import { FiefInfoBean, SimpleFieldBean } from '../places';
import { PlayerInfoBean } from '../player';

/**
 * Each part is a nested record with a presence byte of its own, so any of them can be absent. With
 * none set, the whole record is 3 bytes.
 */
export const BattleFieldBean = record('BattleFieldBean', {
  startFief: FiefInfoBean,
  startPlayer: PlayerInfoBean,
  target: BattleTargetBean,
});
/**
 * The type shares its name with the constant above, so one import brings both the layout and the
 * shape of its values.
 */
export type BattleFieldBean = Infer<typeof BattleFieldBean>;

/**
 * The wrapper matters on the wire: it puts a presence byte before the field, so it can't be
 * swapped for a bare `SimpleFieldBean`.
 */
export const BattleNpcFieldBean = record('BattleNpcFieldBean', { field: SimpleFieldBean });
export type BattleNpcFieldBean = Infer<typeof BattleNpcFieldBean>;

export const SimplePlayerBean = record('SimplePlayerBean', {
  level: int,
  nationFlag: string,
  nationName: string,
  playerName: string,
});
export type SimplePlayerBean = Infer<typeof SimplePlayerBean>;

/**
 * Holds totals for one player, not the heroes themselves.
 */
export const PlayerBattleBean = record('PlayerBattleBean', {
  heroCount: int,
  playerBean: SimplePlayerBean,
  totalTroop: int,
});
export type PlayerBattleBean = Infer<typeof PlayerBattleBean>;

export const HeroesBean = record('HeroesBean', { heroes: list(SimpleHeroBean) });
export type HeroesBean = Infer<typeof HeroesBean>;

/** The dead and the unhurt of a battle. */
export const InjureTroopBean = record('InjureTroopBean', { deathCount: int, goodCount: int });
export type InjureTroopBean = Infer<typeof InjureTroopBean>;

/**
 * `startFief` is an int here, whereas in `BattleFieldBean` it is a whole `FiefInfoBean`.
 */
export const CityMarchInfo = record('CityMarchInfo', {
  host: int,
  marchId: int,
  playerId: int,
  startFief: int,
  x: int,
  y: int,
});
export type CityMarchInfo = Infer<typeof CityMarchInfo>;

/**
 * Has the same three lists, in the same order, as `BattleInfoResponse`, but no reply header.
 */
export const MilitaryDataBean = record('MilitaryDataBean', {
  alarms: list(BattleFieldBean),
  battles: list(BattleFieldBean),
  legionBattles: list(BattleFieldBean),
});
export type MilitaryDataBean = Infer<typeof MilitaryDataBean>;

/**
 * The names on each side come as one string, not as a list.
 */
export const PvpBattleReport = record('PvpBattleReport', {
  failPlayerNames: string,
  reportUrl: string,
  type: int,
  winPlayerNames: string,
});
export type PvpBattleReport = Infer<typeof PvpBattleReport>;

export const NationAttackPlayer = record('NationAttackPlayer', {
  icon: int,
  legionName: string,
  level: int,
  nationId: int,
  nationName: string,
  playerId: int,
  playerName: string,
  rank: int,
  winTimes: int,
});
export type NationAttackPlayer = Infer<typeof NationAttackPlayer>;

/**
 * `afterRank` comes before `preRank`. Both are ints, so swapping them would still decode, but with
 * the two ranks exchanged.
 */
export const NationAttackReport = record('NationAttackReport', {
  afterRank: int,
  preRank: int,
  reportUrl: string,
  targetName: string,
  asAttack: bool,
  win: bool,
});
export type NationAttackReport = Infer<typeof NationAttackReport>;

/**
 * `attacks` and `defends` are numbers here; in `PvpRoomBean` the same names are lists of players.
 */
export const BattleArmyCountResponse = reply('BattleArmyCountResponse', { attacks: int, defends: int });
export type BattleArmyCountResponse = Infer<typeof BattleArmyCountResponse>;

export const BattleArmysInfoResponse = reply('BattleArmysInfoResponse', {
  attackPlayers: list(PlayerBattleBean),
  defendPlayers: list(PlayerBattleBean),
});
export type BattleArmysInfoResponse = Infer<typeof BattleArmysInfoResponse>;

export const BattleInfoResponse = reply('BattleInfoResponse', {
  alarms: list(BattleFieldBean),
  battles: list(BattleFieldBean),
  legionBattles: list(BattleFieldBean),
});
export type BattleInfoResponse = Infer<typeof BattleInfoResponse>;

export const FieldBattleResponse = reply('FieldBattleResponse', { battles: list(BattleFieldBean) });
export type FieldBattleResponse = Infer<typeof FieldBattleResponse>;
