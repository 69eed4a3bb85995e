import { distance, type Point } from '@/platform/canvas/geometry';
import { SECOND_MS } from '@/rules/time';
import { PhysicsUtil } from './PhysicsUtil';

export interface Flight {
  /** In milliseconds. */
  readonly duration: number;
  /** The place after this share of the duration. */
  at(share: number): Point;
}

/** In units a second. A boulder's pace only sets how high it is lobbed. */
const SPEED = { straight: 2300, arc: 600, ballistic: 300 };
const ARC = { rise: 300, leastSpan: 180 };
const LOB = { height: 16, gravity: -88.2 };
const MUZZLE = { ahead: 10, up: 20 };
const SCATTER = { least: -50, span: 80 };

export const plus = (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y });

export function between(a: Point, b: Point, share: number): Point {
  return { x: a.x + (b.x - a.x) * share, y: a.y + (b.y - a.y) * share };
}

export function straight(from: Point, to: Point): Flight {
  return { duration: (distance(from, to) * SECOND_MS) / SPEED.straight, at: (share) => between(from, to, share) };
}

/** Where a lobbed shot leaves its shooter, and where near the target it comes down. */
export function lobEnds(from: Point, to: Point, leftwards: boolean): [Point, Point] {
  const stray = () => SCATTER.least + Math.random() * SCATTER.span;
  return [
    plus(from, { x: leftwards ? -MUZZLE.ahead : MUZZLE.ahead, y: MUZZLE.up }),
    plus(to, { x: stray(), y: stray() }),
  ];
}

/** An arrow's curve, which is flat at close quarters. `range` is the distance from the shooter to his target. */
export function arc(start: Point, end: Point, range: number): Flight {
  const [dx, dy] = [end.x - start.x, end.y - start.y];
  const upwards = (Math.sign(dx) * ARC.rise) / distance(start, end);
  const bulge = Math.abs(dx) < ARC.leastSpan ? { x: 0, y: 1 } : { x: -dy * upwards, y: dx * upwards };
  const control = plus(between(start, end, 0.5), bulge);
  return {
    duration: (range * SECOND_MS) / SPEED.arc,
    at: (share) => between(between(start, control, share), between(control, end, share), share),
  };
}

/** A longer throw flies higher, not longer. */
export function ballistic(start: Point, end: Point, range: number): Flight {
  const force = range / SPEED.ballistic;
  const path = new PhysicsUtil(start, end, LOB.height * force, LOB.gravity * force);
  return { duration: path.totalTime * SECOND_MS, at: (share) => path.GetPosition(share * path.totalTime) };
}
