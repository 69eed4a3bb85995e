/*
 * Describes a player's stocks and the market that trades in them. `ResourceBean` arrives in the
 * login snapshot and later inside `ResourceUpdate`. `copperCurrBuy` and `foodCurrBuy` also appear
 * in the market's reply, so code that keeps both has two copies to update.
 */
import { type Infer, int, long, record, reply } from '../wire';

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
  /** All of the player's troops. */
  usedPeople: int,
  copperMax: long,
  foodMax: long,
  techMax: int,
  /** Points for research. */
  techNum: int,
});
export type ResourceBean = Infer<typeof ResourceBean>;

/**
 * Carries a whole `ResourceBean`, not just the amounts that changed.
 */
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
