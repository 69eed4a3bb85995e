import { type HeroBean, PlayerTroop } from '@/protocol';

/** The first tier of each arm, then the second. */
const RANKED_TROOPS: readonly number[] = [1, 5, 2, 6, 3, 7, 4, 8];

export interface TroopChoice {
  readonly troopId: number;
  readonly count: number;
}

/** What there is to choose from. */
export interface Muster {
  readonly hero: Pick<HeroBean, 'troopId' | 'currTroop'>;
  /** The fief's troops that no hero leads. */
  readonly idle: readonly PlayerTroop[];
  /** The most that the hero can lead. */
  readonly limit: number;
}

function rankOf({ troopId }: PlayerTroop): number {
  const rank = RANKED_TROOPS.indexOf(troopId);
  return rank >= 0 ? rank : RANKED_TROOPS.length + troopId;
}

const idleCount = ({ idle }: Muster, troopId: number) => idle.find((line) => line.troopId === troopId)?.count ?? 0;

/** The fief's idle troops of a kind, with those of it that the hero already leads. */
function available(muster: Muster, troopId: number): number {
  return idleCount(muster, troopId) + (muster.hero.troopId === troopId ? muster.hero.currTroop : 0);
}

export const mostOf = (muster: Muster, troopId: number) => Math.min(available(muster, troopId), muster.limit);

/** The choice, cut down to what can be had. */
export function clampChoice(muster: Muster, { troopId, count }: TroopChoice): TroopChoice {
  return { troopId, count: Math.min(count, mostOf(muster, troopId)) };
}

/** What a tap on a kind of troop chooses: all that the fief has of it, and on a second tap the hero's own too. */
export function chooseKind(muster: Muster, current: TroopChoice, troopId: number): TroopChoice {
  const count = troopId === current.troopId ? available(muster, troopId) : idleCount(muster, troopId);
  return clampChoice(muster, { troopId, count });
}

/** The kinds on offer, each with the count that the fief would be left with. */
export function troopEntries(muster: Muster, { troopId, count }: TroopChoice): PlayerTroop[] {
  const others = muster.idle.filter((line) => line.troopId !== troopId);
  const chosen = PlayerTroop.create({ troopId, count: available(muster, troopId) - count });
  const isListed = others.length < muster.idle.length || available(muster, troopId) > 0;
  return [...others, ...(isListed ? [chosen] : [])].sort((a, b) => rankOf(a) - rankOf(b));
}
