/*
 * Gathers a lord's fief into one client record, and handles a change of its location. `fiefRecord`
 * reads state that other modules hold, and the resources are settled up to the present as it does
 * so. `relocateFief` alters the stored location in place first, so the record it then pushes
 * already shows the new one.
 */
import { BakCityEffectBean, BakFiefResourceBean, FiefDataBean } from '@/protocol';
import { deeds, type Lord } from '../../core';
import { UPDATED } from '../changes';
import { fiefCard, fiefOf } from '../fief/fief';
import { idleTroops, woundedTroops } from '../fief/troops';
import { heroesOf } from '../heroes/heroes';
import { fiefBuffs } from '../lord/buffs';
import { type FiefLocation, locationOf } from '../lord/location';
import { updateProfile } from '../lord/profile';
import { resourcesOf } from './resources';

declare module '../../core/deeds' {
  interface Deeds {
    fiefMoved: undefined;
  }
}

/** The fief with all that is in it. */
export function fiefRecord(lord: Lord): FiefDataBean {
  const { cityName, cityType, effectType } = locationOf(lord);
  return FiefDataBean.create({
    cityName,
    cityType,
    effect: BakCityEffectBean.create({ effectType }),
    fief: fiefCard(lord),
    fiefResource: BakFiefResourceBean.create(resourcesOf(lord)),
    buffers: fiefBuffs(lord),
    buildings: fiefOf(lord).buildings,
    heros: heroesOf(lord),
    injureTroops: woundedTroops(lord),
    playerTroops: idleTroops(lord),
    produceInfos: fiefOf(lord).production,
  });
}

/** Moves or renames the fief. */
export function relocateFief(lord: Lord, changes: Partial<FiefLocation>): void {
  Object.assign(locationOf(lord), changes);
  // The city's effect feeds the hourly rates, so this comes before the record is built:
  // `resources.ts` settles the past hours at the old rates, then stores the new ones.
  deeds.emit(lord, 'estateChanged', undefined);
  lord.push('FiefDataUpdate', { fiefData: fiefRecord(lord), updateType: UPDATED });
  updateProfile(lord, {});
  deeds.emit(lord, 'fiefMoved', undefined);
}
