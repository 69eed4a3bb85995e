/*
 * Sends heroes from the fief in view to garrison a city, and words the success message with that
 * city's name.
 */
import { request } from '@/net';
import type { HeroBean, MapCityBean } from '@/protocol';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { type Defences, Mission } from './Mission';
import { fiefInView, getHeroIds } from './orders';

const t = texts('ui-city');

/** Stations heroes in a city. */
export class CityGarrisonMission extends Mission {
  /**
   * Makes getMarchSecondsNew use a base of 0, leaving just the step that pace gives for a
   * garrison.
   */
  protected override readonly hasBaseTime = false;

  constructor(
    private readonly city: MapCityBean,
    defences: Defences = [],
  ) {
    // The coordinates become part of the name, as in "Name(12,30)", and so appear wherever
    // getTargetName is used, including the success tip.
    const name = `${CityInfo.instance.getName(city.cityId)}(${city.x},${city.y})`;
    super(Mission.MISSION_GARRISON, { name, defences, cell: city });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.hero_defendCity(fiefInView(), getHeroIds(heroes), this.city.cityId);
  }

  override getActionDoneTip() {
    return t('city_info.驻防成功提示', { city: this.getTargetName() });
  }
}
