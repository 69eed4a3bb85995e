import { properties, texts } from '@/rules/text';
import { integer, integerGroups, integerList } from '../tables/cells';
import { troopName } from '../tables/troopName';

const barracks = properties('properties_barracks');
const troop = texts('troop');

const NO_TROOP_ID = -1;

/** The names of troops and the vocabulary of the barracks. */
export class BarracksInfo {
  static readonly instance = new BarracksInfo();

  getTroopName(id: number): string {
    return troopName(id);
  }

  getTroopDesc(id: number): string {
    return id === NO_TROOP_ID ? barracks('未配兵') : (troop.maybe(`troop.${id}.desc`) ?? '');
  }

  getTroopTypeName(troopType: number): string {
    return barracks(`troop_type.${troopType}`);
  }

  /** The recruitable troop ids, tier by tier. */
  getTiers(): number[][] {
    return integerGroups(barracks('troop_lv'));
  }

  getTroopIdsOfBuilding(buildingType: number): number[] {
    return integerList(barracks.maybe(`建筑类型.${buildingType}.建筑生产兵种ID`));
  }

  getTroopTypesOfBuilding(buildingType: number): number[] {
    return integerList(barracks.maybe(`建筑类型.${buildingType}.建筑生产兵种TYPE`));
  }

  /** The building type that recruits a troop; 0 when none does. */
  getBuildingTypeOfTroop(id: number): number {
    return integer(barracks.maybe(`troop_id.${id}`));
  }

  getUnlockText(id: number, buildingLevel: number): string {
    return barracks(`troop_unlock.${id}`, { lv: buildingLevel });
  }
}
