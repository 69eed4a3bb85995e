import { FieldData } from '@/game/state/FieldData';
import { BuildingConstants } from '@/protocol';
import { BarrakcsManager } from '@/rules/troops/BarrakcsManager';

const { INFANTRY_BUILDING_TYPE, ARCHER_BUILDING_TYPE } = BuildingConstants;

/** 1 even without such a building. */
export function getBarracksMaxLevel(buildingType: number): number {
  return BarrakcsManager.instance.getMaxLevel(FieldData.instance.buildings, buildingType);
}

/** The seconds that the troop buildings of a type in the fief in view take off recruiting one troop. */
export function getBarracksRule(buildingType: number, troopId: number): number {
  return BarrakcsManager.instance.getReduction(FieldData.instance.buildings, buildingType, troopId);
}

export const getInfantryMaxLevel = () => getBarracksMaxLevel(INFANTRY_BUILDING_TYPE);
export const getArcherMaxLevel = () => getBarracksMaxLevel(ARCHER_BUILDING_TYPE);
export const getInfantryRule = (troopId: number) => getBarracksRule(INFANTRY_BUILDING_TYPE, troopId);
export const getArcherRule = (troopId: number) => getBarracksRule(ARCHER_BUILDING_TYPE, troopId);
