/*
 * Describes the events that make up news: titles and chests gained, buildings finished, cities
 * attacked, and changes in legions and nations. Each record is flat and refers to no other record,
 * and players, cities and legions appear by name rather than by id. None has a reply header or a
 * field that tells its kind, so the reader must know the type before decoding. Some events carry a
 * `time` and others do not.
 */
import { bool, type Infer, int, list, long, record, string } from '@/protocol/wire';

/**
 * `sex` is a flag here, while `FriendRelationBean` has it as a string.
 */
export const AchieveSuccessInfoBean = record('AchieveSuccessInfoBean', {
  playerLv: int,
  playerName: string,
  successName: string,
  sex: bool,
});
export type AchieveSuccessInfoBean = Infer<typeof AchieveSuccessInfoBean>;

/**
 * `titleName` stands before `sex`, so this is not `AchieveSuccessInfoBean` with a field added at
 * the end, and neither can be read as the other.
 */
export const GainTitleInfoBean = record('GainTitleInfoBean', {
  playerLv: int,
  playerName: string,
  successName: string,
  titleName: string,
  sex: bool,
});
export type GainTitleInfoBean = Infer<typeof GainTitleInfoBean>;

/**
 * Each entry of `goodAndCount` is a single string; the layout does not split it into parts.
 */
export const OpenChestInfoBean = record('OpenChestInfoBean', {
  chestName: string,
  playerLv: int,
  playerName: string,
  sex: bool,
  goodAndCount: list(string),
});
export type OpenChestInfoBean = Infer<typeof OpenChestInfoBean>;

/**
 * Names one good and its `quality`, where `OpenChestInfoBean` has a list.
 */
export const OpenEquipChestInfoBean = record('OpenEquipChestInfoBean', {
  chestName: string,
  goodName: string,
  playerLv: int,
  playerName: string,
  quality: int,
  sex: bool,
});
export type OpenEquipChestInfoBean = Infer<typeof OpenEquipChestInfoBean>;

/**
 * All fields but `fiefName` are ints, so two of the queue numbers put in the wrong order would
 * decode without an error.
 */
export const BuildingUpFulfillBean = record('BuildingUpFulfillBean', {
  buildingId: int,
  buildingLv: int,
  curQueue: int,
  fiefName: string,
  maxQueue: int,
  preCurQueue: int,
  preMaxQueue: int,
});
export type BuildingUpFulfillBean = Infer<typeof BuildingUpFulfillBean>;

export const BattleFailEventBean = record('BattleFailEventBean', {
  battleObject: string,
  coord: string,
  playerName: string,
  time: long,
});
export type BattleFailEventBean = Infer<typeof BattleFailEventBean>;

/**
 * `beAttPlayerLv` is a string though `playerLv` is an int: convert it before doing sums, since "5"
 * + 1 gives "51". `cityCoord` is an int, unlike the `coord` strings of other events.
 */
export const CityBeAttInfoBean = record('CityBeAttInfoBean', {
  beAttPlayerLv: string,
  beAttPlayerName: string,
  cityCoord: int,
  cityName: string,
  cityType: int,
  fiefName: string,
  nationName: string,
  playerLv: int,
  playerName: string,
  time: long,
  beAttPlayerSex: bool,
  sex: bool,
});
export type CityBeAttInfoBean = Infer<typeof CityBeAttInfoBean>;

/**
 * `office` is a string here and an int in `LegionAttCityWinInfoBean`.
 */
export const CityBeNationLevyInfoBean = record('CityBeNationLevyInfoBean', {
  cityName: string,
  copper: int,
  food: int,
  office: string,
  playerLv: int,
  playerName: string,
  playerSex: bool,
});
export type CityBeNationLevyInfoBean = Infer<typeof CityBeNationLevyInfoBean>;

export const CityBePillageInfoBean = record('CityBePillageInfoBean', {
  cityName: string,
  cityType: int,
  fiefName: string,
  nationName: string,
  playerLv: int,
  playerName: string,
});
export type CityBePillageInfoBean = Infer<typeof CityBePillageInfoBean>;

/**
 * Not a common start for the legion events below: they put their strings before `time`, so their
 * first 8 bytes are not the time.
 */
export const LegionEvent = record('LegionEvent', { time: long });
export type LegionEvent = Infer<typeof LegionEvent>;

export const JoinedLegionEventBean = record('JoinedLegionEventBean', {
  legionName: string,
  playerName: string,
  time: long,
});
export type JoinedLegionEventBean = Infer<typeof JoinedLegionEventBean>;

/**
 * Has the same layout as `QuitLegionEventBean`, so the bytes alone can't tell a kick from a
 * departure.
 */
export const KickLegionEventBean = record('KickLegionEventBean', { playerName: string, time: long });
export type KickLegionEventBean = Infer<typeof KickLegionEventBean>;

export const QuitLegionEventBean = record('QuitLegionEventBean', { playerName: string, time: long });
export type QuitLegionEventBean = Infer<typeof QuitLegionEventBean>;

export const TransferLeaderEventBean = record('TransferLeaderEventBean', {
  leader: string,
  playerName: string,
  time: long,
});
export type TransferLeaderEventBean = Infer<typeof TransferLeaderEventBean>;

/**
 * Begins exactly like `TransferLeaderEventBean` and adds `title` at the end.
 */
export const TitleChangeEventBean = record('TitleChangeEventBean', {
  leader: string,
  playerName: string,
  time: long,
  title: int,
});
export type TitleChangeEventBean = Infer<typeof TitleChangeEventBean>;

/**
 * With nothing set this takes 45 bytes: ten ints and five absent strings. `office` lies between
 * `nowCityCount` and `originalCityCount`, and has to stay there.
 */
export const LegionAttCityWinInfoBean = record('LegionAttCityWinInfoBean', {
  attLegionName: string,
  cityName: string,
  coord: string,
  copper: int,
  defendDepTroopCount: int,
  depTroopCount: int,
  dukeDepTroop: int,
  food: int,
  memberName: string,
  namedCount: int,
  nationName: string,
  nowCityCount: int,
  office: int,
  originalCityCount: int,
  troopCount: int,
});
export type LegionAttCityWinInfoBean = Infer<typeof LegionAttCityWinInfoBean>;

/**
 * `defNamedCount` is a string, unlike the int `namedCount` of the events for an attack.
 */
export const LegionDefCityWinInfoBean = record('LegionDefCityWinInfoBean', {
  defNamedCount: string,
  legionName: string,
  memberName: string,
  nationName: string,
});
export type LegionDefCityWinInfoBean = Infer<typeof LegionDefCityWinInfoBean>;

export const JoinedNationPlayerInfoBean = record('JoinedNationPlayerInfoBean', { playerName: string, sex: bool });
export type JoinedNationPlayerInfoBean = Infer<typeof JoinedNationPlayerInfoBean>;

/**
 * `targeNationName` is spelled this way throughout the type. The name is not sent, so only code
 * that uses the field depends on the spelling.
 */
export const NationAttFailInfoBean = record('NationAttFailInfoBean', {
  attPlayerDepTroop: int,
  attPlayerName: string,
  captiveCount: int,
  cityName: string,
  depTroopCount: int,
  foeDepTroopCount: int,
  namedCount: int,
  targeNationName: string,
  troopCount: int,
});
export type NationAttFailInfoBean = Infer<typeof NationAttFailInfoBean>;

export const NationDefFailInfoBean = record('NationDefFailInfoBean', {
  cityName: string,
  coord: string,
  legionName: string,
  myNationDepTroop: int,
});
export type NationDefFailInfoBean = Infer<typeof NationDefFailInfoBean>;
