import { SiegeBattleTroopsBelongs } from '@/protocol';
import { area, refuse } from '../core';
import { mapMarchBean } from '../model/marchRecords';
import { ATTACKING, DEFENDING, marchesStationedIn } from '../model/marchState';
import { cityById, mapCityBean } from '../model/world';

export default area({
  requests: {
    city_getCityMap({ lord, realm }, cityId) {
      const city = cityById(realm, cityId) ?? refuse('城池不存在');
      const side = (errand: number, hostId: number) =>
        marchesStationedIn(realm, cityId)
          .filter((march) => march.errand === errand)
          .map((march) => mapMarchBean(realm, march, { cityId, hostId }));
      return {
        bean: mapCityBean(city, lord),
        redList: side(ATTACKING, SiegeBattleTroopsBelongs.Attack_City),
        blueList: side(DEFENDING, SiegeBattleTroopsBelongs.Defense_City),
      };
    },
  },
});
