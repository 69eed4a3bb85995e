/*
 * Builds the town's defences and its bridge as isometric pieces, each a drawn body with a ground
 * shadow. SVG has no depth, so whatever is listed later covers what came before, and every
 * function goes from the far parts to the near ones. Larger x and y lie nearer to the viewer.
 * Walls, towers and gates share the battlements, and a tower or gate is a bastion with something
 * standing on it. The other pieces are put together directly.
 */
import { hall, railing } from './hall';
import { arrange, at, beam, blockShadow, box, type Facing, iso, masonry, type Piece, raised, stack } from './iso';
import { lit, palette, shaded } from './palette';
import { banner } from './props';
import { roof } from './roof';
import { circle, line, moved, outlined, type Point, polygon, rect, repeat, shape, spread, wash } from './svg';

/** The ground axis along which a wall runs. */
export type Axis = 'x' | 'y';

/**
 * Turns a pair of along and across into x and y, for sizes as well as positions: 170 by 80 becomes
 * [80, 170] on the y axis. Thanks to this each shape is described once for both directions.
 */
const sized = (axis: Axis, length: number, thickness: number): Point =>
  axis === 'x' ? [length, thickness] : [thickness, length];

/**
 * Faces are drawn from the middle of their foot, with negative y going up. The darker course at
 * the foot goes under the masonry and the shade below the top goes over it; on a wall 58 high that
 * shade runs from -54 to -45.
 */
const weathered: Facing = (length, height, isFront) =>
  rect(-length / 2, -12, length, 12, shaded(palette.brick, 0.16)) +
  masonry(length, height, isFront) +
  rect(-length / 2, -height + 4, length, 9, wash.darkTop, { opacity: 0.4 });

/**
 * Merlons are 11 long and their centres keep 8 from the ends, so 2.5 of wall stays free beyond the
 * last one.
 */
function battlement(axis: Axis, length: number, offset: number): Piece {
  const merlon = box(...sized(axis, 11, 4), 9, lit(palette.brick, 0.12));
  return stack(...spread(8 - length / 2, length / 2 - 8, 19).map((along) => at(...sized(axis, along, offset), merlon)));
}

/** A stretch of town wall with battlements on both edges. */
export function wall(axis: Axis, length: number, height = 58, thickness = 34): Piece {
  // The battlements are 4 thick and set in by 2, which makes them flush with the edge: at
  // thickness 34 the far row is centred on -15 and covers -17 to -13.
  return stack(
    box(...sized(axis, length, thickness), height, palette.brick, { facing: weathered, top: '#cfc6ae' }),
    raised(height, stack(battlement(axis, length, 2 - thickness / 2), battlement(axis, length, thickness / 2 - 2))),
  );
}

/** A block of masonry with battlements all round, carrying `load`. */
export function bastion(width: number, depth: number, height: number, load: Piece, facing = weathered): Piece {
  // Side -1 gives the two far edges and side 1 the two near ones.
  const rim = (side: number) =>
    stack(battlement('x', width, side * (depth / 2 - 2)), battlement('y', depth, side * (width / 2 - 2)));
  // The load goes between the two halves of the rim, so that the near battlements hide its foot.
  // The last piece draws nothing and only adds a longer shadow, for twice the height, to account
  // for what the bastion carries.
  return stack(
    box(width, depth, height, palette.brick, { facing, top: '#cfc6ae' }),
    raised(height, stack(rim(-1), load, rim(1))),
    { body: '', shadow: blockShadow(width * 0.7, depth * 0.7, height * 2) },
  );
}

export const tower = (color: string = palette.slateTile, storeys = 2) =>
  bastion(84, 84, 72, hall({ width: 48, depth: 48, height: 36, roof: color, storeys, base: 0 }));

