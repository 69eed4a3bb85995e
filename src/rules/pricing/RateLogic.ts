/** How many units an amount takes up, the last one begun counting whole; 0 when the unit is 0. */
export function startedUnits(amount: number, unit: number): number {
  return unit === 0 ? 0 : Math.ceil(amount / unit);
}

/** The two conversions into gold that every price preview builds on. */
export const RateLogic = {
  /** Gold per cost unit. */
  normalRate: 3,
  /** Resource units per gold. */
  abnormalRate: 1,

  GoldRate(units: number): number {
    return units > 0 ? Math.trunc(units * RateLogic.normalRate) : 0;
  },

  GoldByRes(amount: number): number {
    return amount > 0 ? startedUnits(amount, RateLogic.abnormalRate) : 0;
  },
};
