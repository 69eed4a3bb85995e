/*
 * Places lords on the map and answers what they can see there: cities, fields, fires and passing
 * marches. Handlers gather cells from the realm, narrow them by window or by distance, and turn
 * them into beans, coloured for the viewer where that matters. City lists for an attacker all go
 * through hostileCities, so they agree on what may be attacked.
 */
import { CityDrop, DropResult, MapMarchBean, PointBean, ResourceDrop } from '@/protocol';
import { clamp } from '@/rules/numbers';
import type { Cell } from '@/rules/world/MapConst';
import { MarchState } from '@/rules/world/marchWay';
import { FIELD_KINDS } from '../../content/world/fieldKinds';
import { area, type Lord, refuse } from '../core';
import { armyCards, locationOf, npcArmy, profileOf } from '../model';
import { fieldAt, fieldDrop, fieldGuard, fieldsAround, filedBean, simpleFieldBean } from '../model/world/fields';
import { type MapMarch, trafficOf } from '../model/world/mapTraffic';
import { settle } from '../model/world/neighbours';
import {
  byDistance,
  citiesOf,
  cityNationBean,
  isHostileCity,
  mapCityBean,
  simpleCityBean,
  sizeOf,
} from '../model/world/world';

/** Map data tells of the cells this far around the one asked for. */
const WINDOW = 20;
/** Far enough to find a field of every kind. */
const SEARCH_RADIUS = 30;
const CITIES_LISTED = 10;
const CITY_TYPES = [1, 2, 3, 4, 5, 6];

/**
 * The window is a square, not a circle: a cell 20 across and 20 down is still near, while one 21
 * across is not.
 */
const isNear = (centre: Cell) => (cell: Cell) =>
  Math.max(Math.abs(cell.x - centre.x), Math.abs(cell.y - centre.y)) <= WINDOW;

/** Whether the box around a march's way touches the window. */
function passes({ startX, startY, targetX, targetY }: MapMarch, centre: Cell): boolean {
  // Clamping the centre into the box gives the box's nearest cell, which isNear then judges. For a
  // way from 50 to 150 and a centre at 100 that is 100; for a way from 50 to 70 it is 70, which is
  // 30 off and too far. A slanting march can pass this test although its straight line misses the
  // window.
  const nearest = (to: number, a: number, b: number) => clamp(to, Math.min(a, b), Math.max(a, b));
  return isNear(centre)({ x: nearest(centre.x, startX, targetX), y: nearest(centre.y, startY, targetY) });
}

function stateFor(viewer: Lord, { playerId, nationId = 0 }: MapMarch): number {
  // Own marches are sorted out first, since they would otherwise count as allied. Nation 0 stands
  // for none, so two parties without a nation are hostile to each other and not allies.
  if (playerId === viewer.id) return MarchState.OWN;
  return nationId !== 0 && nationId === profileOf(viewer).nationId ? MarchState.ALLIED : MarchState.HOSTILE;
}

/** Nobody is led against the city that he lives in, though it may be open to his attack. */
const hostileCities = (lord: Lord) =>
  citiesOf(lord.realm).filter((city) => city.id !== locationOf(lord).cityId && isHostileCity(lord, city));

/**
 * Drops grow in step with the size of the city type: size 3 gives 60000 copper and 300 prestige.
 */
const cityDrop = (type: number) =>
  CityDrop.create({
    type,
    drop: DropResult.create({ copper: sizeOf({ type }) * 20_000, prestige: sizeOf({ type }) * 100 }),
  });

export default area({
  populate(realm) {
    // Settles the lords the realm already holds; newLord below does so for one who arrives with an
    // account.
    for (const lord of realm.lords) settle(lord);
  },

  newLord(lord) {
    if (lord.account !== undefined) settle(lord);
  },

  snapshot: ({ realm }) => ({
    cityNations: citiesOf(realm).map(cityNationBean),
    cityDrops: CITY_TYPES.map(cityDrop),
    resourceDrops: FIELD_KINDS.map((kind) =>
      ResourceDrop.create({ type: kind.type, level: kind.level, desc: kind.desc, drop: fieldDrop(kind) }),
    ),
  }),

  requests: {
    // The window is centred on the cell asked for, wherever the lord's own fief lies, and the fief
    // id is ignored. Marches that have reached their end time are left out, even if still on
    // record.
    map_getMapData({ lord, realm, now }, _fiefId, x, y) {
      const centre = { x, y };
      const { marches, fires } = trafficOf(realm);
      return {
        ...centre,
        citys: citiesOf(realm, isNear(centre)).map((city) => mapCityBean(city, lord)),
        filedPoints: fieldsAround(realm, centre, WINDOW).map(filedBean),
        battlePoints: fires.filter(isNear(centre)).map((cell) => PointBean.create(cell)),
        mapMarches: marches
          .filter((march) => march.endTime > now && passes(march, centre))
          .map((march) => MapMarchBean.create({ ...march, state: stateFor(lord, march) })),
      };
    },

    map_searchCity({ realm }, name) {
      // Blanks around the name are ignored, but the rest must match in full. With no match, the
      // reply carries an undefined city instead of a refusal.
      const [city] = citiesOf(realm, (site) => site.name === name.trim());
      return { city: city && simpleCityBean(realm, city) };
    },

    /** Those that the lord may attack come first. */
    map_aroundFields({ lord, realm }) {
      const home = locationOf(lord);
      const fields = byDistance(home, fieldsAround(realm, home, SEARCH_RADIUS));
      // Gives 0 or 1, so the sort below only splits the list in two. Sorting is stable, so each
      // part keeps its order by distance: for a lord of level 10, a field of level 12 next door
      // comes after a distant one of level 10.
      const isTooHard = ({ kind }: (typeof fields)[number]) => Number(kind.level > profileOf(lord).level);
      return { fields: fields.sort((a, b) => isTooHard(a) - isTooHard(b)).map(simpleFieldBean) };
    },

    map_enemyAroundCitys({ lord, realm }) {
      // Cut only after sorting, so that the ten kept are the nearest ones.
      const nearest = byDistance(locationOf(lord), hostileCities(lord)).slice(0, CITIES_LISTED);
      return { currPage: 1, maxPage: 1, citys: nearest.map((city) => simpleCityBean(realm, city)) };
    },

    map_getMapDataByType({ lord }, cityType, x, y) {
      const cities = hostileCities(lord).filter(({ type }) => type === cityType);
      // Distance runs from the cell sent by the client, though the lord's home still decides which
      // cities are listed.
      return { x, y, citys: byDistance({ x, y }, cities).slice(0, CITIES_LISTED).map(cityNationBean) };
    },

    battle_viewMapPointDefends({ realm }, x, y) {
      const field = fieldAt(realm, { x, y }) ?? refuse('此处没有野地');
      return { terrainId: 1, heros: armyCards(npcArmy(fieldGuard(field))) };
    },
  },
});
