import { overlaps, type Point, type Rect, rectAround } from '@/platform/canvas/geometry';
import { isGarrisoned, startOf } from '@/rules/siege/marches';
import { cellKey } from '@/rules/world/MapConst';
import { MarchState } from '@/rules/world/marchWay';
import type { SiegeBattleHero } from './SiegeBattleHero';

/** In units of the screen, from the point that each is pinned to, as `map.module.css` draws them. */
const CARD: Rect = { x: -122, y: 104, width: 244, height: 84 };
const CARD_WITH_COUNT: Rect = { ...CARD, width: 360 };
const CITY_TITLE = rectAround({ x: 0, y: 226 }, { width: 200, height: 72 });
const GAP = 10;
/** A taller stack would hide the map. */
const HIGHEST_LIFT = 3 * (CARD.height + GAP);

/** The cards over one place: a march's, or those of all the garrisons of a cell, which lie on top of each other. */
export interface Pile {
  /** The one whose card is on top comes first. */
  heroes: [SiegeBattleHero, ...SiegeBattleHero[]];
  /** How far it is raised to clear its neighbours. Without one it waits, unseen, for room. */
  lift: number | undefined;
}

const isOwn = ({ march }: SiegeBattleHero) => march.state === MarchState.OWN;

function pilesOf(heroes: readonly SiegeBattleHero[]): Pile['heroes'][] {
  const piles = new Map<string | number, Pile['heroes']>();
  for (const hero of heroes.toSorted((a, b) => Number(isOwn(b)) - Number(isOwn(a)) || a.march.id - b.march.id)) {
    const { march } = hero;
    const key = isGarrisoned(march) ? cellKey(startOf(march)) : march.id;
    const pile = piles.get(key);
    if (pile) pile.push(hero);
    else piles.set(key, [hero]);
  }
  return [...piles.values()];
}

function liftClear(rect: Rect, taken: readonly Rect[]): number {
  let { y } = rect;
  for (const other of taken.toSorted((a, b) => a.y - b.y)) {
    if (overlaps({ ...rect, y }, other)) y = other.y + other.height + GAP;
  }
  return y - rect.y;
}

/** Gives every pile room of its own, the nearest first. The player's own cards are never left out. */
export function stackCards(heroes: readonly SiegeBattleHero[], zoom: number, cityTitleAt?: Point): Pile[] {
  const pinned = (rect: Rect, { x, y }: Point) => ({ ...rect, x: rect.x + x * zoom, y: rect.y + y * zoom });
  const taken = cityTitleAt ? [pinned(CITY_TITLE, cityTitleAt)] : [];
  return pilesOf(heroes)
    .sort(([a], [b]) => a.place.value.y - b.place.value.y)
    .map((pile) => {
      const [top] = pile;
      const rect = pinned(pile.length > 1 ? CARD_WITH_COUNT : CARD, top.place.value);
      const lift = liftClear(rect, taken);
      if (lift > HIGHEST_LIFT && !isOwn(top)) return { heroes: pile, lift: undefined };
      taken.push({ ...rect, y: rect.y + lift });
      return { heroes: pile, lift: Math.round(lift) };
    });
}
