import { type Infer, int, long, record, reply } from '../wire';

/** The player's resources, with their caps and hourly rates. */
export const ResourceBean = record('ResourceBean', {
  copper: long,
  copperCurrBuy: long,
  dayCopper: long,
  dayFood: long,
  food: long,
  foodCurrBuy: long,
  gold: int,
  hourCopper: int,
  hourFood: int,
  maxPeople: int,
  silver: int,
  /** The population in use: all of the player's troops. */
  usedPeople: int,
  copperMax: long,
  foodMax: long,
  techMax: int,
  /** Technology points. */
  techNum: int,
});
export type ResourceBean = Infer<typeof ResourceBean>;

/** The resources, replaced whole. */
export const ResourceUpdate = record('ResourceUpdate', { resource: ResourceBean });
export type ResourceUpdate = Infer<typeof ResourceUpdate>;

/** What the market charges, and how much it still sells. */
export const ResourceInfoResponse = reply('ResourceInfoResponse', {
  copperBuyMax: long,
  copperCurrBuy: long,
  copperTenFood: int,
  foodBuyMax: long,
  foodCurrBuy: long,
  foodTenCopper: int,
  perGoldCopper: int,
  perGoldFood: int,
});
export type ResourceInfoResponse = Infer<typeof ResourceInfoResponse>;
