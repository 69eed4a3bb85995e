import { bool, type Infer, int, list, long, record, string } from '@/protocol/wire';

/** A player earned an achievement. */
export const AchieveSuccessInfoBean = record('AchieveSuccessInfoBean', {
  playerLv: int,
  playerName: string,
  successName: string,
  sex: bool,
});
export type AchieveSuccessInfoBean = Infer<typeof AchieveSuccessInfoBean>;

/** A player earned a title. */
export const GainTitleInfoBean = record('GainTitleInfoBean', {
  playerLv: int,
  playerName: string,
  successName: string,
  titleName: string,
  sex: bool,
});
export type GainTitleInfoBean = Infer<typeof GainTitleInfoBean>;

/** A player opened a chest. */
export const OpenChestInfoBean = record('OpenChestInfoBean', {
  chestName: string,
  playerLv: int,
  playerName: string,
  sex: bool,
  goodAndCount: list(string),
});
export type OpenChestInfoBean = Infer<typeof OpenChestInfoBean>;

/** A player found equipment in a chest. */
export const OpenEquipChestInfoBean = record('OpenEquipChestInfoBean', {
  chestName: string,
  goodName: string,
  playerLv: int,
  playerName: string,
  quality: int,
  sex: bool,
});
export type OpenEquipChestInfoBean = Infer<typeof OpenEquipChestInfoBean>;

/** A building was finished. */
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

/** A battle was lost. */
export const BattleFailEventBean = record('BattleFailEventBean', {
  battleObject: string,
  coord: string,
  playerName: string,
  time: long,
});
export type BattleFailEventBean = Infer<typeof BattleFailEventBean>;

/** A city was attacked. */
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

/** A nation levied a city. */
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

/** A city was pillaged. */
export const CityBePillageInfoBean = record('CityBePillageInfoBean', {
  cityName: string,
  cityType: int,
  fiefName: string,
  nationName: string,
  playerLv: int,
  playerName: string,
});
export type CityBePillageInfoBean = Infer<typeof CityBePillageInfoBean>;

/** Something happened in a legion. */
export const LegionEvent = record('LegionEvent', { time: long });
export type LegionEvent = Infer<typeof LegionEvent>;

/** A player joined a legion. */
export const JoinedLegionEventBean = record('JoinedLegionEventBean', {
  legionName: string,
  playerName: string,
  time: long,
});
export type JoinedLegionEventBean = Infer<typeof JoinedLegionEventBean>;

/** A player was expelled from a legion. */
export const KickLegionEventBean = record('KickLegionEventBean', { playerName: string, time: long });
export type KickLegionEventBean = Infer<typeof KickLegionEventBean>;

/** A player left a legion. */
export const QuitLegionEventBean = record('QuitLegionEventBean', { playerName: string, time: long });
export type QuitLegionEventBean = Infer<typeof QuitLegionEventBean>;

/** A legion's leadership passed on. */
export const TransferLeaderEventBean = record('TransferLeaderEventBean', {
  leader: string,
  playerName: string,
  time: long,
});
export type TransferLeaderEventBean = Infer<typeof TransferLeaderEventBean>;

/** A member's rank changed. */
export const TitleChangeEventBean = record('TitleChangeEventBean', {
  leader: string,
  playerName: string,
  time: long,
  title: int,
});
export type TitleChangeEventBean = Infer<typeof TitleChangeEventBean>;

/** A legion took a city. */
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

/** A legion held a city. */
export const LegionDefCityWinInfoBean = record('LegionDefCityWinInfoBean', {
  defNamedCount: string,
  legionName: string,
  memberName: string,
  nationName: string,
});
export type LegionDefCityWinInfoBean = Infer<typeof LegionDefCityWinInfoBean>;

/** A player joined a nation. */
export const JoinedNationPlayerInfoBean = record('JoinedNationPlayerInfoBean', { playerName: string, sex: bool });
export type JoinedNationPlayerInfoBean = Infer<typeof JoinedNationPlayerInfoBean>;

/** A nation's attack failed. */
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

/** A nation's defence failed. */
export const NationDefFailInfoBean = record('NationDefFailInfoBean', {
  cityName: string,
  coord: string,
  legionName: string,
  myNationDepTroop: int,
});
export type NationDefFailInfoBean = Infer<typeof NationDefFailInfoBean>;
