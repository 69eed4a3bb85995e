/*
 * Declares the shapes of small data rows, mostly flat sets of numbers and strings, each as a
 * schema constant with a type inferred from it. They are parts rather than whole answers:
 * `TroopBean`, for one, reaches the client inside the list of `TroopTypeListResponse`. The schemas
 * are built while the module loads, so a record that contains another must stand below it.
 */
import { type Infer, int, list, record, string } from '@/protocol/wire';
import { ExerBean } from '../exercises';

/**
 * Identifies the item by name alone, without an id to look it up by.
 */
export const AwardItemBean = record('AwardItemBean', { count: int, itemName: string });
export type AwardItemBean = Infer<typeof AwardItemBean>;

/** Three numbers, despite the name. */
export const TwoValueBean = record('TwoValueBean', { value1: int, value2: int, value3: int });
export type TwoValueBean = Infer<typeof TwoValueBean>;

/**
 * Has the same five fields as `LoginActivityPageBean` but is declared separately, so a change to
 * one must be repeated in the other if they are to stay alike.
 */
export const ActivityPageBean = record('ActivityPageBean', {
  content: string,
  id: int,
  sort: int,
  title: string,
  url: string,
});
export type ActivityPageBean = Infer<typeof ActivityPageBean>;

export const HeroSkillItemBean = record('HeroSkillItemBean', { id: int, weight: int });
export type HeroSkillItemBean = Infer<typeof HeroSkillItemBean>;

/**
 * `weight` occurs on two levels: once for the condition itself and once in each entry of
 * `skillItems`. `HeroSkillItemBean` has to be declared first because this call reads it at once.
 */
export const HeroSkillCondBean = record('HeroSkillCondBean', {
  field: int,
  id: int,
  troop: int,
  weather: int,
  weight: int,
  skillItems: list(HeroSkillItemBean),
});
export type HeroSkillCondBean = Infer<typeof HeroSkillCondBean>;

/**
 * Pairs `condId` with `effectId` as `HeroSkillBean` does, but carries a `weight` where that one
 * has a `level`.
 */
export const HeroSkillTemplateBean = record('HeroSkillTemplateBean', { condId: int, effectId: int, weight: int });
export type HeroSkillTemplateBean = Infer<typeof HeroSkillTemplateBean>;

export const TrainDataBean = record('TrainDataBean', {
  hourGetExp: int,
  id: int,
  lv: int,
  sixHourCopper: int,
  twelveHourGold: int,
  twoHourCopper: int,
});
export type TrainDataBean = Infer<typeof TrainDataBean>;

export const TrainMultipleDataBean = record('TrainMultipleDataBean', { multipleType: int, needGold: int });
export type TrainMultipleDataBean = Infer<typeof TrainMultipleDataBean>;

export const TrainPlaceDataBean = record('TrainPlaceDataBean', { gold: int, trainPlace: int });
export type TrainPlaceDataBean = Infer<typeof TrainPlaceDataBean>;

export const TrainTimeDataBean = record('TrainTimeDataBean', { hour: int, type: int });
export type TrainTimeDataBean = Infer<typeof TrainTimeDataBean>;

export const WineExpendHeroBean = record('WineExpendHeroBean', { count: int, heroCount: int });
export type WineExpendHeroBean = Infer<typeof WineExpendHeroBean>;

export const FiefBean = record('FiefBean', {
  cityId: int,
  fiefId: int,
  fiefName: string,
  level: int,
  ownerLevel: int,
  ownerName: string,
  status: int,
  x: int,
  y: int,
});
export type FiefBean = Infer<typeof FiefBean>;

/**
 * All fields except `troopId` also exist in `TroopDataBean`, which calls its key `id` and adds
 * more, such as `name` and `attackRange`.
 */
export const TroopBean = record('TroopBean', {
  attack: int,
  attackSpeed: int,
  bigIcon: string,
  bigIconGroup: string,
  copper: int,
  defend: int,
  food: int,
  hp: int,
  moveSpeed: int,
  population: int,
  smallIcon: string,
  smallIconGroup: string,
  time: int,
  troopId: int,
  type: int,
});
export type TroopBean = Infer<typeof TroopBean>;

export const CityBoomBean = record('CityBoomBean', {
  boom: int,
  contribution: int,
  curMax: int,
  curNum: int,
  type: int,
});
export type CityBoomBean = Infer<typeof CityBoomBean>;

export const ExerDataBean = record('ExerDataBean', { dayTimes: int, mainDesc: string, exers: list(ExerBean) });
export type ExerDataBean = Infer<typeof ExerDataBean>;

export const TimesBean = record('TimesBean', { sweepRemains: int });
export type TimesBean = Infer<typeof TimesBean>;
