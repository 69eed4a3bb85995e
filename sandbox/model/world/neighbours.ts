import { deeds, type Lord } from '../../core';
import { locationOf } from '../lord/location';
import { profileOf } from '../lord/profile';
import { byDistance, type City, fiefCellIn, homeCityFor } from './world';

/** What `relocateFief` takes to move a lord's fief into a city's ground. */
export function locationIn(city: City, lord: Lord) {
  const { id: cityId, name: cityName, type: cityType, effectType } = city;
  return { ...fiefCellIn(city, lord), cityId, cityName, cityType, effectType };
}

/** Gives a lord who is not yet online his first place on the map. */
export function settle(lord: Lord): void {
  Object.assign(locationOf(lord), locationIn(homeCityFor(lord, profileOf(lord).nationId), lord));
  deeds.emit(lord, 'estateChanged', undefined);
}

/** The realm's other lords, nearest first. */
export function neighboursOf(lord: Lord): Lord[] {
  const others = lord.realm.lords.filter((other) => other !== lord).map((other) => ({ ...locationOf(other), other }));
  return byDistance(locationOf(lord), others).map(({ other }) => other);
}
