// No message gives these replies a layout, so most of their wire types follow from the names of the fields.

import { bool, type Infer, int, list, long, reply, string } from '@/protocol/wire';
import { BuildingBean } from '../buildings';
import { SweepBean } from '../camps';
import { PlayerItem, PlayerTroop } from '../common';
import { EquipBean } from '../equipment';
import { HeroBean } from '../heroes';
import { TechBean } from '../research';
import { ProduceBean } from '../troops';
import { NationAttackPlayer, NationAttackReport } from './battles';
import { TroopBean } from './tables';

/**
 * The schema constant and the type inferred from it share one name, which TypeScript allows
 * because values and types have separate namespaces. Change fields in the schema only; the type
 * follows. The string repeats the constant's name, and a rename of the identifier does not reach
 * it.
 */
export const BooleanResponse = reply('BooleanResponse', { result: bool });
export type BooleanResponse = Infer<typeof BooleanResponse>;

export const ContentResponse = reply('ContentResponse', { url: string, content: string });
export type ContentResponse = Infer<typeof ContentResponse>;

/**
 * Holds a login secret, so keep the decoded object out of logs, as with `passToken` in
 * `SignInResponse`.
 */
export const QuickRegisterResponse = reply('QuickRegisterResponse', { account: string, password: string });
export type QuickRegisterResponse = Infer<typeof QuickRegisterResponse>;

export const GoldNeedResponse = reply('GoldNeedResponse', { needGolds: int });
export type GoldNeedResponse = Infer<typeof GoldNeedResponse>;

export const PayWayResponse = reply('PayWayResponse', { failDesc: string, useTamskPayment: bool, success: bool });
export type PayWayResponse = Infer<typeof PayWayResponse>;

export const PlayerItemsResponse = reply('PlayerItemsResponse', { playerItems: list(PlayerItem) });
export type PlayerItemsResponse = Infer<typeof PlayerItemsResponse>;

export const UseItemResponse = reply('UseItemResponse', {
  copper: int,
  food: int,
  gold: int,
  honor: int,
  prestige: int,
  silver: int,
  items: list(PlayerItem),
});
export type UseItemResponse = Infer<typeof UseItemResponse>;

export const HeroResponse = reply('HeroResponse', { hero: HeroBean });
export type HeroResponse = Infer<typeof HeroResponse>;

export const HerogetWineAttrPointResponse = reply('HerogetWineAttrPointResponse', { pointNum: int });
export type HerogetWineAttrPointResponse = Infer<typeof HerogetWineAttrPointResponse>;

/**
 * Both amounts are `long`, as in `ResourceBean`, while `UseItemResponse` and `SweepInfoResponse`
 * declare `copper` as `int`. The fields share a name but not a wire type.
 */
export const ExchequerInfoResponse = reply('ExchequerInfoResponse', { copper: long, food: long });
export type ExchequerInfoResponse = Infer<typeof ExchequerInfoResponse>;

export const BuildingInfoResponse = reply('BuildingInfoResponse', { building: BuildingBean });
export type BuildingInfoResponse = Infer<typeof BuildingInfoResponse>;

/**
 * Bare type numbers, not `BuildingBean` entries, so anything else about a building has to come
 * from elsewhere.
 */
export const BuildingTypeListResponse = reply('BuildingTypeListResponse', { buildingTypes: list(int) });
export type BuildingTypeListResponse = Infer<typeof BuildingTypeListResponse>;

/**
 * The orders arrive without a fief or a barracks position, which `ProduceInfoUpdate` does carry.
 * Whoever handles this reply must already know which barracks it is about.
 */
export const ProduceListResponse = reply('ProduceListResponse', { produces: list(ProduceBean) });
export type ProduceListResponse = Infer<typeof ProduceListResponse>;

export const TechInfoResponse = reply('TechInfoResponse', { tech: TechBean });
export type TechInfoResponse = Infer<typeof TechInfoResponse>;

/**
 * Unlike `PlayerTroopsUpdate`, this names no fief, so the list alone does not tell where the
 * troops are.
 */
export const PlayerTroopsResponse = reply('PlayerTroopsResponse', { playerTroops: list(PlayerTroop) });
export type PlayerTroopsResponse = Infer<typeof PlayerTroopsResponse>;

/**
 * Uses `TroopBean` from the tables beside this module, not `TroopDataBean` from the rule tables.
 * The kind of troops is therefore under `troopId`, not `id`.
 */
export const TroopTypeListResponse = reply('TroopTypeListResponse', { troops: list(TroopBean) });
export type TroopTypeListResponse = Infer<typeof TroopTypeListResponse>;

export const EquipDatasResponse = reply('EquipDatasResponse', { equipDatas: list(EquipBean) });
export type EquipDatasResponse = Infer<typeof EquipDatasResponse>;

/**
 * A shape of its own, separate from the `SweepInfoBean` in the login snapshot: a field added to
 * one does not appear in the other.
 */
export const SweepInfoResponse = reply('SweepInfoResponse', {
  addNeedGold: int,
  copper: int,
  gold: int,
  remains: int,
  todayCount: int,
  sweeps: list(SweepBean),
});
export type SweepInfoResponse = Infer<typeof SweepInfoResponse>;

/**
 * `NationAttackPlayer` comes from the `battles` module in this folder, not from the one a level up
 * that the login snapshot imports.
 */
export const NationFighterSetResponse = reply('NationFighterSetResponse', { beans: list(NationAttackPlayer) });
export type NationFighterSetResponse = Infer<typeof NationFighterSetResponse>;

export const NationReportsResponse = reply('NationReportsResponse', { historyReports: list(NationAttackReport) });
export type NationReportsResponse = Infer<typeof NationReportsResponse>;
