/*
 * Declares the shapes for the games of chance: the wheels, the lottery and the dice. For a wheel,
 * the slots arrive first and the result of a turn only points into them, so a client has to keep
 * the latest `rris`. The lottery and the dice instead send what was won in the result. Daily
 * limits travel as counts of turns used and allowed, or for the dice inside `DiceInfoBean`.
 */
import { bool, type Infer, int, list, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem } from './common';

export const RouletteItemBean = record('RouletteItemBean', {
  item: PlayerItem,
  position: int,
  index: int,
  paySumAbleGot: int,
  goodItem: bool,
  chance: int,
});
export type RouletteItemBean = Infer<typeof RouletteItemBean>;

/** For both wheels, the free one and the one that costs gold. */
export const RouletteResponse = reply('RouletteResponse', {
  dayMaxCount: int,
  /** Its lines are joined by "$". */
  desc: string,
  /** On the gold wheel, pays for a turn in place of `turnNeedGold`. */
  needItem: string,
  needItemCount: int,
  refreshGold: int,
  turnNeedGold: int,
  usedCount: int,
  rris: list(RouletteItemBean),
});
export type RouletteResponse = Infer<typeof RouletteResponse>;

/** A wheel's slots after a refresh. */
export const RouletteItemResponse = reply('RouletteItemResponse', { rris: list(RouletteItemBean) });
export type RouletteItemResponse = Infer<typeof RouletteItemResponse>;

/**
 * The same content as `RouletteItemResponse`, but declared as a record and not as a reply.
 */
export const RouletteUpdate = record('RouletteUpdate', { rris: list(RouletteItemBean) });
export type RouletteUpdate = Infer<typeof RouletteUpdate>;

/**
 * Names no prize. Counting from 1, a `position` of 3 is the third slot, `rris[2]` in an array.
 */
export const TurnOneInfoResponse = reply('TurnOneInfoResponse', {
  /** The winner among the `rris`, counted from 1. */
  position: int,
});
export type TurnOneInfoResponse = Infer<typeof TurnOneInfoResponse>;

/** Each of the `items` has its `chance`. */
export const OpenLotteryResponse = reply('OpenLotteryResponse', {
  dayMaxCount: int,
  usedCount: int,
  items: list(PlayerItem),
  chance: list(int),
});
export type OpenLotteryResponse = Infer<typeof OpenLotteryResponse>;

/**
 * Check `success` before the rest: `failDesc` belongs to a failure.
 */
export const LotteryResponse = reply('LotteryResponse', { failDesc: string, success: bool, items: list(PlayerItem) });
export type LotteryResponse = Infer<typeof LotteryResponse>;

export const DiceInfoBean = record('DiceInfoBean', {
  diceCanNum: int,
  diceCurNum: int,
  diceLevel: int,
  diceMaxNum: int,
});
export type DiceInfoBean = Infer<typeof DiceInfoBean>;

export const DiceCellBean = record('DiceCellBean', { desc: string, diceIcon: string });
export type DiceCellBean = Infer<typeof DiceCellBean>;

/**
 * `hero` is a string here, not the `HeroBean` that `OpenChestResponse` has, so the two cannot
 * share code that reads the hero.
 */
export const DiceItemBean = record('DiceItemBean', {
  copper: int,
  exp: int,
  food: int,
  gold: int,
  hero: string,
  silver: int,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
});
export type DiceItemBean = Infer<typeof DiceItemBean>;

/**
 * The level appears twice, here and within `dice`.
 */
export const DiceListResponse = reply('DiceListResponse', {
  dice: DiceInfoBean,
  diceLevel: int,
  cells: list(DiceCellBean),
});
export type DiceListResponse = Infer<typeof DiceListResponse>;

/**
 * `list` holds whole bundles, each with its own currencies, equipment and items, so totals have to
 * be summed over the entries.
 */
export const DiceResponse = reply('DiceResponse', {
  dice: DiceInfoBean,
  diceNum: int,
  level: int,
  list: list(DiceItemBean),
});
export type DiceResponse = Infer<typeof DiceResponse>;

export const DiceBeanResponse = reply('DiceBeanResponse', { dice: DiceInfoBean });
export type DiceBeanResponse = Infer<typeof DiceBeanResponse>;
