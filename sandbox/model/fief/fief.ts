import { type BuildingBean, ExceptionCode, FiefInfoBean, ProduceInfoBean } from '@/protocol';
import { BuildingTypeManager } from '@/rules/buildings/BuildingTypeManager';
import { Plot } from '@/rules/buildings/places';
import { sum } from '@/rules/numbers';
import { deeds, type Lord, lordState, refuse } from '../../core';
import { locationOf } from '../lord/location';
import { profileOf } from '../lord/profile';
import { firstBuildings } from './plots';

/** A lord has one fief, and its id is his own. */
export const fiefOf = lordState('fief', () => ({
  buildings: firstBuildings(),
  production: [ProduceInfoBean.create({ position: Plot.barracks, produces: [] })],
}));

/** The fief as an object of the world map. */
export function fiefCard(lord: Lord): FiefInfoBean {
  return FiefInfoBean.create({
    ...locationOf(lord),
    fiefId: lord.id,
    level: hallLevel(lord),
    ownerLevel: profileOf(lord).level,
    ownerName: lord.name,
  });
}

export function requireOwnFief(lord: Lord, fiefId: number): void {
  if (fiefId !== lord.id) refuse('封地不存在', ExceptionCode.FIEF_NONENTITY);
}

export function buildingAt(lord: Lord, position: number): BuildingBean {
  return fiefOf(lord).buildings.find((building) => building.position === position) ?? refuse('没有这块土地');
}

export const hallLevel = (lord: Lord) => buildingAt(lord, Plot.hall).level;

/** The fixed building of that type included. */
export function buildingsOfType(lord: Lord, type: number): BuildingBean[] {
  return fiefOf(lord).buildings.filter((building) => building.type === type);
}

function totalOf(column: 'effectNumber' | 'designateMax') {
  const rules = BuildingTypeManager.instance;
  return (lord: Lord, type: number) =>
    sum(buildingsOfType(lord, type).map(({ level }) => rules.getRule(type, level)?.[column] ?? 0));
}

/** What all buildings of a type yield in an hour, before any bonus. */
export const outputOf = totalOf('effectNumber');

/** What all buildings of a type add to the limit that they raise. */
export const capacityOf = totalOf('designateMax');

/** Changes the given fields of a slot. */
export function putBuilding(lord: Lord, position: number, changes: Partial<BuildingBean>): BuildingBean {
  const building = Object.assign(buildingAt(lord, position), changes);
  lord.push('BuildingUpdate', { fiefId: lord.id, building });
  if ('level' in changes || 'type' in changes) deeds.emit(lord, 'estateChanged', undefined);
  return building;
}

/** Replaces the recruiting queue at its position. */
export function putProduction(lord: Lord, produceInfo: ProduceInfoBean): void {
  const fief = fiefOf(lord);
  fief.production = [...fief.production.filter(({ position }) => position !== produceInfo.position), produceInfo];
  lord.push('ProduceInfoUpdate', { fiefId: lord.id, produceInfo });
  deeds.emit(lord, 'estateChanged', undefined);
}
