import { RateLogic, startedUnits } from './RateLogic';

const QUARTER_HOUR = 900;
const UNITS_PER_QUARTER_HOUR = 2;

function finishingPrice(seconds: number): number {
  return RateLogic.GoldRate(Math.max(startedUnits(seconds, QUARTER_HOUR), 1) * UNITS_PER_QUARTER_HOUR);
}

/** The gold that ends a wait of so many seconds at once. */
export const ProduceLogic = {
  getSpeedBuildingGoldCost: finishingPrice,
  getSpeedTechGoldCost: finishingPrice,
  getSpeedTroopGoldCost: finishingPrice,
  getSpeedAthleticGoldCost: (seconds: number) => (seconds > 0 ? finishingPrice(seconds) : 0),
};
