import { Container, Graphics } from 'pixi.js';
import { distance, flip, type Point } from '@/platform/canvas/geometry';
import type { MapMarchBean } from '@/protocol';
import { timingOf } from '@/rules/siege/marches';
import { endsOf, journeyTime, shareAhead } from '@/rules/world/marchWay';

/** By the march's state. */
const COLORS = ['#9dff5c', '#3b9cf5', '#e8382b'];
/** Half the shaft's width where it meets the head, and where it starts. */
const NECK = 7;
const TAIL = 2;
const HEAD_LENGTH = 56;
const HEAD_SPREAD = 24;
/** The shaft ends in the notch of the head, and reaches a little way under it. */
const NOTCH = 40;
const OVERLAP = 4;
const SIEGE_LONGEST = 6000;

interface Course {
  length: number;
  endTime: number;
  total: number;
  longest: number;
}

/** Points at a march's target and shrinks to the part of the way still ahead. Call `update` each frame. */
export class MarchArrow extends Container {
  // Opaque fills, tinted: without a GPU, turned pictures and translucent shapes are slow. The shaft is one unit long.
  private readonly shaft = new Graphics({ x: OVERLAP - NOTCH })
    .poly([-1, -TAIL, 0, -NECK, 0, NECK, -1, TAIL])
    .fill('#f0f0f0');
  private readonly head = new Graphics()
    .poly([0, 0, -HEAD_LENGTH, -HEAD_SPREAD, -NOTCH, 0])
    .fill('#ffffff')
    .poly([0, 0, -HEAD_LENGTH, HEAD_SPREAD, -NOTCH, 0])
    .fill('#a0a0a0');
  private course: Course = { length: 0, endTime: 0, total: 0, longest: 0 };

  constructor() {
    super();
    this.addChild(this.shaft, this.head);
    this.paint(0);
  }

  setArrowMap(march: MapMarchBean): void {
    const { from, to } = endsOf(march);
    this.lay(march, flip(from), flip(to), { endTime: march.endTime, total: journeyTime(march), longest: Infinity });
  }

  /** The points are the siege map's, y upward. */
  setArrowSiegeBattle(march: MapMarchBean, from: Point, to: Point, now: number): void {
    this.lay(march, from, to, { ...timingOf(march, now), longest: SIEGE_LONGEST });
    this.update(now);
  }

  /** Returns the length left, which is 0 once the march has arrived. An arrow that is not updated stands still. */
  update(now: number): number {
    const { length, endTime, total, longest } = this.course;
    const left = Math.min(Math.trunc(length * shareAhead(endTime, total, now)), longest);
    this.shaft.scale.x = Math.max(0, left - NOTCH);
    this.head.scale.set(Math.min(1, left / HEAD_LENGTH));
    return left;
  }

  private lay(march: MapMarchBean, from: Point, to: Point, timing: Omit<Course, 'length'>): void {
    this.paint(march.state);
    this.position.copyFrom(flip(to));
    this.rotation = -Math.atan2(to.y - from.y, to.x - from.x);
    this.course = { ...timing, length: distance(from, to) };
  }

  private paint(state: number): void {
    this.tint = COLORS[state] ?? this.tint;
  }
}
