/*
 * Handles marches that reach or leave a besieged city, and answers requests for its map, orders
 * and battles. The first attacking player brings in the rivals, and when the last one leaves, the
 * attack is wound up. Both moments are worked out from the marches stationed there, not from a
 * counter. The requests that command a march first find it among the lord's own stationed ones,
 * then pass it to the siege model.
 */
import { isCity, isDefended } from '@/rules/siege/cells';
import { area, deeds, type Lord, type Realm, refuse } from '../core';
import { sendHome } from '../model/marches/marches';
import { ATTACKING, DEFENDING, marchesBy, marchesStationedIn, ownerOf, STATIONED } from '../model/marches/marchState';
import { halt, joinersOf, sidesAt } from '../model/siege/siegeBattles';
import { besieged, cellOf, cellsOf, picketsOf, siegeOf, troopOf, wallBonus } from '../model/siege/siegeMap';
import { battleAt, joinBattle, orderMarch } from '../model/siege/siegeOrders';
import { announceMarch, cellStationBean, siegeMarchBean } from '../model/siege/siegeRecords';
import { summonRivals } from '../model/siege/siegeRivals';
import { type City, cityById, isHostileCity, mapCityBean } from '../model/world/world';

/**
 * Another lord's march and one still on its way are refused alike.
 */
const stationedMarch = (lord: Lord, marchId: number) =>
  marchesBy(lord).find(({ id, status }) => id === marchId && status === STATIONED) ?? refuse('部队不在战场上');

/**
 * Only lords with an account count as players, so the computer's marches neither start nor prolong
 * an attack.
 */
const playersAttacking = (realm: Realm, cityId: number) =>
  marchesStationedIn(realm, cityId).filter((march) => march.errand === ATTACKING && ownerOf(realm, march).account);

deeds.on('marchStationed', (lord, march) => {
  const { realm } = lord;
  // An attacker whose target is no longer hostile and a defender whose target has become so are
  // both turned back below. Computer marches skip that test.
  const city = besieged(realm, march);
  // The city may have changed hands while a player's march was on its way.
  if (lord.account && isHostileCity(lord, city) !== (march.errand === ATTACKING)) return sendHome(realm, march);
  halt(realm, march, troopOf(realm, march).at);
  // Rivals are summoned only when this march is the sole player's attack; a second player's
  // arrival summons no more.
  const [first, second] = playersAttacking(realm, city.id);
  if (first === march && !second) summonRivals(realm, march);
});

deeds.on('marchWithdrew', (lord, march) => {
  const { realm } = lord;
  const cityId = march.target.id;
  // The sortie is cleared before the march is announced, and its troop entry is deleted only
  // afterwards.
  troopOf(realm, march).sortie = undefined;
  announceMarch(realm, march);
  delete siegeOf(realm, cityId).troops[march.id];
  // Those who had joined this march's battle have lost their leader, so they halt where they
  // stand.
  for (const joiner of joinersOf(realm, cityId, march.id)) halt(realm, joiner, troopOf(realm, joiner).at);
  // This relies on the leaving march no longer being counted as stationed; otherwise the last
  // attack would never end.
  if (lord.account && march.errand === ATTACKING && playersAttacking(realm, cityId).length === 0)
    endAttack(realm, besieged(realm, march));
});

/** With the last player's attack the computer's lords go home too, and the defenders have their ground back. */
function endAttack(realm: Realm, city: City): void {
  // Collected before the holders are cleared, as afterwards the lost cells could no longer be told
  // apart.
  const lost = cellsOf(realm, city).filter((cell) => !isDefended(cell));
  // If a city cell is among those lost, nobody is sent home and no ground is given back.
  if (lost.some(isCity)) return;
  // Sending these marches home cannot lead back into this function, since a withdrawal ends the
  // attack only for a lord with an account.
  for (const march of marchesStationedIn(realm, city.id)) if (!ownerOf(realm, march).account) sendHome(realm, march);
  siegeOf(realm, city.id).holders = {};
  // The cells are read again after the reset, so the broadcast shows them as they now stand.
  const cityMapInfoList = lost.map((cell) => cellOf(realm, city, cell));
  realm.broadcast('CityMapNpcUpdate', { cityId: city.id, cityMapInfoList, npcList: picketsOf(realm, city) });
}

export default area({
  requests: {
    city_getCityMap({ lord, realm }, cityId) {
      const city = cityById(realm, cityId) ?? refuse('城池不存在');
      const cells = cellsOf(realm, city);
      const side = (errand: number) =>
        marchesStationedIn(realm, cityId)
          .filter((march) => march.errand === errand)
          .map((march) => siegeMarchBean(lord, march));
      return {
        atkNum: wallBonus(cells),
        bean: mapCityBean(city, lord),
        cityMapInfoList: cells,
        npcList: picketsOf(realm, city),
        redList: side(ATTACKING),
        blueList: side(DEFENDING),
      };
    },

    battle_moveCityMapPoint({ lord, realm }, x, y, marchId) {
      orderMarch(realm, stationedMarch(lord, marchId), { x, y });
    },

    battle_getMapPointCityBattles({ realm }, x, y, cityId) {
      const leader = battleAt(realm, cityId, { x, y }) ?? refuse('此处的战斗已经结束');
      return { battleStations: [cellStationBean(realm, leader, sidesAt(realm, leader, { x, y }))] };
    },

    battle_joinCityBattle({ lord, realm }, _cityId, stationId, marchId, attacking) {
      const march = stationedMarch(lord, marchId);
      // The city is taken from the march's own target, not from the id in the request. The leader
      // may be undefined, and joinBattle receives it as such.
      const leader = marchesStationedIn(realm, march.target.id).find(({ id }) => id === stationId);
      joinBattle(realm, march, leader, attacking);
    },
  },
});
