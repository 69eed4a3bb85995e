import { CityConstants, CityNationBean, HeroBean, MapCityBean, SimpleCityBean } from '@/protocol';
import { CityStanding, cityStanding } from '@/rules/world/cityStanding';
import { type Cell, distance } from '@/rules/world/MapConst';
import { FAMOUS_HEROES } from '../../../content/tables/heroes';
import { type CitySite, citySites, FIEF_OFFSETS } from '../../../content/world/cities';
import { NATIONS } from '../../../content/world/nations';
import { type Lord, type Realm, realmState } from '../../core';
import { profileOf } from '../lord/profile';

interface CityOwner {
  nationId: number;
  /** 0 for none. */
  legionId: number;
  legionName?: string;
  /** The castellan, 0 for none. */
  dukeId: number;
}

/** What can change about a city. */
interface CityState extends CityOwner {
  boomLevel: number;
  boomExp: number;
  road: number;
  wall: number;
}

export type City = Readonly<Omit<CitySite, 'nationId'> & CityState>;

interface NationTitle {
  name: string;
  flag: string;
  king: string;
}

const BOOM_NAMES = ['荒凉', '萧条', '安定', '兴旺', '繁荣', '昌盛', '鼎盛'];
export const TOP_BOOM_LEVEL = BOOM_NAMES.length - 1;
const WORTHIES: Record<number, number> = { [CityConstants.TYPE_CAPITAL]: 3, [CityConstants.TYPE_BIG_CITY]: 1 };
const HOME_CHOICES = 4;

/** Only what differs from the world as it was made, so that a realm costs nothing to start or to save. */
const changesOf = realmState('world', () => ({
  cities: {} as Record<number, Partial<CityState>>,
  titles: {} as Record<number, NationTitle>,
}));

/** From 6 for a capital down to 1 for a fort. */
export const sizeOf = ({ type }: { type: number }) => 7 - type;
/** The top of a city's walls and of its supplies. */
export const maxWorksOf = (city: { type: number }) => sizeOf(city) * 5000;
export const boomMaxExpOf = ({ boomLevel }: City) => (boomLevel + 1) * 1000;

function standing(realm: Realm, site: CitySite): City {
  const works = maxWorksOf(site);
  const made = { legionId: 0, dukeId: 0, boomLevel: Math.ceil(sizeOf(site) / 2), boomExp: 350 };
  return { ...site, ...made, road: works * 0.4, wall: works * 0.6, ...changesOf(realm).cities[site.id] };
}

/** The cities as they stand, all of them or those whose site `wanted` picks. */
export function citiesOf(realm: Realm, wanted: (site: CitySite) => boolean = () => true): City[] {
  return citySites()
    .filter(wanted)
    .map((site) => standing(realm, site));
}

export function cityCount(realm: Realm, nationId: number): number {
  const { cities } = changesOf(realm);
  return citySites().filter((site) => (cities[site.id]?.nationId ?? site.nationId) === nationId).length;
}

export function cityById(realm: Realm, id: number): City | undefined {
  const site = citySites()[id - 1];
  return site && standing(realm, site);
}

/** Nearest first. */
export const byDistance = <Place extends Cell>(from: Cell, places: readonly Place[]): Place[] =>
  [...places].sort((a, b) => distance(from, a) - distance(from, b));

export function changeCity(realm: Realm, id: number, change: Partial<CityState>): void {
  const { cities } = changesOf(realm);
  cities[id] = { ...cities[id], ...change };
}

/** Gives a city to a new owner and tells everyone. What `owner` leaves out, the city no longer has. */
export function transferCity(realm: Realm, id: number, owner: Partial<CityOwner> & { nationId: number }): void {
  changeCity(realm, id, { legionId: 0, legionName: undefined, dukeId: 0, ...owner });
  const city = cityById(realm, id);
  if (city) realm.broadcast('CityNationUpdate', { cityNation: cityNationBean(city) });
}

/** The capitals are the first cities, in the order of their nations. */
export const capitalIdOf = (nationId: number) => nationId + 1;

export function nationTitle(realm: Realm, nationId: number): NationTitle | undefined {
  return changesOf(realm).titles[nationId] ?? NATIONS[nationId];
}

