import { signal } from '@preact/signals';
import { distance, type Point } from '@/platform/canvas/geometry';
import type { MapMarchBean } from '@/protocol';
import { Animation } from '@/rules/battle/ArrowUtils';
import { isGarrisoned, isReturning, timingOf } from '@/rules/siege/marches';
import { shareAhead } from '@/rules/world/marchWay';

interface Way {
  from: Point;
  to: Point;
  /** It treads on the spot, however its time passes. */
  inPlace: boolean;
}

/** One state of a march on the map: where its figure is at each moment, and what it does there. */
export class SiegeBattleHero {
  readonly place = signal<Point>({ x: 0, y: 0 });

  constructor(
    readonly march: MapMarchBean,
    readonly way: Way,
    readonly shownAt: number,
    /** The state that its card shows: an earlier one while it treads on the spot. */
    readonly card: { march: MapMarchBean; shownAt: number } = { march, shownAt },
  ) {
    this.update(shownAt);
  }

  update(now: number): void {
    const { from, to, inPlace } = this.way;
    const behind = inPlace || isGarrisoned(this.march) ? 0 : 1 - Math.min(1, this.ahead(now));
    const along = (start: number, end: number) => Math.trunc(start + (end - start) * behind);
    const place = { x: along(from.x, to.x), y: along(from.y, to.y) };
    if (distance(place, this.place.peek()) > 0) this.place.value = place;
  }

  /** It fights on while it takes possession of a cell. */
  actionAt(now: number): Animation {
    if (this.way.inPlace) return Animation.MOVE;
    if (this.ahead(now) === 0) return Animation.STAND;
    return isGarrisoned(this.march) ? Animation.ACT : Animation.MOVE;
  }

  hasLeft(now: number): boolean {
    return isReturning(this.march) && this.ahead(now) === 0;
  }

  private ahead(now: number): number {
    const { endTime, total } = timingOf(this.march, this.shownAt);
    return shareAhead(endTime, total, now);
  }
}
