/*
 * Holds the cities of the login snapshot in a map keyed by cell, and swaps in single cities as
 * pushes arrive. A lookup by cell uses the key; those by id or nation go through the whole map.
 * `CityUtil` derives a nation's bonus from its number of cities, so a city that changes hands can
 * also change research times.
 */
import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { type CityNationBean, type CityNationUpdate, NetConst, present } from '@/protocol';
import { cellKey } from '@/rules/world/MapConst';

/** Which nation holds which city, by the city's cell on the world map. */
export class MinMapData {
  static readonly instance = new MinMapData();

  private readonly citys = playerState<ReadonlyMap<string, CityNationBean>>(new Map());

  init() {
    // A snapshot without `cityNations` leaves the map as it is, while an empty list clears it.
    onSnapshot(this, ({ cityNations }) => {
      if (cityNations) this.citys.value = new Map(present(cityNations).map((city) => [cellKey(city), city]));
    });
    gameNet.on(NetConst.CityNationUpdate, (push) => this.takeCity(push), this);
  }

  getCity(): ReadonlyMap<string, CityNationBean> {
    return this.citys.value;
  }

  getCityNactionBean(x: number, y: number): CityNationBean | undefined {
    return this.citys.value.get(cellKey({ x, y }));
  }

  getCityNactionBeanById(cityId: number): CityNationBean | undefined {
    return [...this.citys.value.values()].find((city) => city.cityId === cityId);
  }

  getCityType(cityId: number): number | undefined {
    return this.getCityNactionBeanById(cityId)?.cityType;
  }

  /**
   * 0 for a nation that holds no city.
   */
  getCityNum(nationId: number): number {
    return [...this.citys.value.values()].filter((city) => city.nationId === nationId).length;
  }

  /**
   * Writes to a copy, because a signal notifies its readers only when it is given a different
   * object.
   */
  private takeCity({ cityNation }: CityNationUpdate) {
    if (cityNation) this.citys.value = new Map(this.citys.value).set(cellKey(cityNation), cityNation);
  }
}
