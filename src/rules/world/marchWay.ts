import type { MapMarchBean } from '@/protocol';
import { anchorOf, distance, type MapPixel } from './MapConst';

type Times = Pick<MapMarchBean, 'startTime' | 'endTime' | 'startTimeOld' | 'reachTimeOld'>;

/** A march's `state`: what its owner is to the viewer. */
export const MarchState = { OWN: 0, ALLIED: 1, HOSTILE: 2 } as const;

/** The share of a journey still ahead: above 1 before it starts, and 0 from its end or when it takes no time. */
export function shareAhead(endTime: number, total: number, now: number): number {
  return total > 0 ? Math.max(0, (endTime - now) / total) : 0;
}

/** A march that was sped up keeps its first length, and so jumps ahead on its way. */
export const journeyTime = (march: Times) =>
  Math.max(march.endTime - march.startTime, march.reachTimeOld - march.startTimeOld);

export function endsOf(march: MapMarchBean): { from: MapPixel; to: MapPixel } {
  return { from: anchorOf({ x: march.startX, y: march.startY }), to: anchorOf({ x: march.targetX, y: march.targetY }) };
}

/** The map pixel that a march has reached. */
export function marchPlace(march: MapMarchBean, now: number): MapPixel {
  const { from, to } = endsOf(march);
  if (distance(from, to) === 0) return to;
  const ahead = shareAhead(march.endTime, journeyTime(march), now);
  return { x: Math.trunc(to.x + (from.x - to.x) * ahead), y: Math.trunc(to.y + (from.y - to.y) * ahead) };
}
