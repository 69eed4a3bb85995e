import { RateLogic } from './RateLogic';

/** Units of one resource that buy one unit of the other. */
const EXCHANGE_RATE = 10;
const FOOD_PER_COPPER = 3;
const DAILY_COPPER_PER_LEVEL = 10_000;

const priceOf = (amount: number) => Math.max(amount, 0) * EXCHANGE_RATE;
const yieldOf = (amount: number) => (amount > 0 ? amount / EXCHANGE_RATE : 1);

// The server divides first, and its rounding error shows: level 7 gives 701.
const oneGoldBuyCopper = (level: number) => RateLogic.GoldByRes((level / 100) * 10_000);

export const ResourceLogic = {
  /** The food that buys so much copper. */
  foodExchCopper: priceOf,
  /** The copper that buys so much food. */
  copperExchFood: priceOf,
  /** The most copper that so much food buys, with its fraction. */
  foodConvertCopper: yieldOf,
  /** The most food that so much copper buys, with its fraction. */
  copperConvertFood: yieldOf,

  oneGoldBuyCopper,
  oneGoldBuyCopper1: oneGoldBuyCopper,
  oneGoldBuyFood: (level: number) => FOOD_PER_COPPER * oneGoldBuyCopper(level),

  everydayCopperBuyMax: (level: number) => DAILY_COPPER_PER_LEVEL * level,
  everydayFoodBuyMax: (level: number) => FOOD_PER_COPPER * DAILY_COPPER_PER_LEVEL * level,
  getDayDonateCopper: (level: number) => 1000 * level,
  getDayDonateFood: (level: number) => 2500 * level,
};