function archway(open: boolean): string {
  // Straight sides carry a half circle whose top is at `top`. The three arches, 29 by 60, 23 by 54
  // and 21 by 52, all begin to curve at height 31, so they nest with even borders.
  const arch = (half: number, top: number) =>
    `M${-half} 0V${half - top}A${half} ${half} 0 0 1 ${half} ${half - top}V0Z`;
  // Four columns from x = -15 to 15 and five rows from 6 to 38 high, which fits within the closed
  // leaves.
  const studs = repeat(20, (index) =>
    circle([(index % 4) * 10 - 15, -6 - Math.floor(index / 4) * 8], 1.2, palette.gold),
  );
  // Open, the dark arch stays visible behind a strip of road and one leaf turned against the left
  // side. Closed, both leaves fill it, parted by a line.
  const leaves = open
    ? polygon(
        [
          [-23, 0],
          [23, 0],
          [23, -22],
        ],
        '#8b7c62',
      ) +
      polygon(
        [
          [-23, 0],
          [-23, -34],
          [-11, -46],
          [-11, -9],
        ],
        palette.lacquer,
      )
    : shape(arch(21, 52), shaded(palette.lacquer, 0.15)) +
      studs +
      line(
        [
          [0, 0],
          [0, -52],
        ],
        palette.ink,
        1,
      );
  const plaque = rect(-16, -72, 32, 10, '#23405e', outlined(palette.gold, 1.4));
  return (
    shape(arch(29, 60), palette.stone, outlined(shaded(palette.stone, 0.5))) +
    shape(arch(23, 54), '#21171a') +
    leaves +
    plaque
  );
}

interface GateOptions {
  roof?: string;
  flag?: string;
  open?: boolean;
}

/** A gatehouse for a wall along `axis`. */
export function gate(
  axis: Axis,
  { roof: color = palette.slateTile, flag = palette.lacquer, open = true }: GateOptions = {},
): Piece {
  // Only the face that the road passes through gets the archway: the front for a gate along x, the
  // other face for one along y.
  const facing: Facing = (length, height, isFront) =>
    weathered(length, height, isFront) + (isFront === (axis === 'x') ? archway(open) : '');
  const [width, depth] = sized(axis, 112, 46);
  // The banners stand 76 from the middle, beyond the hall's half length of 56 and within the
  // bastion's 85. The hall is listed between them because one is farther away than it and the
  // other nearer.
  const load = stack(
    at(...sized(axis, -76, 26), banner(flag, 62)),
    hall({ width, depth, height: 38, roof: color, storeys: 2, base: 0, lanterns: axis === 'x' }),
    at(...sized(axis, 76, 26), banner(flag, 62)),
  );
  return bastion(...sized(axis, 170, 80), 78, load, facing);
}

/** A low plastered wall under a tiled coping. */
export function yardWall(axis: Axis, length: number, coping: string = palette.slateTile): Piece {
  const height = 18;
  // The coping overhangs the wall by 2 on either side and by 1.5 at the ends.
  return stack(
    box(...sized(axis, length, 5), height, palette.plaster),
    raised(height, box(...sized(axis, length + 3, 9), 3, coping, { top: coping })),
  );
}

/** A row of sharpened stakes. */
export function palisade(axis: Axis, length: number, height = 26): Piece {
  const stakes = spread(-length / 2, length / 2, 5.5).map((along, index) => {
    // Adds 0, 2, 4, 1, 3 in turn, so the tops look uneven yet come out the same every time.
    const tip = height + ((index * 7) % 5);
    const outline: Point[] = [
      [-2.7, 0],
      [-2.7, 5 - tip],
      [0, -tip],
      [2.7, 5 - tip],
      [2.7, 0],
    ];
    // A row along y is darker by 0.22, and the shade also changes from stake to stake in a cycle
    // of three.
    const color = shaded(palette.timber, (axis === 'x' ? 0 : 0.22) + (index % 3) * 0.06);
    return moved(iso(...sized(axis, along, 0)), polygon(outline, color, outlined(shaded(palette.wood, 0.5), 0.7)));
  });
  // Lies 1 nearer to the viewer than the stakes and is painted after them.
  const rail = beam(
    iso(...sized(axis, -length / 2, 1), height * 0.45),
    iso(...sized(axis, length / 2, 1), height * 0.45),
    palette.wood,
    1.6,
  );
  return { body: stakes.join('') + rail, shadow: blockShadow(...sized(axis, length, 4), height) };
}

