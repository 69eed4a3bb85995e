import type { Point } from '@/platform/canvas/geometry';

/** The parabola from `start` to `end` whose apex is `height` above the higher of the two. Times are in seconds. */
export class PhysicsUtil {
  readonly upTime: number;
  readonly totalTime: number;

  constructor(
    private readonly start: Point,
    private readonly end: Point,
    height = 10,
    private readonly gravity = -9.8,
  ) {
    const apex = Math.max(start.y, end.y) + height;
    const fallTime = ({ y }: Point) => (gravity < 0 ? Math.sqrt((2 * (apex - y)) / -gravity) : 0);
    this.upTime = fallTime(start);
    this.totalTime = this.upTime + fallTime(end);
  }

  GetPosition(time: number): Point {
    const { start, end, gravity, upTime, totalTime } = this;
    if (time >= totalTime) return end;
    return {
      x: start.x + ((end.x - start.x) * time) / totalTime,
      y: start.y - gravity * upTime * time + (gravity * time ** 2) / 2,
    };
  }
}
