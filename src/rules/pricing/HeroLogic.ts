/*
 * Prices dealings with heroes and their troops in copper, gold or legion money. The hiring price
 * is the base: persuasion doubles it, and the gold variants convert copper at the lord's level,
 * counting a begun unit whole.
 */
import type { HeroBean } from '@/protocol';
import { RateLogic, startedUnits } from './RateLogic';
import { ResourceLogic } from './ResourceLogic';

const ATTRIBUTES_PER_PRICE_STEP = 300;
const COPPER_PER_PRICE_STEP = 10_000;
const LEGION_MONEY_PER_PERSUASION = 1000;
/** Curing a troop costs a fifth of recruiting it. */
const CURE_DIVISOR = 5;
const GOLD_PER_QUARTER_HOUR = 2;

type BaseAttributes = Pick<HeroBean, 'power' | 'intelli' | 'manage'>;

/** What hiring, persuading and curing cost. */
export const HeroLogic = {
  persuadeGoldRate: 1,
  cureInjureTroopRate: 1,

  hireNeedCopper({ power, intelli, manage }: BaseAttributes): number {
    return COPPER_PER_PRICE_STEP * startedUnits(power + intelli + manage, ATTRIBUTES_PER_PRICE_STEP);
  },

  persuadeNeedCopper(captive: BaseAttributes): number {
    return 2 * HeroLogic.hireNeedCopper(captive);
  },

  persuadeNeedGold(captive: BaseAttributes, lordLevel: number): number {
    // With 450 attribute points hiring costs 20000 copper and persuading 40000; at level 7 a gold
    // buys 701, so 57.06 becomes 58 gold.
    const gold = startedUnits(HeroLogic.persuadeNeedCopper(captive), ResourceLogic.oneGoldBuyCopper1(lordLevel));
    return RateLogic.GoldByRes(gold * HeroLogic.persuadeGoldRate);
  },

  /** Dearer with each persuasion that the lord has already tried for the legion. */
  legionPersuadeNeedLegionMoney(legionParNum: number): number {
    return LEGION_MONEY_PER_PERSUASION * (legionParNum + 1);
  },

  cureInjureTroopNeedCopper(count: number, troopCopper: number): number {
    // Not rounded here; the gold price rounds after converting.
    return (count * troopCopper) / CURE_DIVISOR;
  },

  cureInjureTroopNeedGold(count: number, troopCopper: number, lordLevel: number, minutes: number): number {
    const copper = HeroLogic.cureInjureTroopNeedCopper(count, troopCopper);
    const forCopper = startedUnits(copper, ResourceLogic.oneGoldBuyCopper(lordLevel));
    // Copper and time are rounded up separately before they are added: 31 minutes begin a third
    // quarter hour and cost 6.
    const forTime = GOLD_PER_QUARTER_HOUR * startedUnits(minutes, 15);
    return RateLogic.GoldByRes((forCopper + forTime) * HeroLogic.cureInjureTroopRate);
  },
};