/** A timber look-out on stilts. */
export function watchtower(color: string = palette.thatch, height = 62): Piece {
  // The stilts lean inwards: a corner is 15 from the middle on the ground and 11 at the deck.
  const corner = (x: number, y: number, z: number) => iso(x * (15 - (4 * z) / height), y * (15 - (4 * z) / height), z);
  const leg = (x: number, y: number) => beam(corner(x, y, 0), corner(x, y, height + 28), palette.wood, 3);
  // Crossed braces join the nearest leg to its two neighbours, on the two sides that face the
  // viewer.
  const braces = [
    [-1, 1],
    [1, -1],
  ].map(
    ([x = 0, y = 0]) =>
      beam(corner(x, y, 6), corner(1, 1, height - 6), palette.timber, 1.6) +
      beam(corner(1, 1, 6), corner(x, y, height - 6), palette.timber, 1.6),
  );
  // Rails run along the two near edges and meet at the corner (15, 15).
  const deck = raised(
    height,
    arrange(box(32, 32, 3, palette.timber), {
      body: railing([-15, 15], [15, 15], palette.wood, 12) + railing([15, -15], [15, 15], palette.wood, 12),
    }),
  );
  const cover = moved([0, -height - 30], roof({ width: 42, depth: 42, rise: 20, color }));
  // The near leg comes after the deck because it passes in front of it, and the roof comes last to
  // cover the tops of all four.
  return {
    body: leg(-1, -1) + leg(-1, 1) + leg(1, -1) + braces.join('') + deck.body + leg(1, 1) + cover,
    shadow: blockShadow(22, 22, height + 30),
  };
}

/** A humped stone bridge whose road runs along `axis`. */
export function bridge(axis: Axis, length: number, width: number): Piece {
  // The road rises as a cosine, from 0 at both ends to 24 in the middle; a quarter of the length
  // from the middle it is at about 17.
  const hump = (along: number) => 24 * Math.cos((along / length) * Math.PI);
  const point = (along: number, across: number, z: number) => iso(...sized(axis, along, across), z);
  const edge = (across: number, up = 0) =>
    spread(-length / 2, length / 2, 12).map((along) => point(along, across, hump(along) + up));
  const parapet = (across: number) => {
    const feet = edge(across);
    const posts = feet.map(([x, y]) => beam([x, y], [x, y - 12], palette.marble, 2.6));
    // The wider dark line under the rail leaves 0.6 showing on either side as its outline.
    return (
      line(edge(across, 8), shaded(palette.marble, 0.5), 3.8) +
      line(edge(across, 8), palette.marble, 2.6) +
      posts.join('')
    );
  };
  const [near, far] = [width / 2, -width / 2];
  const flank = shaded(palette.stone, axis === 'x' ? 0.08 : 0.35);
  // Half an ellipse from 8 below the ground to 17 above it, which leaves 7 of stone under the
  // road's crest.
  const arch = spread(0, Math.PI, 0.3).map((angle) =>
    point(Math.cos(angle) * length * 0.22, near, Math.sin(angle) * 25 - 8),
  );
  const treads = spread(-length / 2, length / 2, 9).map((along) =>
    line([point(along, far, hump(along)), point(along, near, hump(along))], '#9d937d', 0.8),
  );
  // The near edge is reversed so that the road's outline goes round instead of crossing itself.
  // The near parapet is last, as it stands in front of the road.
  return {
    body: [
      polygon(
        [...edge(near), point(length * 0.36, near, -8), point(-length * 0.36, near, -8)],
        flank,
        outlined(shaded(flank, 0.5)),
      ),
      polygon(arch, '#1d4651', outlined(lit(flank), 2.5)),
      polygon([...edge(far), ...edge(near).reverse()], '#e0d6bd'),
      ...treads,
      parapet(far),
      parapet(near),
    ].join(''),
    shadow: blockShadow(...sized(axis, length * 0.6, width + 10), 26),
  };
}
