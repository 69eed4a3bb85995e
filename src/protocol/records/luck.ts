import { bool, type Infer, int, list, record, reply, string } from '../wire';
import { KeyValueBean, PlayerItem } from './common';

/** One slot of a prize wheel. */
export const RouletteItemBean = record('RouletteItemBean', {
  item: PlayerItem,
  position: int,
  index: int,
  paySumAbleGot: int,
  goodItem: bool,
  chance: int,
});
export type RouletteItemBean = Infer<typeof RouletteItemBean>;

/** The state of the free wheel or the gold wheel. */
export const RouletteResponse = reply('RouletteResponse', {
  dayMaxCount: int,
  /** "$" starts a new line. */
  desc: string,
  /** Pays for a turn of the gold wheel; without one, a turn costs `turnNeedGold`. */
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

/** A wheel's slots changed. */
export const RouletteUpdate = record('RouletteUpdate', { rris: list(RouletteItemBean) });
export type RouletteUpdate = Infer<typeof RouletteUpdate>;

/** The outcome of a turn. */
export const TurnOneInfoResponse = reply('TurnOneInfoResponse', {
  /** The winner among the `rris`, counted from 1. */
  position: int,
});
export type TurnOneInfoResponse = Infer<typeof TurnOneInfoResponse>;

/** The state of the recharge lottery, with one chance per prize. */
export const OpenLotteryResponse = reply('OpenLotteryResponse', {
  dayMaxCount: int,
  usedCount: int,
  items: list(PlayerItem),
  chance: list(int),
});
export type OpenLotteryResponse = Infer<typeof OpenLotteryResponse>;

/** The outcome of a draw of the recharge lottery. */
export const LotteryResponse = reply('LotteryResponse', { failDesc: string, success: bool, items: list(PlayerItem) });
export type LotteryResponse = Infer<typeof LotteryResponse>;

/** The player's state in the dice game. */
export const DiceInfoBean = record('DiceInfoBean', {
  diceCanNum: int,
  diceCurNum: int,
  diceLevel: int,
  diceMaxNum: int,
});
export type DiceInfoBean = Infer<typeof DiceInfoBean>;

/** One cell of the dice board. */
export const DiceCellBean = record('DiceCellBean', { desc: string, diceIcon: string });
export type DiceCellBean = Infer<typeof DiceCellBean>;

/** A reward of the dice game. */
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

/** The dice board. */
export const DiceListResponse = reply('DiceListResponse', {
  dice: DiceInfoBean,
  diceLevel: int,
  cells: list(DiceCellBean),
});
export type DiceListResponse = Infer<typeof DiceListResponse>;

/** The outcome of a throw. */
export const DiceResponse = reply('DiceResponse', {
  dice: DiceInfoBean,
  diceNum: int,
  level: int,
  list: list(DiceItemBean),
});
export type DiceResponse = Infer<typeof DiceResponse>;

/** The state of the dice game alone. */
export const DiceBeanResponse = reply('DiceBeanResponse', { dice: DiceInfoBean });
export type DiceBeanResponse = Infer<typeof DiceBeanResponse>;
