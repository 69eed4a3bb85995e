import { RateLogic, startedUnits } from './RateLogic';
import { ResourceLogic } from './ResourceLogic';

export const TechLogic = {
  /** The gold that replaces the copper price of a research level. */
  upLvNeedGold(copper: number, playerLevel: number): number {
    return RateLogic.GoldRate(startedUnits(copper, ResourceLogic.oneGoldBuyCopper(playerLevel)));
  },
};
