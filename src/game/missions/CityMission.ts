/*
 * Attacks a city by its map coordinates, not by its id. The city also serves as the target's cell,
 * which gives the march its length and has the map refreshed if no battle was fought at once. The
 * starting fief is derived from the chosen heroes.
 */
import { request } from '@/net';
import type { HeroBean, MapCityBean } from '@/protocol';
import { CityInfo } from '@/rules/world/CityInfo';
import { type Defences, Mission } from './Mission';
import { getHeroIds, homeOf } from './orders';

/** An attack on a city. */
export class CityMission extends Mission {
  constructor(
    private readonly city: MapCityBean,
    defences: Defences = [],
  ) {
    super(Mission.MISSION_CITY, { name: CityInfo.instance.getName(city.cityId), defences, cell: city });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.battle_attackMapPoint(this.city.x, this.city.y, homeOf(heroes), getHeroIds(heroes));
  }
}
