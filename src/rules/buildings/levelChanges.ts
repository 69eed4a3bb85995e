import { BuildingConstants, type BuildingGoldInfoResponse } from '@/protocol';
import { BarracksInfo } from '../troops/BarracksInfo';
import { BarracksTypeManager } from '../troops/BarracksTypeManager';
import { BarrakcsManager } from '../troops/BarrakcsManager';
import { BuildingTypeManager } from './BuildingTypeManager';

const { HALL_BUILDING_TYPE, HOUSES_BUILDING_TYPE, FARM_BUILDING_TYPE, ACADEMY_BUILDING_TYPE } = BuildingConstants;
const PRODUCERS: readonly number[] = [HOUSES_BUILDING_TYPE, FARM_BUILDING_TYPE, ACADEMY_BUILDING_TYPE];

/** One figure of a building at two of its levels. */
export interface LevelChange {
  readonly before: number;
  readonly after: number;
}

/** A figure that holds for one troop, or one kind of troop. */
export interface TroopChange extends LevelChange {
  readonly troop: string;
}

type CureList = BuildingGoldInfoResponse['curebuilding'];

const differs = ({ before, after }: LevelChange) => before !== after;

export const nextLevel = (level: number) => Math.min(level + 1, BuildingConstants.MAX_BUILDING_LEVEL);

/** A level without a rule, such as 0, counts as nothing. */
function ruleChange(column: 'level' | 'designateMax' | 'effectNumber', type: number, from: number, to: number) {
  const at = (level: number) => BuildingTypeManager.instance.getRule(type, level)?.[column] ?? 0;
  return { before: at(from), after: at(to) };
}

/** The limit that the building raises; the hall's is its own level. */
export function limitChange(type: number, from: number, to: number): LevelChange {
  return ruleChange(type === HALL_BUILDING_TYPE ? 'level' : 'designateMax', type, from, to);
}

/** The hourly output of houses, a farm or an academy, if it changes. */
export function outputChanges(type: number, from: number, to: number): LevelChange[] {
  return PRODUCERS.includes(type) ? [ruleChange('effectNumber', type, from, to)].filter(differs) : [];
}

/** The seconds taken off recruiting, for each kind of troop for which they change. */
export function recruitChanges(type: number, from: number, to: number): TroopChange[] {
  const changes = BarracksInfo.instance.getTroopTypesOfBuilding(type).flatMap((troopType) => {
    const [first] = BarracksTypeManager.instance.getTroopOfType(troopType);
    if (!first) return [];
    const at = (level: number) => BarrakcsManager.instance.getruletroop(type, level, first.id);
    return { troop: BarracksInfo.instance.getTroopTypeName(troopType), before: at(from), after: at(to) };
  });
  return changes.filter(differs);
}

/** The wounded cured in a minute, for each troop for which two of a hospital's lists differ. */
export function cureChanges(from: CureList, to: CureList): TroopChange[] {
  const changes = (to ?? []).flatMap((cure, index) => {
    if (!cure) return [];
    const troop = BarracksTypeManager.instance.getTroopData(cure.type)?.name ?? '';
    return { troop, before: from?.[index]?.cureNum ?? 0, after: cure.cureNum };
  });
  return changes.filter(differs);
}
