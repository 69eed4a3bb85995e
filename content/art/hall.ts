/*
 * Draws timber halls, terraces, railings, stairs and open pavilions as SVG pieces centred on the
 * origin of the ground plane. Wall decoration is made flat, with x centred on 0 and up negative,
 * and `box` then hangs it on the front and side planes. Strings are painted in the order they are
 * joined, so parts go from back to front and from the bottom up. `hall` keeps a running `level`
 * that walls and roofs raise in turn. As `raised` drops shadows, `hall` and `terrace` add the
 * ground shadows themselves.
 */
import { at, beam, blockShadow, box, type Facing, iso, masonry, type Piece, raised, stack } from './iso';
import { lit, palette, shaded } from './palette';
import { lantern } from './props';
import { type RoofOptions, roof } from './roof';
import { circle, line, moved, outlined, type Point, rect, repeat, spread, stroke, times, trace, wash } from './svg';

interface HallOptions {
  width: number;
  depth: number;
  /** The colour of the tiles. */
  roof: string;
  /** The height of the ground floor's walls. */
  height?: number;
  storeys?: number;
  /**
   * Shapes the topmost roof; the roofs between storeys are hipped whatever is set here.
   */
  style?: RoofOptions['style'];
  trim?: string;
  wall?: string;
  /**
   * Lacquer, the default, also turns on the painted beam with its gold line.
   */
  pillar?: string;
  /** The height of the stone base. */
  base?: number;
  lanterns?: boolean;
}

/**
 * The bay width aimed for; a wall holds whole bays, so the real width differs.
 */
const BAY = 25;

function lattice(left: number, width: number, height: number, frame: string): string {
  // The window runs from 68% of the wall's height down to 28%, clear of the brick below 20% and
  // the beam above 71%.
  const [top, tall] = [-height * 0.68, height * 0.4];
  const bars = spread(left, left + width, 3.4).map((x) =>
    trace([
      [x, top],
      [x, top + tall],
    ]),
  );
  const rails = spread(top, top + tall, 5).map((y) =>
    trace([
      [left, y],
      [left + width, y],
    ]),
  );
  return rect(left, top, width, tall, '#f7d58a') + stroke([...bars, ...rails].join(''), shaded(frame, 0.25), 1);
}

function doorway(left: number, width: number, height: number, frame: string): string {
  const tall = height * 0.7;
  const leaf = (x: number) => rect(x, -tall, width * 0.24, tall, frame, outlined(shaded(frame, 0.5), 0.6));
  return rect(left, -tall, width, tall, '#2b1712') + leaf(left) + leaf(left + width * 0.76);
}

/** Pillars, lattice windows, a door in the middle of the front and a painted beam under the eaves. */
const timberFrame =
  (pillar: string, painted: boolean): Facing =>
  (length, height, isFront) => {
    // The front needs an odd number of bays so that one lies in the middle for the door: a length
    // of 100 gives 5 bays of 20. A side takes the nearest whole number, and at least one, so that
    // `bay` never divides by zero.
    const bays = isFront
      ? Math.max(1, 2 * Math.round((length / BAY - 1) / 2) + 1)
      : Math.max(1, Math.round(length / BAY));
    const bay = length / bays;
    const leftOf = (index: number) => index * bay - length / 2;
    // Pillars come after the infill and cover its seams: the door starts 2 units into its bay,
    // under a pillar that reaches 2.2. The dark wash comes last, so it tints the pillars as well.
    return [
      rect(-length / 2, -height * 0.2, length, height * 0.2, palette.brick),
      repeat(bays, (index) =>
        isFront && index * 2 + 1 === bays
          ? doorway(leftOf(index) + 2, bay - 4, height, pillar)
          : lattice(leftOf(index) + 5, bay - 10, height, pillar),
      ),
      rect(-length / 2, -height, length, height * 0.29, painted ? '#2c7f80' : pillar),
      painted
        ? line(
            [
              [-length / 2, -height * 0.76],
              [length / 2, -height * 0.76],
            ],
            palette.gold,
            2,
            { 'stroke-dasharray': '3 5' },
          )
        : '',
      repeat(
        bays + 1,
        (index) =>
          rect(leftOf(index) - 2.2, -height, 4.4, height, pillar) +
          rect(leftOf(index) - 2.2, -height, 4.4, height, wash.round),
      ),
      rect(-length / 2, -height, length, height * 0.6, wash.darkTop),
    ].join('');
  };

/** A flight of steps that climbs from the front to the edge at y 0. */
export function steps(width: number, height: number): Piece {
  const count = Math.max(2, Math.round(height / 4));
  // A height of 12 gives three boxes 12, 8 and 4 high, the tallest against the edge. They run from
  // back to front, so each lower step is painted over the foot of the one behind.
  return stack(
    ...times(count, (step) => at(0, step * 4.5 + 2.2, box(width, 4.5, height * (1 - step / count), palette.marble))),
  );
}

/** Posts and a rail between two places on the ground. */
export function railing([fromX, fromY]: Point, [toX, toY]: Point, color: string, height = 9): string {
  // The spacing is a share of the length, so posts stand about 13 units apart however long the
  // railing is.
  const posts = spread(0, 1, 13 / Math.hypot(toX - fromX, toY - fromY)).map((share) => {
    const [x, y] = [fromX + (toX - fromX) * share, fromY + (toY - fromY) * share];
    return beam(iso(x, y), iso(x, y, height + 2), color, 1.8);
  });
  const rail = (z: number) => beam(iso(fromX, fromY, z), iso(toX, toY, z), color, 1.3);
  return rail(height * 0.4) + rail(height * 0.85) + posts.join('');
}

