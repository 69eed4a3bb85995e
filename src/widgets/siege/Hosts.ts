import { signal } from '@preact/signals';
import { distance, type Point } from '@/platform/canvas/geometry';
import type { MapMarchBean } from '@/protocol';
import { isGarrisoned, isReturning, MOVING, startOf, targetOf } from '@/rules/siege/marches';
import type { SiegeGrid } from '@/rules/siege/SiegeGrid';
import { type Cell, cellKey } from '@/rules/world/MapConst';
import { SiegeBattleHero } from './SiegeBattleHero';

interface Blaze {
  cell: Cell;
  until: number;
}

/** The marches of both sides on a siege map, with their arrows and the fires that they light. */
export class Hosts {
  readonly heroes = signal<readonly SiegeBattleHero[]>([]);
  /** The marches that have an arrow. */
  readonly arrows = signal<readonly SiegeBattleHero[]>([]);
  readonly fires = signal<readonly Blaze[]>([]);

  constructor(
    private readonly grid: SiegeGrid,
    /** Where a returning march may leave the map. */
    private readonly exits: () => readonly Cell[],
  ) {}

  heroOf({ id }: MapMarchBean): SiegeBattleHero | undefined {
    return this.heroes.peek().find(({ march }) => march.id === id);
  }

  isBurning(place: Cell, now: number): boolean {
    return this.fires.value.some(({ cell, until }) => until > now && cellKey(cell) === cellKey(place));
  }

  /** Takes a march's new state; true if it was not on the map before. */
  show(march: MapMarchBean, now: number, inPlace = false): boolean {
    const known = this.heroOf(march);
    const start = this.grid.pointOf(startOf(march));
    const from = isReturning(march) ? (known?.place.peek() ?? start) : start;
    const to = isReturning(march) ? this.exitNearest(from) : this.grid.pointOf(targetOf(march));
    const hero = new SiegeBattleHero(march, { from, to, inPlace }, now, inPlace ? known?.card : undefined);
    const others = (heroes: readonly SiegeBattleHero[]) => heroes.filter((other) => other.march.id !== march.id);

    this.heroes.value = [...others(this.heroes.peek()), hero];
    this.arrows.value = [...others(this.arrows.peek()), ...(isGarrisoned(march) ? [] : [hero])];
    // One who is first seen on a move leaves alone the fire that another's attack has lit.
    if (!isGarrisoned(march) && (known || march.marchType !== MOVING)) this.tendFire(march, now, inPlace);
    return known === undefined;
  }

  /** Takes away every arrow and fire. */
  clearSigns(): void {
    this.arrows.value = [];
    this.fires.value = [];
  }

  clear(): void {
    this.clearSigns();
    this.heroes.value = [];
  }

  update(now: number): void {
    for (const hero of this.heroes.peek()) hero.update(now);
    for (const list of [this.heroes, this.arrows]) {
      if (list.peek().some((hero) => hero.hasLeft(now))) list.value = list.peek().filter((hero) => !hero.hasLeft(now));
    }
    const burning = this.fires.peek().filter(({ until }) => until > now);
    if (burning.length < this.fires.peek().length) this.fires.value = burning;
  }

  private exitNearest(from: Point): Point {
    const exits = this.exits().map((cell) => this.grid.pointOf(cell));
    return exits.sort((a, b) => distance(from, a) - distance(from, b))[0] ?? from;
  }

  private tendFire(march: MapMarchBean, now: number, inPlace: boolean): void {
    const cell = targetOf(march);
    const others = this.fires.peek().filter((fire) => cellKey(fire.cell) !== cellKey(cell));
    if (isReturning(march) || march.marchType === MOVING) this.fires.value = others;
    else if (march.endTime > now) this.fires.value = [...others, { cell, until: inPlace ? Infinity : march.endTime }];
  }
}
