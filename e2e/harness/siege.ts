import type { Lord } from '../../sandbox/core';
import { locationOf } from '../../sandbox/model';
import { cityTarget, startMarch } from '../../sandbox/model/marches/marches';
import { homeGuard } from '../../sandbox/model/marches/marchRecords';
import { ATTACKING, DEFENDING, type March } from '../../sandbox/model/marches/marchState';
import { byDistance, type City, citiesOf, isHostileCity, sizeOf } from '../../sandbox/model/world/world';
import type { Game } from './Game';

/** The nearest of the other nations' smallest cities that suits. */
export function weakCity({ lord }: { lord: Lord }, suits = (_: City) => true): City {
  const isWeak = (city: City) => isHostileCity(lord, city) && city.nationId !== 0 && sizeOf(city) <= 2 && suits(city);
  const city = byDistance(locationOf(lord), citiesOf(lord.realm)).find(isWeak);
  if (!city) throw new Error('The realm has no small hostile city');
  return city;
}

/** Sends a march of so many heroes for each number. They attack, or garrison a friendly city, within a second. */
export function besiege({ lord }: { lord: Lord }, city: City, ...sizes: number[]): March[] {
  const errand = isHostileCity(lord, city) ? ATTACKING : DEFENDING;
  return sizes.map((size) =>
    startMarch(lord, { heroes: homeGuard(lord).slice(0, size), target: cityTarget(city), errand, seconds: 1 }),
  );
}

/** From the home city, by the world map's list of sieges. */
export async function enterSiege(game: Game): Promise<void> {
  await game.tap('MainView/btn_OpenDiTu');
  await game.tap('MainView/right_list', 0);
  await game.anchor('SiegeBattle/Top').waitFor();
}