/** For a nation that is founded or renamed, or gets a new king. */
export function setNationTitle(realm: Realm, nationId: number, title: NationTitle): void {
  changesOf(realm).titles[nationId] = title;
}

/** Where a new lord of a nation settles: on the border that faces the Han capital, so that he has foes and neighbours. */
export function homeCityFor(lord: Lord, nationId: number): City {
  const [centre] = citySites();
  const held = citySites().filter((site) => site.nationId === nationId);
  const site = (centre && byDistance(centre, held)[lord.id % HOME_CHOICES]) ?? centre;
  if (!site) throw new Error('The world has no cities');
  return standing(lord.realm, site);
}

/** The cell of a lord's fief in a city's ground. */
export function fiefCellIn(city: Cell, lord: Lord): Cell {
  const { x, y } = FIEF_OFFSETS[lord.id % FIEF_OFFSETS.length] ?? { x: 0, y: 0 };
  return { x: city.x + x, y: city.y + y };
}

export function cityNationBean({ id, nationId, x, y, type, legionId }: City): CityNationBean {
  return CityNationBean.create({
    cityId: id,
    nationId,
    x,
    y,
    cityType: type,
    legionId,
    capital: id === capitalIdOf(nationId),
  });
}

export function simpleCityBean(realm: Realm, city: City): SimpleCityBean {
  const { id, x, y, type, nationId, effectType, legionId, legionName, boomLevel } = city;
  const nationFlag = nationTitle(realm, nationId)?.flag;
  return SimpleCityBean.create({
    id,
    x,
    y,
    type,
    nationId,
    effectType,
    legionId,
    legionName,
    boomLevel,
    nationFlag,
    cityName: city.name,
  });
}

/** The famous heroes who are seen in the great cities: three in a capital, one in a provincial seat. */
function worthiesOf({ id, type }: City): HeroBean[] {
  const first = (id * 3) % FAMOUS_HEROES.length;
  return FAMOUS_HEROES.slice(first, first + (WORTHIES[type] ?? 0)).map(({ name, quality, portrait }) =>
    HeroBean.create({ name, quality, iconId: portrait }),
  );
}

/** What a city gives the soldiers of the legion that holds it. */
export const cityLegionBonus = (city: City) => ({
  legionEffectType: (city.id % 3) + 1,
  legionEffectVal: sizeOf(city) * 50,
});

type CityDetail = (city: City, viewer: Lord) => Partial<MapCityBean>;
const details: CityDetail[] = [];

/** Lets an area fill its own fields of every full city record, such as the visits. Call it at the top of a module. */
export function addCityDetail(detail: CityDetail): void {
  details.push(detail);
}

export function mapCityBean(city: City, viewer: Lord): MapCityBean {
  const { realm } = viewer;
  const { x, y, nationId, legionId, road, wall, boomExp, boomLevel } = city;
  const title = nationTitle(realm, nationId);
  const known = MapCityBean.create({
    ...{ x, y, nationId, legionId, road, wall, boomExp, boomLevel },
    cityId: city.id,
    cityType: city.type,
    cityEffectType: city.effectType,
    nationFlag: title?.flag,
    nationName: title?.name,
    king: title?.king,
    dukePlayerId: city.dukeId,
    dukeName: realm.lordById(city.dukeId)?.name,
    dukeLegionName: city.legionName,
    cuffFiefs: sizeOf(city) * 3 + (city.id % 5),
    maxFiefs: sizeOf(city) * 50,
    maxRoad: maxWorksOf(city),
    maxWall: maxWorksOf(city),
    boomMaxExp: boomMaxExpOf(city),
    boomName: BOOM_NAMES[boomLevel],
    heroList: worthiesOf(city),
    ...cityLegionBonus(city),
  });
  return Object.assign(known, ...details.map((detail) => detail(city, viewer)));
}

export function isHostileCity(lord: Lord, city: City): boolean {
  const standing = cityStanding({ ...city, dukePlayerId: city.dukeId }, { ...profileOf(lord), playerId: lord.id });
  return standing === CityStanding.ENEMY;
}
