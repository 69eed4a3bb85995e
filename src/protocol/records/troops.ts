import { bool, type Infer, int, list, long, record, reply } from '../wire';
import { PlayerTroop } from './common';

/** All that a fief has idle, not only what changed. */
export const PlayerTroopsUpdate = record('PlayerTroopsUpdate', { fiefId: int, playerTroops: list(PlayerTroop) });
export type PlayerTroopsUpdate = Infer<typeof PlayerTroopsUpdate>;

/** One order of a barracks. */
export const ProduceBean = record('ProduceBean', {
  allFinishTime: long,
  /** Troops made so far, out of `number`. */
  curr: int,
  /** Milliseconds per troop. */
  mills: long,
  nextFinishTime: long,
  number: int,
  remainMills: long,
  /** Which troops, by id. */
  type: int,
});
export type ProduceBean = Infer<typeof ProduceBean>;

/** The queue of the barracks at `position`. */
export const ProduceInfoBean = record('ProduceInfoBean', {
  position: int,
  noPopulation: bool,
  produces: list(ProduceBean),
});
export type ProduceInfoBean = Infer<typeof ProduceInfoBean>;

export const ProduceInfoUpdate = record('ProduceInfoUpdate', { fiefId: int, produceInfo: ProduceInfoBean });
export type ProduceInfoUpdate = Infer<typeof ProduceInfoUpdate>;

/** The wounded of one kind of troops, cured `num` at a time in cycles of `mins` minutes. */
export const InjurePlayerTroop = record('InjurePlayerTroop', {
  /** Per troop. */
  copper: int,
  count: int,
  food: int,
  mins: int,
  /** When the running cycle ends. */
  nextTime: long,
  num: int,
  troopId: int,
});
export type InjurePlayerTroop = Infer<typeof InjurePlayerTroop>;

export const InjureTroopsUpdate = record('InjureTroopsUpdate', { fiefId: int, playerTroops: list(InjurePlayerTroop) });
export type InjureTroopsUpdate = Infer<typeof InjureTroopsUpdate>;

export const InjureTroopListResponse = reply('InjureTroopListResponse', {
  /** The hospital's capacity. */
  upMax: int,
  troops: list(InjurePlayerTroop),
});
export type InjureTroopListResponse = Infer<typeof InjureTroopListResponse>;

export const CureFundUpdate = record('CureFundUpdate', { cureFund: int, maxFund: int });
export type CureFundUpdate = Infer<typeof CureFundUpdate>;

/** Upkeep: in `time` minutes a single troop uses up `count` food. */
export const PlayerTroopRule = record('PlayerTroopRule', { count: int, time: int, troopId: int });
export type PlayerTroopRule = Infer<typeof PlayerTroopRule>;

export const PlayerTroopsRuleResponse = reply('PlayerTroopsRuleResponse', { playerTroops: list(PlayerTroopRule) });
export type PlayerTroopsRuleResponse = Infer<typeof PlayerTroopsRuleResponse>;

/** The troops that a top-up gave one hero. */
export const TroopAddBean = record('TroopAddBean', { addTroop: int, heroId: int, preTroop: int });
export type TroopAddBean = Infer<typeof TroopAddBean>;

export const AddBattleTroopsResponse = reply('AddBattleTroopsResponse', {
  /** Absent when no hero was chosen, empty when nothing could be added. */
  troopAdds: list(TroopAddBean),
});
export type AddBattleTroopsResponse = Infer<typeof AddBattleTroopsResponse>;