/** A stone platform with a balustrade and a stair, carrying `load`. */
export function terrace(width: number, depth: number, height: number, load: Piece, stair = 44): Piece {
  const [x, y] = [width / 2 - 2, depth / 2 - 2];
  // Joins each corner to the one before it; `slice(1)` shifts the index, so `corners[index]` is
  // the previous corner.
  const rails = (...corners: Point[]) => ({
    body: corners
      .slice(1)
      .map((corner, index) => railing(corners[index] ?? corner, corner, palette.marble))
      .join(''),
  });
  // The left and back rails go before the load, the front and right ones after it, so the load
  // stands inside the balustrade. The front rail leaves a gap as wide as the stair.
  return stack(
    box(width, depth, height, palette.stone, { facing: masonry, top: '#e4dcc6' }),
    raised(height, rails([-x, y], [-x, -y], [x, -y])),
    raised(height, load),
    raised(height, stack(rails([-x, y], [-stair / 2, y]), rails([x, -y], [x, y], [stair / 2, y]))),
    at(0, depth / 2, steps(stair, height)),
    { body: '', shadow: load.shadow },
  );
}

/** A timber hall on a stone base: everything from a cottage to a palace or a pagoda. */
export function hall(options: HallOptions): Piece {
  const { roof: color, height = 42, storeys = 1, style, trim, base = 6 } = options;
  const { wall = palette.plaster, pillar = palette.lacquer } = options;
  const facing = timberFrame(pillar, pillar === palette.lacquer);
  // The overhang is added to the whole width and depth, so half of it shows on each side. Half the
  // depth caps it, to keep small buildings from vanishing under their roof.
  const eaves = Math.min(style === 'gable' ? 16 : 28, options.depth * 0.5);
  const parts: Piece[] = [];
  if (base > 0) {
    parts.push(box(options.width + 14, options.depth + 14, base, palette.stone, { facing: masonry }));
    parts.push(at(0, options.depth / 2 + 7, steps(Math.min(28, options.width * 0.45), base)));
  }
  let { width, depth } = options;
  let level = base;
  for (let storey = 1; storey <= storeys; storey++) {
    const walls = storey === 1 ? height : height * 0.72;
    // Taken off the whole width and depth, by less per storey in tall towers. With two storeys on
    // 100 by 60 it is 15.6, so the upper floor measures 84.4 by 44.4.
    const inset = Math.min(width, depth) * (storeys > 2 ? 0.14 : 0.26);
    const around = storey < storeys ? { width: width - inset, depth: depth - inset } : undefined;
    // A roof between storeys climbs only from its eaves to the walls above, so its rise follows
    // overhang and inset; the top roof spans the whole storey.
    const rise = around ? (eaves + inset) * 0.32 : (Math.min(width, depth) + eaves) * (style === 'gable' ? 0.36 : 0.46);
    parts.push(raised(level, box(width, depth, walls, wall, { facing })));
    level += walls;
    // `level` is already at the top of the walls here, so the lanterns hang 8 below it. They go in
    // before the roof, which then covers their upper ends.
    if (options.lanterns && storey === 1) {
      const hung = [-0.5, -0.17, 0.17, 0.5].map((share) =>
        moved(iso(share * width, depth / 2 + 8, level - 8), lantern()),
      );
      parts.push({ body: hung.join('') });
    }
    const size = { width: width + eaves, depth: depth + eaves };
    parts.push(raised(level, { body: roof({ ...size, rise, color, trim, around, style: around ? 'hip' : style }) }));
    level += rise;
    ({ width, depth } = around ?? { width, depth });
  }
  // Only the bodies are taken from the stack; one block over the base's footprint replaces the
  // parts' own shadows. `level` now includes the top roof.
  return { body: stack(...parts).body, shadow: blockShadow(options.width + 14, options.depth + 14, level * 0.8) };
}

/** A roof on four posts, over `load`. */
export function pavilion(
  width: number,
  depth: number,
  color: string,
  load: Piece = { body: '' },
  pillar: string = palette.lacquer,
): Piece {
  const height = 42;
  // `x` and `y` are signs, -1 or 1, that choose a corner.
  const post = (x: number, y: number) => {
    const [footX, footY] = [(x * width) / 2, (y * depth) / 2];
    return (
      circle(iso(footX, footY), 3, lit(palette.stone)) + beam(iso(footX, footY), iso(footX, footY, height), pillar, 3.4)
    );
  };
  const cover = roof({ width: width + 20, depth: depth + 20, rise: Math.min(width, depth) * 0.45 + 10, color });
  // The load is painted between the back and front posts, and the roof over them all.
  return {
    body: post(-1, -1) + post(1, -1) + load.body + post(-1, 1) + post(1, 1) + moved([0, -height], cover),
    shadow: blockShadow(width, depth, height),
  };
}

/** A plain dwelling under a gable roof. */
export const cottage = (width: number, depth: number, color: string = palette.slateTile) =>
  hall({
    width,
    depth,
    roof: color,
    height: 32,
    style: 'gable',
    base: 3,
    pillar: palette.wood,
    wall: color === palette.thatch ? palette.mud : palette.plaster,
  });
