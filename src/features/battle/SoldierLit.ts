import type { Point } from '@/platform/canvas/geometry';
import { Animation, getAniIndex, getDirection } from '@/rules/battle/ArrowUtils';
import type { Timeline } from './Timeline';
import { Walker } from './Walker';

export const ATTACK_CLIP_MS = 600;
const DELAY_STEP_MS = 100;
const DELAY_STEPS = 10;

/** What a figure asks of its unit in the course of an attack. */
export interface Orders {
  target(): Point | undefined;
  strike(from: Point): void;
}

/** One drawn soldier of a formation, or the hero who leads it. */
export class SoldierLit {
  kind: Animation = Animation.STAND;
  /** When the running clip began. Standing figures start at odd moments, so that they don't breathe as one. */
  since = -Math.random() * 1000;
  diedAt: number | undefined;
  readonly atkTime = DELAY_STEP_MS * (1 + Math.floor(Math.random() * DELAY_STEPS));
  private readonly walker: Walker;
  private cancelAttack = () => {};

  constructor(
    private readonly clock: Timeline,
    at: Point,
    public dir: number,
  ) {
    this.walker = new Walker(clock, at);
  }

  get at(): Point {
    return this.walker.at;
  }

  get isDead(): boolean {
    return this.diedAt !== undefined;
  }

  /** A turn alone does not restart the clip, and a value that is no direction leaves the heading. */
  setAni(kind: Animation, direction = this.dir): void {
    if (this.isDead) return;
    if (getAniIndex(direction) >= 0) this.dir = direction;
    if (kind !== this.kind) this.since = this.clock.now - (kind === Animation.ACT ? 0 : this.atkTime);
    this.kind = kind;
  }

  walkTo(to: Point, ms: number): void {
    if (this.isDead) return;
    this.setAni(Animation.MOVE, this.directionTo(to));
    this.walker.walkTo(to, ms);
  }

  stand(direction?: number): void {
    this.cancelAttack();
    this.walker.stop();
    this.setAni(Animation.STAND, direction);
  }

  /** Stands, and strikes after his own delay. */
  startPlay(direction: number, orders: Orders): void {
    if (this.isDead) return;
    this.stand(direction);
    this.cancelAttack = this.clock.after(this.atkTime, () => this.play(orders));
  }

  dead(): void {
    this.stand();
    this.diedAt ??= this.clock.now;
  }

  private play(orders: Orders): void {
    const target = orders.target();
    if (!target) return;
    this.setAni(Animation.ACT, this.directionTo(target));
    this.clock.after(ATTACK_CLIP_MS, () => {
      orders.strike(this.at);
      // One who has been sent on meanwhile must not slide there standing.
      if (this.kind === Animation.ACT) this.setAni(Animation.STAND);
    });
  }

  private directionTo({ x, y }: Point): number {
    return getDirection(this.at.x, this.at.y, x, y);
  }
}
