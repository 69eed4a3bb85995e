import { CityConstants } from '@/protocol/constants';
import { type Cell, distance } from '@/rules/world/MapConst';
import { random } from '../pipeline/random';
import { allCells, bearingOf, isInland, noise } from './land';
import { NATIONS, type NationSite } from './nations';
import { countyNames, provinceSeats } from './placeNames';

export interface CitySite extends Cell {
  readonly id: number;
  readonly name: string;
  readonly type: number;
  /** The kind of bonus that it gives its fiefs, 1 to 6. */
  readonly effectType: number;
  /** The nation that holds it when a realm opens. */
  readonly nationId: number;
}

/** The cells of each block of ten by ten on which the mini map looks for a city. */
const SLOTS = new Set(['2,4', '1,7', '4,9']);
const BLOCK = 10;
/** Keeps cities clear of the buttons along the screen's edges. */
const MARGIN = 0.018;
/** How far a nation's rule reaches from its capital, as a fraction of the land. */
const REACH = 0.15;
const BIG_CITIES = 3;
const LESSER_TYPES = [CityConstants.TYPE_JUN_CITY, CityConstants.TYPE_WEI_CITY, CityConstants.TYPE_XIAO_CITY];
const SEAT_TYPES = { first: CityConstants.TYPE_BIG_CITY, later: CityConstants.TYPE_SMALL_CITY };

/** The places of fiefs around their city. */
export const FIEF_OFFSETS: readonly Cell[] = [
  { x: 2, y: 0 },
  { x: -2, y: 0 },
  { x: 2, y: -1 },
];

function remoteness(cell: Cell, { at: [x, y] }: NationSite): number {
  const { east, south } = bearingOf(cell);
  return distance({ x: east, y: south }, { x, y });
}

/** Noise bends the borders, which would else be straight lines and circles. */
const felt = (cell: Cell, nation: NationSite) => remoteness(cell, nation) * (0.8 + 0.4 * noise(nation.id, 14, cell));

const provinceOf = (cell: Cell) =>
  NATIONS.reduce((nearest, nation) => (felt(cell, nation) < felt(cell, nearest) ? nation : nearest));

function placeCities(): CitySite[] {
  const dice = random('cities');
  const slots = [...allCells()]
    .filter((cell) => SLOTS.has(`${cell.x % BLOCK},${cell.y % BLOCK}`) && isInland(cell, MARGIN))
    .map((cell) => ({ cell, province: provinceOf(cell) }));
  const counties = countyNames(dice, new Set(NATIONS.flatMap(({ id, capital }) => [capital, ...provinceSeats(id)])));

  const sites = NATIONS.flatMap((nation) => {
    const cells = slots.filter(({ province }) => province === nation).map(({ cell }) => cell);
    cells.sort((a, b) => remoteness(a, nation) - remoteness(b, nation));
    const seats = provinceSeats(nation.id);
    const inOrderOfRank = [...cells.slice(0, 1), ...dice.shuffle(cells.slice(1))];
    return inOrderOfRank.map((cell, rank) => {
      const nationId = nation.founded && felt(cell, nation) < REACH ? nation.id : 0;
      const site = { ...cell, nationId, effectType: dice.int(1, 6) };
      if (rank === 0) return { ...site, name: nation.capital, type: CityConstants.TYPE_CAPITAL };
      const seat = seats[rank - 1];
      if (seat) return { ...site, name: seat, type: rank <= BIG_CITIES ? SEAT_TYPES.first : SEAT_TYPES.later };
      return { ...site, name: counties.pop() ?? '', type: dice.pick(LESSER_TYPES) };
    });
  });
  return sites.sort((a, b) => a.type - b.type).map((site, index) => ({ ...site, id: index + 1 }));
}

let placed: readonly CitySite[] | undefined;

/** Every city, by id from 1. The capitals come first, in the order of their nations. */
export function citySites(): readonly CitySite[] {
  placed ??= placeCities();
  return placed;
}
