import { type Infer, int, list, record, string } from '@/protocol/wire';
import { ExerBean } from '../exercises';

/** A reward, by name. */
export const AwardItemBean = record('AwardItemBean', { count: int, itemName: string });
export type AwardItemBean = Infer<typeof AwardItemBean>;

/** Three numbers, despite the name. */
export const TwoValueBean = record('TwoValueBean', { value1: int, value2: int, value3: int });
export type TwoValueBean = Infer<typeof TwoValueBean>;

/** One page of a notice board. */
export const ActivityPageBean = record('ActivityPageBean', {
  content: string,
  id: int,
  sort: int,
  title: string,
  url: string,
});
export type ActivityPageBean = Infer<typeof ActivityPageBean>;

/** A weighted choice of a trait's effect. */
export const HeroSkillItemBean = record('HeroSkillItemBean', { id: int, weight: int });
export type HeroSkillItemBean = Infer<typeof HeroSkillItemBean>;

/** The condition under which a trait acts. */
export const HeroSkillCondBean = record('HeroSkillCondBean', {
  field: int,
  id: int,
  troop: int,
  weather: int,
  weight: int,
  skillItems: list(HeroSkillItemBean),
});
export type HeroSkillCondBean = Infer<typeof HeroSkillCondBean>;

/** A weighted choice of a whole trait. */
export const HeroSkillTemplateBean = record('HeroSkillTemplateBean', { condId: int, effectId: int, weight: int });
export type HeroSkillTemplateBean = Infer<typeof HeroSkillTemplateBean>;

/** The gain and the prices of training at one level. */
export const TrainDataBean = record('TrainDataBean', {
  hourGetExp: int,
  id: int,
  lv: int,
  sixHourCopper: int,
  twelveHourGold: int,
  twoHourCopper: int,
});
export type TrainDataBean = Infer<typeof TrainDataBean>;

/** The price of a training multiplier. */
export const TrainMultipleDataBean = record('TrainMultipleDataBean', { multipleType: int, needGold: int });
export type TrainMultipleDataBean = Infer<typeof TrainMultipleDataBean>;

/** The price of a training place. */
export const TrainPlaceDataBean = record('TrainPlaceDataBean', { gold: int, trainPlace: int });
export type TrainPlaceDataBean = Infer<typeof TrainPlaceDataBean>;

/** One length of training. */
export const TrainTimeDataBean = record('TrainTimeDataBean', { hour: int, type: int });
export type TrainTimeDataBean = Infer<typeof TrainTimeDataBean>;

/** The heroes that a rank-up spends. */
export const WineExpendHeroBean = record('WineExpendHeroBean', { count: int, heroCount: int });
export type WineExpendHeroBean = Infer<typeof WineExpendHeroBean>;

/** A fief's name, owner and place. */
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

/** One kind of troops, in brief. */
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

/** One way of raising a city's prosperity. */
export const CityBoomBean = record('CityBoomBean', {
  boom: int,
  contribution: int,
  curMax: int,
  curNum: int,
  type: int,
});
export type CityBoomBean = Infer<typeof CityBoomBean>;

/** The whole exercise ladder. */
export const ExerDataBean = record('ExerDataBean', { dayTimes: int, mainDesc: string, exers: list(ExerBean) });
export type ExerDataBean = Infer<typeof ExerDataBean>;

/** The sweeps left. */
export const TimesBean = record('TimesBean', { sweepRemains: int });
export type TimesBean = Infer<typeof TimesBean>;
