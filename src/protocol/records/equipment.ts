import { bool, float, type Infer, int, list, record, reply, string } from '../wire';
import { PlayerItem } from './common';

/** An item that decomposing gives, in a number within a range. */
export const DepartItemBean = record('DepartItemBean', { item: string, itemMax: int, itemMin: int });
export type DepartItemBean = Infer<typeof DepartItemBean>;

/** What is left of a piece that is taken apart. */
export const DepartEquipBean = record('DepartEquipBean', {
  copper: int,
  food: int,
  qiangHuaShi: int,
  items: list(DepartItemBean),
});
export type DepartEquipBean = Infer<typeof DepartEquipBean>;

/** A piece that the player owns. Each `…Add` is a bonus, each `…Stren` its gain from strengthening. */
export const PlayerEquipBean = record('PlayerEquipBean', {
  attackAdd: int,
  attackStren: int,
  /** Strengthening once takes this and `itemCount` stones. */
  copper: int,
  defendAdd: int,
  defendStren: int,
  depart: DepartEquipBean,
  /** The kind; the piece itself is `id`. */
  equipId: string,
  /** Who wears it; below 1, nobody does. */
  heroId: int,
  hpAdd: int,
  hpStren: int,
  id: int,
  intelliAdd: int,
  intelliStren: int,
  itemCount: int,
  level: int,
  manageAdd: int,
  manageStren: int,
  nextEquipId: string,
  powerAdd: int,
  powerStren: int,
  maxLevel: bool,
  /** From this level on, strengthening a good piece takes `gold`. */
  flagLv: int,
  gold: int,
  quality: int,
  icon: string,
});
export type PlayerEquipBean = Infer<typeof PlayerEquipBean>;

export const EquipUpdate = record('EquipUpdate', { playerEquip: PlayerEquipBean, updateType: int });
export type EquipUpdate = Infer<typeof EquipUpdate>;

/** How a kind of equipment advances to a better one. */
export const EquipChangeBean = record('EquipChangeBean', {
  afterChangeId: string,
  /** The chance of success in percent, as the rule table words it. */
  rate: string,
  icon: string,
  needItems: list(PlayerItem),
});
export type EquipChangeBean = Infer<typeof EquipChangeBean>;

/** A kind of equipment, from the rule tables. */
export const EquipBean = record('EquipBean', {
  attackAdd: int,
  defendAdd: int,
  desc: string,
  equipId: string,
  hpAdd: int,
  initLevel: int,
  intelliAdd: int,
  manageAdd: int,
  name: string,
  part: int,
  powerAdd: int,
  requireLevel: int,
  /** Only kinds that can advance have it. */
  changeBean: EquipChangeBean,
  flagLv: int,
  quality: int,
  icon: string,
});
export type EquipBean = Infer<typeof EquipBean>;

export const EquipChangeResponse = reply('EquipChangeResponse', { success: bool });
export type EquipChangeResponse = Infer<typeof EquipChangeResponse>;

/** Up to ten texts, one for each strengthening that was done. */
export const EquipUpgradeInfoResponse = reply('EquipUpgradeInfoResponse', { equipUpgradeRecords: list(string) });
export type EquipUpgradeInfoResponse = Infer<typeof EquipUpgradeInfoResponse>;

/** The cost and the odds of strengthening one part at one level. */
export const EquipBaseRuleBean = record('EquipBaseRuleBean', {
  copper: int,
  gold: int,
  items: int,
  level: int,
  part: int,
  rate: float,
  successRate: float,
});
export type EquipBaseRuleBean = Infer<typeof EquipBaseRuleBean>;

/** How many of ten strengthenings are sure to succeed, between two levels. */
export const EquipStrenthBean = record('EquipStrenthBean', { endLv: int, safeSuccessRate: int, startLv: int });
export type EquipStrenthBean = Infer<typeof EquipStrenthBean>;
