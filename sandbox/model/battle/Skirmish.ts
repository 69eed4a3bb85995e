import { Direction } from '@/rules/battle/ArrowUtils';
import type { ActionKind } from '@/rules/battle/reportFormat';
import { sumBy } from '@/rules/numbers';
import { distance } from '@/rules/world/MapConst';
import type { Random } from '../../../content/pipeline/random';
import { troopKind } from '../fief/troops';
import type { Army, Unit } from './armies';

export const GRID = { columns: 13, rows: 5 };

/** Ranks by their distance from a side's own edge, and rows from the middle outwards. */
const RANKS = { melee: [3, 2, 1, 4, 0], ranged: [2, 1, 3, 0, 4] };
const ROWS = [2, 1, 3, 0, 4];
/** Durations, in ticks. A shot is given the time that the replay needs to draw and land it. */
const TICKS = { muster: 30, step: 8, round: 22, blow: 7, shot: 18, wait: 3, rout: 8, tally: 9, nightfall: 900 };
/** The share of a like enemy that one blow fells, near enough. */
const DEADLINESS = 0.3;
const CRIT_FACTOR = 1.5;

interface Cell {
  x: number;
  y: number;
}

export interface Combatant extends Cell {
  readonly id: number;
  readonly army: Army;
  readonly unit: Unit;
  readonly attacks: boolean;
  left: number;
  kills: number;
  readyAt: number;
}

export interface Happening {
  tick: number;
  kind: ActionKind;
  fields: (string | number)[];
}

const least = <T>(items: T[], measure: (item: T) => number) => items.toSorted((a, b) => measure(a) - measure(b))[0];

/** Two sides close in on a grid and trade blows until one is routed. At nightfall the defenders hold the field. */
export class Skirmish {
  readonly combatants: Combatant[] = [];
  readonly happenings: Happening[] = [];
  readonly fullStrength: number[];
  private readonly blows: { landsAt: number; from: Combatant; to: Combatant; losses: number }[] = [];
  /** Cells that a unit is still seen to leave, or to fall in. */
  private readonly clearing: (Cell & { until: number })[] = [];
  /** Units whose latest losses the report has yet to tell, and when each unit's were told last. */
  private readonly untold = new Set<Combatant>();
  private readonly toldAt = new Map<Combatant, number>();
  private tick = 1;

  constructor(
    attackers: readonly Army[],
    defenders: readonly Army[],
    private readonly random: Random,
  ) {
    for (const army of attackers) for (const unit of army.units) this.deploy(army, unit, true);
    for (const army of defenders) for (const unit of army.units) this.deploy(army, unit, false);
    this.fullStrength = this.strengths();
    this.note('hp', ...this.fullStrength);
    while (this.undecided && this.tick < TICKS.nightfall) this.advance();
    for (const one of this.untold) this.tell(one);
  }

  get attackersWon(): boolean {
    return this.standing(true).length > 0 && this.standing(false).length === 0;
  }

  private get undecided(): boolean {
    return this.standing(true).length > 0 && this.standing(false).length > 0;
  }

  private standing(attacks: boolean): Combatant[] {
    return this.combatants.filter((one) => one.attacks === attacks && one.left > 0);
  }

  private strengths(): number[] {
    return [true, false].map((side) => sumBy(this.standing(side), ({ left }) => left));
  }

  private isFree({ x, y }: Cell): boolean {
    const inside = x >= 0 && x < GRID.columns && y >= 0 && y < GRID.rows;
    const taken = [
      ...this.combatants.filter(({ left }) => left > 0),
      ...this.clearing.filter(({ until }) => until > this.tick),
    ];
    return inside && !taken.some((cell) => cell.x === x && cell.y === y);
  }

  private note(kind: ActionKind, ...fields: Happening['fields']): void {
    this.happenings.push({ tick: this.tick, kind, fields });
  }

