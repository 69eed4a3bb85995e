/*
 * Draws curved, tiled roofs by computing points in space and projecting them with `iso`. `roof`
 * works along the longer side and across the shorter one, and describes a surface as a `Slope`
 * that maps a place on it to a point of the picture. `tiles`, `hipLine` and `course` sample that
 * mapping, so surface, ribs and ridges follow the same curve. The slopes are then painted from the
 * far side to the near one, with ridges laid over the seams between them.
 */
import { iso } from './iso';
import { lit, mix, palette, shaded } from './palette';
import {
  circle,
  lerp,
  line,
  mirrored,
  moved,
  outlined,
  type Point,
  polygon,
  shape,
  spread,
  stroke,
  trace,
  wash,
} from './svg';

export interface RoofOptions {
  /** The size at the eaves. The ridge follows the longer of the two. */
  width: number;
  depth: number;
  rise: number;
  color: string;
  /** A hip roof slopes four ways, a gable roof two. */
  style?: 'hip' | 'gable';
  /** Makes the roof a skirt around an upper storey of this size. */
  around?: { width: number; depth: number };
  /** The colour of ridges and ornaments. */
  trim?: string;
}

/** One slope: `across` runs along its eave, and `down` from 0 at the top to 1 at the eave. */
interface Slope {
  /**
   * Half the length of the slope's upper edge; 0 lets the slope end in a point, as at the end of a
   * hip roof.
   */
  topHalf: number;
  eaveHalf: number;
  point(across: number, down: number): Point;
}

const RIB_GAP = 6;
const DOWNWARD = spread(0, 1, 0.125);

const halfAt = (slope: Slope, down: number) => lerp(slope.topHalf, slope.eaveHalf, down);
/**
 * `end` is -1 or 1 and picks the side edge; the points run from the top to the eave.
 */
const hipLine = (slope: Slope, end: number) => DOWNWARD.map((down) => slope.point(end * halfAt(slope, down), down));
const course = (slope: Slope, down: number) =>
  spread(-1, 1, 0.1).map((share) => slope.point(share * halfAt(slope, down), down));
const lowered = (points: Point[], by: number) => points.map(([x, y]): Point => [x, y + by]);

function tiles(slope: Slope, color: string): string {
  const eave = course(slope, 1);
  // Goes down one side, along the eave and up the other side, hence the `reverse`. Closing the
  // polygon supplies the top edge.
  const outline = [...hipLine(slope, -1), ...eave, ...hipLine(slope, 1).reverse()];
  const ribs = spread(2 - slope.eaveHalf, slope.eaveHalf - 2, RIB_GAP)
    .map((across) => {
      // A rib further out than the top edge has to start on the sloping side. With `topHalf` 20
      // and `eaveHalf` 50, a rib at 35 starts at 15 / 30, halfway down. When both halves are equal
      // no rib lies beyond the top, so the division by zero is not reached.
      const beyondTop = Math.abs(across) - slope.topHalf;
      const start = beyondTop > 0 ? beyondTop / (slope.eaveHalf - slope.topHalf) : 0;
      return trace(spread(start, 1, 0.17).map((down) => slope.point(across, down)));
    })
    .join('');
  const courses = spread(0.2, 0.85, 0.16)
    .map((down) => trace(course(slope, down)))
    .join('');
  return [
    line(lowered(eave, 2.5), shaded(palette.wood, 0.55), 4),
    polygon(outline, shaded(color, 0.26)),
    stroke(ribs, color, 3.6),
    moved([-0.7, -0.5], stroke(ribs, lit(color, 0.42), 1.1)),
    stroke(courses, shaded(color, 0.6), 0.7, { opacity: 0.3 }),
    polygon(outline, wash.darkTop, { opacity: 0.26 }),
    line(eave, shaded(color, 0.4), 3),
    line(eave, lit(color, 0.5), 2.2, { 'stroke-dasharray': '0.1 4.6' }),
  ].join('');
}

const ridge = (points: Point[], color: string, width: number) =>
  line(points, shaded(color, 0.6), width + 1.6) +
  line(points, color, width) +
  line(lowered(points, -width / 4), lit(color, 0.5), width / 3);

