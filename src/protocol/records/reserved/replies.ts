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

/** A yes or a no. */
export const BooleanResponse = reply('BooleanResponse', { result: bool });
export type BooleanResponse = Infer<typeof BooleanResponse>;

/** A text and its address. */
export const ContentResponse = reply('ContentResponse', { url: string, content: string });
export type ContentResponse = Infer<typeof ContentResponse>;

/** A generated account. */
export const QuickRegisterResponse = reply('QuickRegisterResponse', { account: string, password: string });
export type QuickRegisterResponse = Infer<typeof QuickRegisterResponse>;

/** A price in gold. */
export const GoldNeedResponse = reply('GoldNeedResponse', { needGolds: int });
export type GoldNeedResponse = Infer<typeof GoldNeedResponse>;

/** The way to pay. */
export const PayWayResponse = reply('PayWayResponse', { failDesc: string, useTamskPayment: bool, success: bool });
export type PayWayResponse = Infer<typeof PayWayResponse>;

/** The whole bag. */
export const PlayerItemsResponse = reply('PlayerItemsResponse', { playerItems: list(PlayerItem) });
export type PlayerItemsResponse = Infer<typeof PlayerItemsResponse>;

/** What using an item gave. */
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

/** One hero. */
export const HeroResponse = reply('HeroResponse', { hero: HeroBean });
export type HeroResponse = Infer<typeof HeroResponse>;

/** The points of a rank-up. */
export const HerogetWineAttrPointResponse = reply('HerogetWineAttrPointResponse', { pointNum: int });
export type HerogetWineAttrPointResponse = Infer<typeof HerogetWineAttrPointResponse>;

/** A treasury's stock. */
export const ExchequerInfoResponse = reply('ExchequerInfoResponse', { copper: long, food: long });
export type ExchequerInfoResponse = Infer<typeof ExchequerInfoResponse>;

/** One building slot. */
export const BuildingInfoResponse = reply('BuildingInfoResponse', { building: BuildingBean });
export type BuildingInfoResponse = Infer<typeof BuildingInfoResponse>;

/** The building types on offer. */
export const BuildingTypeListResponse = reply('BuildingTypeListResponse', { buildingTypes: list(int) });
export type BuildingTypeListResponse = Infer<typeof BuildingTypeListResponse>;

/** The orders of a barracks. */
export const ProduceListResponse = reply('ProduceListResponse', { produces: list(ProduceBean) });
export type ProduceListResponse = Infer<typeof ProduceListResponse>;

/** One technology. */
export const TechInfoResponse = reply('TechInfoResponse', { tech: TechBean });
export type TechInfoResponse = Infer<typeof TechInfoResponse>;

/** The idle troops. */
export const PlayerTroopsResponse = reply('PlayerTroopsResponse', { playerTroops: list(PlayerTroop) });
export type PlayerTroopsResponse = Infer<typeof PlayerTroopsResponse>;

/** The kinds of troops on offer. */
export const TroopTypeListResponse = reply('TroopTypeListResponse', { troops: list(TroopBean) });
export type TroopTypeListResponse = Infer<typeof TroopTypeListResponse>;

/** The kinds of equipment. */
export const EquipDatasResponse = reply('EquipDatasResponse', { equipDatas: list(EquipBean) });
export type EquipDatasResponse = Infer<typeof EquipDatasResponse>;

/** The state of sweeping, with its prices. */
export const SweepInfoResponse = reply('SweepInfoResponse', {
  addNeedGold: int,
  copper: int,
  gold: int,
  remains: int,
  todayCount: int,
  sweeps: list(SweepBean),
});
export type SweepInfoResponse = Infer<typeof SweepInfoResponse>;

/** The fighters that a nation fields. */
export const NationFighterSetResponse = reply('NationFighterSetResponse', { beans: list(NationAttackPlayer) });
export type NationFighterSetResponse = Infer<typeof NationFighterSetResponse>;

/** Past challenges for military offices. */
export const NationReportsResponse = reply('NationReportsResponse', { historyReports: list(NationAttackReport) });
export type NationReportsResponse = Infer<typeof NationReportsResponse>;