  /** A unit without troops, or without room, stays out of the fight. */
  private deploy(army: Army, unit: Unit, attacks: boolean): void {
    if (unit.count <= 0) return;
    const ranks = troopKind(unit.troopId).attackRange > 1 ? RANKS.ranged : RANKS.melee;
    // Each hero watches from the end of his unit's row, so the emptiest rows come first.
    const crowd = (row: number) => this.standing(attacks).filter(({ y }) => y === row).length;
    const rows = ROWS.toSorted((a, b) => crowd(a) - crowd(b));
    const cells = rows.flatMap((y) => ranks.map((rank) => ({ x: attacks ? rank : GRID.columns - 1 - rank, y })));
    const cell = cells.find((each) => this.isFree(each));
    if (!cell) return;
    const id = this.combatants.length + 1;
    const readyAt = TICKS.muster + this.random.int(0, 5);
    this.combatants.push({ id, army, unit, attacks, ...cell, left: unit.count, kills: 0, readyAt });
    this.note('enter', id, `${cell.x},${cell.y}`, attacks ? Direction.RIGHT : Direction.LEFT);
  }

  private advance(): void {
    this.tick++;
    this.landBlows();
    this.tellLosses();
    for (const one of this.combatants) {
      if (one.left <= 0 || one.readyAt > this.tick) continue;
      const foe = least(this.standing(!one.attacks), (other) => distance(one, other));
      if (!foe) return;
      // Half a cell more lets a melee unit strike across a corner.
      if (distance(one, foe) <= troopKind(one.unit.troopId).attackRange + 0.5) this.strike(one, foe);
      else this.approach(one, foe);
    }
  }

  private approach(one: Combatant, foe: Combatant): void {
    const around = [-1, 0, 1].flatMap((dx) => [0, -1, 1].map((dy) => ({ x: one.x + dx, y: one.y + dy })));
    const step = least(
      around.filter((cell) => this.isFree(cell)),
      (cell) => distance(cell, foe) + distance(cell, one) / 2,
    );
    if (!step || distance(step, foe) >= distance(one, foe)) {
      one.readyAt = this.tick + TICKS.wait;
      return;
    }
    const ticks = Math.round((TICKS.step * distance(one, step) * 100) / troopKind(one.unit.troopId).battleMoveSpeed);
    this.clearing.push({ x: one.x, y: one.y, until: this.tick + ticks / 2 });
    Object.assign(one, step, { readyAt: this.tick + ticks });
    this.note('move', one.id, `${step.x},${step.y}`, ticks);
  }

  private strike(from: Combatant, to: Combatant): void {
    const [own, other] = [troopKind(from.unit.troopId), troopKind(to.unit.troopId)];
    const crit = this.random.chance(own.critRate / 100);
    // The fallen count for half, or two worn-out units would fence for ever.
    const force = ((from.left + from.unit.count) / 2) * own.attack * from.unit.might;
    const toughness = (other.defend + other.hp) * to.unit.might;
    const losses = Math.ceil((DEADLINESS * force * this.random.range(0.9, 1.1) * (crit ? CRIT_FACTOR : 1)) / toughness);
    this.blows.push({ landsAt: this.tick + (own.attackRange > 1 ? TICKS.shot : TICKS.blow), from, to, losses });
    from.readyAt = this.tick + Math.round((TICKS.round * 100) / own.attackSpeed);
    this.note('attack', from.id, to.id, Number(crit), 0, '', 0);
  }

  private landBlows(): void {
    const landing = this.blows.filter(({ landsAt }) => landsAt === this.tick);
    for (const { from, to, losses } of landing) {
      const fallen = Math.min(losses, to.left);
      if (fallen === 0 || !this.undecided) continue;
      to.left -= fallen;
      from.kills += fallen;
      if (to.left === 0) this.clearing.push({ x: to.x, y: to.y, until: this.tick + TICKS.rout });
      this.untold.add(to);
      this.note('hurt', from.id, fallen, 0, 0, '', `${to.id},${to.x},${to.y}-`, 0);
    }
    if (landing.length > 0) this.note('hp', ...this.strengths());
  }

  /** Blows in quick succession are told as one loss, so that a unit shows one number at a time. A rout never waits. */
  private tellLosses(): void {
    for (const one of this.untold) {
      if (one.left === 0 || this.tick - (this.toldAt.get(one) ?? 0) >= TICKS.tally) this.tell(one);
    }
  }

  private tell(one: Combatant): void {
    this.untold.delete(one);
    this.toldAt.set(one, this.tick);
    this.note('dead', one.id, one.left);
  }
}