function ornaments(ends: Point[], color: string, size: number): string {
  const edge = outlined(shaded(color, 0.6));
  // Sorts by picture position, because the caller's order follows the ridge and may run from right
  // to left when the roof is turned.
  const [left, right] = ends.toSorted((a, b) => a[0] - b[0]);
  if (!left || !right) return '';
  // A ridge under 4 units wide in the picture has no room for two tails and gets a single finial,
  // as on a square hip roof.
  if (right[0] - left[0] < 4) {
    const finial = shape('M-4 1L-1.5-6L0-20L1.5-6L4 1Z', palette.gold, edge) + circle([0, -7], 3.4, palette.gold, edge);
    return moved(left, finial, size);
  }
  const tail = shape('M5 2L-3 2Q-7-7-2-13Q2-15 4-11Q-1-10 1-5Z', color, edge);
  return ridge([left, right], color, 4.6 * size) + moved(left, tail, size) + moved(right, mirrored(tail), size);
}

/** A tiled roof with its eaves on level 0; the slopes sag and the corners turn up. */
export function roof({
  width,
  depth,
  rise,
  color,
  style = 'hip',
  around,
  trim = lit(color, 0.3),
}: RoofOptions): string {
  const turned = depth > width;
  const halves = (x: number, y: number): Point => (turned ? [y / 2, x / 2] : [x / 2, y / 2]);
  const [long, short] = halves(width, depth);
  // A 100 by 60 hip roof gets min(50 - 18.6, 60) = 31.4. The second term shrinks the ridge for
  // nearly square plans and makes it 0 for a square, so that it cannot turn negative there.
  const ridgeHalf = style === 'gable' ? long : Math.min(long - short * 0.62, (long - short) * 3);
  const [topLong, topShort] = around ? halves(around.width, around.depth) : [ridgeHalf, 0];
  const lift = style === 'gable' ? 4 : Math.min(15, short * 0.26);
  const place = (along: number, out: number, z: number) => (turned ? iso(out, along, z) : iso(along, out, z));
  // Without lift, the middle of a slope halfway down is at 0.35 of the rise instead of 0.5, which
  // is the sag. The lift grows with the cube of `share`: full at an eave corner, but an eighth of
  // that halfway along.
  const height = (share: number, down: number) =>
    rise * (0.4 * (1 - down) + 0.6 * (1 - down) ** 2) + lift * Math.abs(share) ** 3 * down ** 2;
  const longSlope = (side: number): Slope => ({
    topHalf: topLong,
    eaveHalf: long,
    point: (across, down) => place(across, side * lerp(topShort, short, down), height(across / long, down)),
  });
  const endSlope = (side: number): Slope => ({
    topHalf: topShort,
    eaveHalf: short,
    point: (across, down) => place(side * lerp(topLong, long, down), across, height(across / short, down)),
  });
  const [far, near] = [longSlope(-1), longSlope(1)];
  const [longColor, endColor] = turned ? [shaded(color), color] : [color, shaded(color)];
  const size = Math.min(1.15, 0.45 + short / 110);
  const hips = (slope: Slope) => [-1, 1].map((end) => ridge(hipLine(slope, end), trim, 3.4 * size)).join('');
  // Just the gable at the positive end is built, set in by 7 under the overhang; it is painted
  // first so that the tiles cover its edges.
  const gableEnd = () => {
    const wall = [place(long - 7, 7 - short, -6), place(long - 7, 0, rise - 3), place(long - 7, short - 7, -6)];
    return polygon(wall, shaded(mix(palette.plaster, palette.wood, 0.35), turned ? 0.2 : 0.45));
  };
  // A gable roof has no end slopes; the empty strings keep the painting order below the same for
  // both styles.
  const ends = style === 'gable' ? ['', ''] : [tiles(endSlope(-1), color), tiles(endSlope(1), endColor)];
  return [
    style === 'gable' ? gableEnd() : ends[0],
    tiles(far, shaded(color, 0.2)),
    ridge(hipLine(far, -1), trim, 3 * size),
    ends[1],
    tiles(near, longColor),
    ridge(hipLine(far, 1), trim, 3.4 * size),
    hips(near),
    around ? '' : ornaments([near.point(-topLong, 0), near.point(topLong, 0)], trim, size),
  ].join('');
}
