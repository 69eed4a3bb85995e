import { BattleConstants, type MapMarchBean, present } from '@/protocol';
import { sumBy } from '../numbers';
import { texts } from '../text';
import { SECOND_MS } from '../time';
import type { Cell } from '../world/MapConst';
import { isSameCell } from './cells';
import { SiegeConst } from './SiegeConst';

const t = texts('SiegeBattle');
/** A status of the card alone. */
const RESTING = 100;

export const {
  MARCH_STATUS_BACK: RETURNING,
  MARCH_STATUS_DEFENDED_MAP: GARRISONED,
  MARCH_STATUS_CITY_DEFENDING_MAP: MOVING,
  MARCH_STATUS_CITY_BATTLEING_MAP: FIGHTING,
} = BattleConstants;

export const statusOf = ({ type, marchType }: MapMarchBean) => (type === RETURNING ? RETURNING : marchType);
export const isReturning = (march: MapMarchBean) => statusOf(march) === RETURNING;
export const isGarrisoned = (march: MapMarchBean) => statusOf(march) === GARRISONED;
export const isBusy = (march: MapMarchBean) => [MOVING, FIGHTING, RETURNING].some((busy) => busy === statusOf(march));

/** When a returning march has left the map. */
export const departureOf = ({ startTime }: MapMarchBean) => startTime + SiegeConst.RETURN_MS;

export const startOf = ({ startX, startY }: MapMarchBean): Cell => ({ x: startX, y: startY });
export const targetOf = ({ targetX, targetY }: MapMarchBean): Cell => ({ x: targetX, y: targetY });
/** One that returns has left its cell. */
export const marchesOn = (cell: Cell, marches: readonly MapMarchBean[]) =>
  marches.filter((march) => !isReturning(march) && isSameCell(startOf(march), cell));

/** The soldiers of all their heroes, and how many those could lead. */
export function troopsOf(...marches: readonly MapMarchBean[]): { num: number; numMax: number } {
  const heroes = marches.flatMap((march) => present(march.heroes));
  return {
    num: sumBy(heroes, ({ troopCount }) => troopCount),
    numMax: sumBy(heroes, ({ troopMax }) => troopMax),
  };
}

/** Why a march cannot take an order now. */
export function refusalOf(march: MapMarchBean, now: number): string | undefined {
  if (isBusy(march)) return t('siegebattle.行军中');
  const time = Math.ceil((march.nextTime - now) / SECOND_MS);
  return time > 0 ? t('siegebattle.部队修整中', { time }) : undefined;
}

/** When what a march is doing ends, and how long it lasts in all. A return is timed from when it was first shown. */
export function timingOf(march: MapMarchBean, shownAt: number): { endTime: number; total: number } {
  if (isReturning(march)) return { endTime: shownAt + SiegeConst.RETURN_MS, total: SiegeConst.RETURN_MS };
  if (isGarrisoned(march)) return { endTime: march.nextTime, total: SiegeConst.REST_MS };
  return { endTime: march.endTime, total: march.endTime - march.startTime };
}

/** What a march's card shows: a status, and the seconds that are left of how many. */
export function progressOf(march: MapMarchBean, shownAt: number, now: number) {
  const { endTime, total } = timingOf(march, shownAt);
  const left = endTime > now ? (endTime - now) / SECOND_MS : 0;
  return { status: isGarrisoned(march) && left > 0 ? RESTING : statusOf(march), left, total: total / SECOND_MS };
}
