/*
 * Binds the hero formulas of the rules layer to the live player. Three small wrappers look up what
 * a formula needs, such as worn pieces, technology values or the player record, at the moment of
 * the call, so nothing is cached here. Formulas that need no such lookup are passed on unchanged.
 */
import { EquipManager } from '@/game/equipment/EquipManager';
import { playerRecord } from '@/game/state/playerRecord';
import { TechManager } from '@/game/tech/TechManager';
import type { HeroBean } from '@/protocol';
import { HeroUtil as formulas, type HeroBonuses, type WornPieces } from '@/rules/heroes/HeroUtil';

const wornBy = (hero: HeroBean) => EquipManager.instance.getEquips(hero.id);
const techValue = (type: number) => TechManager.instance.getFuncValue(type);

/**
 * Without equipment the formula gets an empty list of pieces, so both answers come from the same
 * code.
 */
const attribute = (formula: (hero: HeroBean, worn: WornPieces) => number) => (hero: HeroBean, withEquip: boolean) =>
  formula(hero, withEquip ? wornBy(hero) : []);

const ofEquipment = (formula: (worn: WornPieces) => number) => (hero: HeroBean) => formula(wornBy(hero));

/**
 * `techValue` is handed over as a function, so the formula itself picks which technologies to look
 * up.
 */
const withBonuses = (formula: (hero: HeroBean, bonuses: HeroBonuses) => number) => (hero: HeroBean) =>
  formula(hero, { worn: wornBy(hero), techValue, lord: playerRecord.value });

/** The hero formulas, applied to the player's own equipment, technologies and rank. */
export const HeroUtil = {
  getPower: attribute(formulas.getPower),
  getIntelli: attribute(formulas.getIntelli),
  getManage: attribute(formulas.getManage),
  getGlamour: formulas.getGlamour,
  getPolitics: formulas.getPolitics,

  getPowerEquip: ofEquipment(formulas.getPowerEquip),
  getIntelliEquip: ofEquipment(formulas.getIntelliEquip),
  getManageEquip: ofEquipment(formulas.getManageEquip),
  getHeroEquipAttack: ofEquipment(formulas.getHeroEquipAttack),
  getHeroEquipDefence: ofEquipment(formulas.getHeroEquipDefence),
  getHeroEquipHp: ofEquipment(formulas.getHeroEquipHp),

  /** A technology's bonus as a fraction. */
  getTechValue: (type: number) => techValue(type) / 100,
  getTechValueAdd: techValue,
  // The formula gets the raw lookup, not the fraction of `getTechValue`: a stored 15 arrives as
  // 15, not 0.15.
  getTroopTechValue: (troopType: number) => formulas.getTroopTechValue(troopType, techValue),

  getMaxTroop: withBonuses(formulas.getMaxTroop),
  getHeroAttackValue: withBonuses(formulas.getHeroAttackValue),
  getHeroDefenceValue: withBonuses(formulas.getHeroDefenceValue),
  getHeroHpValue: withBonuses(formulas.getHeroHpValue),
  getHeroBattleValue: withBonuses(formulas.getHeroBattleValue),
  getSuccess: formulas.getSuccess,
};
