/*
 * Works out the terms on which a troop can be recruited: which building it needs, whether that is
 * high enough, how many can be had and what shortens the time. The figures are read from the
 * game's managers at each call and nothing is kept, so a caller that wants steady limits must hold
 * on to the result. Sending the order is also done here, for both the camp and RecruitView.
 */
import { VipData } from '@/game/player/VipData';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { TechManager } from '@/game/tech/TechManager';
import { getBarracksMaxLevel, getBarracksRule } from '@/game/troops/barracks';
import { CityUtil } from '@/game/world/CityUtil';
import { MinMapData } from '@/game/world/MinMapData';
import { request } from '@/net';
import { BuildingConstants, CityConstants, TechConstants, TroopConstants, type TroopDataBean } from '@/protocol';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { batchCap, type RecruitCuts, recruitLimit } from '@/rules/troops/recruiting';
import { ask } from '@/ui';

const { ARCHER_BUILDING_TYPE, INFANTRY_BUILDING_TYPE } = BuildingConstants;

/** The rules of those troops that have one. */
export function troopRules(ids: readonly number[]): TroopDataBean[] {
  // An id without a rule becomes an empty list, which `flatMap` drops, so the result may be
  // shorter than `ids`.
  return ids.flatMap((id) => BarracksTypeManager.instance.getTroopData(id) ?? []);
}

/** The type of building that recruits a troop. */
export function buildingTypeOf({ id }: TroopDataBean): number {
  const type = BarracksInfo.instance.getBuildingTypeOfTroop(id);
  // Everything that is not an archer troop falls to the infantry building, including ids for which
  // no type is found.
  return type === ARCHER_BUILDING_TYPE ? type : INFANTRY_BUILDING_TYPE;
}

/**
 * The level needed is itself enough: a troop of level 12 opens at 12. The camp passes the type of
 * the selected barracks, so a high archer building does not unlock anything at the infantry one.
 */
export function isUnlocked(troop: TroopDataBean, buildingType = buildingTypeOf(troop)): boolean {
  return getBarracksMaxLevel(buildingType) >= troop.buildingLevel;
}

/** The size of a full batch (`max`), and how much of it the lord can recruit now (`cap`). */
export function recruitRange(troop: TroopDataBean, buildingType: number) {
  const store = Resources.instance;
  const max = batchCap(playerRecord.value.level, getBarracksMaxLevel(buildingType));
  // Free people are the ceiling less those in use: 11 and 8 leave 3, however much copper and food
  // there is.
  const cap = recruitLimit(troop, max, {
    freePeople:
      (store.getResourcesMaxBeanOFid(ResourceKeys.people) ?? 0) - store.getResourcesBeanOFid(ResourceKeys.people),
    copper: store.getResourcesBeanOFid(ResourceKeys.copper),
    food: store.getResourcesBeanOFid(ResourceKeys.food),
  });
  return { max, cap };
}

export function recruitCuts(troop: TroopDataBean, buildingType: number): RecruitCuts {
  const fief = FieldData.instance.curFiefDataBean;
  // Undefined without a current fief or when the map does not know its city; the city's cut is
  // then 0 and the others still count.
  const city = fief?.fief && MinMapData.instance.getCityNactionBeanById(fief.fief.cityId);
  return {
    city: city ? CityUtil.getFiefEffect(fief, CityConstants.EFFECT_TYPE_TROOP, city.nationId) : 0,
    vip: VipData.instance.getLowerHireTroopPercent(),
    tech: TechManager.instance.getFuncValue(TechConstants.IMPRESSMENT_TECH_TYPE),
    buildings: getBarracksRule(buildingType, troop.id),
  };
}

/**
 * The fief is read when the order is sent. `recruited` runs only once the server has accepted, and
 * may be left out if the caller has nothing to do then.
 */
export function recruit(position: number, troopId: number, count: number, recruited?: () => void) {
  const fiefId = FieldData.instance.lastId.value;
  const mode = TroopConstants.PRODUCE_TYPE_DIRECT;
  ask(request.troop_produceTroop(fiefId, position, troopId, count, mode, false), recruited);
}
