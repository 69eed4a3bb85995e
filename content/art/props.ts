/*
 * Draws the loose objects that furnish a scene, from lanterns and flags to carts, stalls and
 * boats. A few helpers return bare SVG strings to be set into larger drawings, while the rest
 * return a `Piece` whose shadow is kept apart from its body. There is no depth sorting within a
 * body: strings are joined from back to front, so the order of the terms decides what hides what.
 * Animated props take a phase from 0 to 1 and look the same at both ends, so their frames can
 * loop.
 */
import { arrange, at, beam, blockShadow, box, iso, onFront, type Piece, raised, SHADOW, stack } from './iso';
import { lit, palette, shaded } from './palette';
import { circle, ellipse, line, moved, outlined, polygon, rect, repeat, shape, stroke, wash } from './svg';

/** The shadow of a small round thing. */
export const footShadow = (radius: number) =>
  ellipse([radius * 0.5, radius * 0.1], radius * 1.3, radius * 0.55, SHADOW);

/** A silhouette shaded as a round body. */
export const rounded = (d: string, color: string) =>
  shape(d, color, outlined(shaded(color, 0.6))) + shape(d, wash.round);

/** Hangs from the origin. */
export const lantern = () =>
  circle([0, 8], 11, wash.glow) +
  line(
    [
      [0, 0],
      [0, 16],
    ],
    palette.gold,
    1.2,
  ) +
  ellipse([0, 8], 4.2, 5, '#ee4326') +
  ellipse([-1, 7.5], 1.6, 3.4, '#ffb066');

/** A flag on a pole; `flutter` from 0 to 1 is one wave of the cloth. */
export function banner(color: string, height = 74, flutter = 0): Piece {
  // Runs from 5 at phase 0 through -5 at 0.5 and back to 5 at 1, which closes the loop without a
  // jump.
  const wave = Math.cos(flutter * 2 * Math.PI) * 5;
  // `T` reflects the control point before it, so each long edge bends one way near the pole and
  // the other way further out. The lower edge is drawn back towards the pole, hence its opposite
  // sign: near the pole the controls lie at `-wave` and `20 - wave`, further out at `2 + wave` and
  // `22 + wave`. Both edges thus swing together and the cloth keeps its breadth.
  const cloth = `M1 0Q10 ${-wave} 18 1T35 3L28 12L35 22Q26 ${22 + wave} 18 21T1 22Z`;
  const flag =
    shape(cloth, color, outlined(palette.gold, 1.6)) +
    shape(cloth, wash.round) +
    shape('M14 5l6 6l-6 6l-6-6Z', palette.paper);
  return {
    body:
      beam([0, 0], [0, -height], palette.wood, 2) +
      moved([0, 3 - height], flag) +
      shape(`M-2.5 ${-height}l2.5-9l2.5 9Z`, palette.gold),
    shadow: line(
      [
        [0, 0],
        [height * 0.6, height * 0.2],
      ],
      SHADOW,
      2.5,
    ),
  };
}

/** A round campaign tent. */
export function tent(cloth: string = palette.paper, trim: string = palette.lacquer): Piece {
  // The offset `index - 2` runs from -2 to 2. The middle seam ends at y -11 and the outer ones at
  // x ±26, y -17.4, which follows the curved front of the roof's rim.
  const seams = repeat(5, (index) =>
    stroke(
      `M0-50Q${(index - 2) * 5}-30 ${(index - 2) * 13} ${-11 - Math.abs(index - 2) ** 2 * 1.6}`,
      shaded(cloth),
      0.8,
    ),
  );
  // The roof comes after the wall and the doorway, so that it covers their upper edges; the trim
  // then hides the ends of the seams.
  return {
    body: [
      rounded('M-31-20V0A31 14 0 0 0 31 0V-20Z', cloth),
      shape('M-21 10L-14-12L-4 14Z', '#33201a'),
      rounded('M0-52Q-12-30-35-21A35 12 0 0 0 35-21Q12-30 0-52Z', cloth),
      seams,
      stroke('M-34-20A35 12 0 0 0 34-20', trim, 4.5),
      beam([0, -50], [0, -64], palette.wood, 1.4),
      polygon(
        [
          [0, -65],
          [14, -61],
          [0, -56],
        ],
        trim,
      ),
    ].join(''),
    shadow: footShadow(32),
  };
}

export const jar = (color = '#8b5a3c'): Piece => ({
  body:
    rounded('M-3.5-15Q-11-9-4.5 0H4.5Q11-9 3.5-15Z', color) +
    ellipse([0, -15], 4, 1.8, shaded(color, 0.6), outlined(lit(color))),
  shadow: footShadow(6),
});

export const crate = (size = 14): Piece =>
  box(size, size, size * 0.85, palette.timber, {
    // Draws a cross from corner to corner, in face coordinates with x 0 at the middle and y 0 at
    // the foot.
    facing: (length, height) =>
      stroke(`M${-length / 2} 0l${length} ${-height}m0 ${height}l${-length} ${-height}`, palette.wood, 1.2),
  });

export const stores = (): Piece => arrange(crate(), at(16, 3, crate(11)), at(3, 17, jar()));

export const haystack = (): Piece => ({
  body:
    rounded('M0-32Q-15-22-15-2Q0 8 15-2Q15-22 0-32Z', palette.wheat) +
    stroke('M-12-14Q0-8 12-14M-7-24Q0-21 7-24M-6-9l-1 9M2-8v10M9-10l1 8', '#a87b2a', 1),
  shadow: footShadow(14),
});

/**
 * Layers of three, two and one, listed from the bottom so that upper logs cover lower ones. A
 * layer is shifted by 3.5, half the spacing of 7, to rest in the gaps below.
 */
export const logs = (): Piece => ({
  body: [
    [-7, 3],
    [0, 3],
    [7, 3],
    [-3.5, 9],
    [3.5, 9],
    [0, 15],
  ]
    .map(
      ([x = 0, z = 0]) => beam(iso(x, -18, z), iso(x, 18, z), palette.wood, 6) + circle(iso(x, 18, z), 3.1, '#ecc98f'),
    )
    .join(''),
  shadow: blockShadow(20, 38, 14),
});

/** `flicker` from 0 to 1 is one sway of the tip. */
export function flame(flicker = 0): string {
  const tip = Math.sin(flicker * 2 * Math.PI) * 4;
  const tongue = `M0 0Q-10-3-5-12Q-3-8-2-11Q-2-16 ${tip}-22Q3-14 6-11Q10-2 0 0Z`;
  // The inner tongue is the same path at 0.6 of the size, scaled about the origin, so both share
  // one base and sway together.
  return circle([0, -8], 24, wash.glow) + shape(tongue, '#f2592a') + moved([0, 0], shape(tongue, '#ffd765'), 0.6);
}

export const campfire = (flicker = 0): Piece => ({
  body:
    ellipse([0, 0], 13, 6.5, '#3b2c25', { ...outlined(palette.rock, 4), 'stroke-dasharray': '1 5' }) +
    beam([-8, 2], [7, -3], palette.wood, 2.5) +
    flame(flicker),
});

/**
 * The bowl is painted after the flame and hides its base.
 */
export const brazier = (): Piece => ({
  body:
    stroke('M-6 0L0-14L6 0M0 2V-14', palette.ink, 1.8) +
    moved([0, -18], flame(0.2), 0.7) +
    rounded('M-8-19Q0-7 8-19Z', '#7a6234'),
  shadow: footShadow(6),
});

/** A bronze tripod cauldron. */
export const cauldron = (): Piece => ({
  body:
    stroke('M-8 0l2-9M8 0l-2-9M0 3v-9M-9-21v-6h4M9-21v-6h-4', '#3d5d4e', 2.6) +
    rounded('M-12-20Q-14-5 0-5Q14-5 12-20Z', '#5f8c73') +
    ellipse([0, -20], 12, 4, '#2b3d35', outlined(palette.gold, 1.2)),
  shadow: footShadow(10),
});

/**
 * The 8 given to `raised` is the height of the plinth; change both together or the lion floats or
 * sinks.
 */
export const stoneLion = (): Piece =>
  stack(
    box(12, 14, 8, palette.stone),
    raised(8, {
      body: rounded('M-7 2V-9Q-11-19-3-20Q4-20 3-12Q9-7 7 1Z', palette.marble) + circle([-6, -15], 1, palette.ink),
    }),
  );

export const well = (): Piece => ({
  body:
    rounded('M-11-9V0A11 5.5 0 0 0 11 0V-9Z', palette.stone) +
    ellipse([0, -9], 10, 5, '#24525e', outlined(palette.marble, 2.4)) +
    beam([-11, -4], [-11, -27], palette.wood, 2) +
    beam([11, -4], [11, -27], palette.wood, 2) +
    beam([-13, -24], [13, -24], palette.timber, 3) +
    line(
      [
        [0, -24],
        [0, -10],
      ],
      palette.paper,
      0.9,
    ),
  shadow: footShadow(11),
});

export const drum = (): Piece => ({
  body:
    stroke('M-10 0L8-18M12 2L-5-18', shaded(palette.wood), 3) +
    rounded('M-4-36L8-39Q22-28 10-15L-2-11Z', palette.lacquer) +
    ellipse([-4, -23.5], 9.5, 12.5, palette.paper, outlined(palette.gold, 1.6)) +
    ellipse([-4, -23.5], 3, 4, palette.lacquer),
  shadow: footShadow(11),
});

/**
 * The rings have radii 11, 7.3 and 3.6 and are painted from the largest down, since a larger disc
 * would cover the smaller ones.
 */
export const target = (): Piece => ({
  body:
    stroke('M-7 0L0-24L8 3', palette.wood, 2.2) +
    onFront(
      2,
      [palette.thatch, palette.paper, palette.lacquer]
        .map((color, ring) => circle([0, -22], 11 - ring * 3.7, color, outlined(palette.wood)))
        .join(''),
    ),
  shadow: footShadow(8),
});

export const weaponRack = (): Piece => ({
  body: onFront(
    0,
    repeat(5, (index) => {
      const x = index * 7 - 14;
      return (
        line(
          [
            [x, 0],
            [x, -32],
          ],
          palette.wood,
          1.5,
        ) +
        shape(`M${x - 2.2}-32l2.2-10l2.2 10Z`, '#e4ebf0', outlined(palette.iron, 0.5)) +
        circle([x, -30], 1.8, palette.lacquer)
      );
    }) + stroke('M-19 0V-22H19V0M-19-8H19', shaded(palette.lacquer), 2.4),
  ),
  shadow: blockShadow(38, 3, 26),
});

/**
 * Drawn at radius 9 and then scaled, so that rim and spokes keep their proportions. The centre
 * lies one radius above the foot, which keeps the wheel standing on the ground at any size.
 */
export const wheel = (x: number, y: number, radius = 9) =>
  onFront(
    y,
    moved(
      [x, -radius],
      circle([0, 0], 9, 'none', outlined(shaded(palette.wood, 0.45), 2.6)) +
        stroke('M-9 0H9M0-9V9M-6-6L6 6M6-6L-6 6', palette.timber, 1.2),
      radius / 9,
    ),
  );

/**
 * The wheel at y -12 is painted first and the one at y 12 last, with bed and load between them.
 * The load sits at 15, the bed's level 9 plus its thickness 6. Just the `body` of the load is
 * used, so its own shadow is dropped in favour of one for the whole cart.
 */
export const cart = (load: Piece = at(0, 0, haystack(), 0.75)): Piece => ({
  body:
    wheel(0, -12) +
    beam(iso(10, -7, 12), iso(42, -7, 2), palette.wood, 1.8) +
    beam(iso(10, 7, 12), iso(42, 7, 2), palette.wood, 1.8) +
    raised(9, box(34, 20, 6, palette.timber)).body +
    raised(15, load).body +
    wheel(0, 12),
  shadow: blockShadow(36, 22, 22),
});

/** A trader's table under a striped awning. */
export function stall(color: string, goods: string = palette.fire): Piece {
  // Back posts, with negative y, are 10 taller than the front ones, matching the awning's fall
  // from level 45 to 35.
  const post = (x: number, y: number) => beam(iso(x, y), iso(x, y, y < 0 ? 44 : 34), palette.wood, 1.6);
  // Seven strips 7 wide span -24.5 to 24.5, and the odd number gives both outer strips the stall's
  // colour. The point at level 28, between two at 30, makes the hanging edge jagged.
  const stripes = repeat(7, (index) => {
    const [from, to] = [index * 7 - 24.5, index * 7 - 17.5];
    return polygon(
      [
        iso(from, -14, 45),
        iso(to, -14, 45),
        iso(to, 15, 35),
        iso(to, 15, 30),
        iso(from + 3.5, 15, 28),
        iso(from, 15, 30),
        iso(from, 15, 35),
      ],
      index % 2 ? palette.paper : color,
      outlined(shaded(color), 0.4),
    );
  });
  // Two rows of five: index 7 lands at x 0, y 18 in the second row. The last two of a row are
  // leaf-coloured.
  const wares = repeat(10, (index) =>
    circle(
      iso((index % 5) * 7 - 14, 12 + Math.floor(index / 5) * 6, 13),
      3,
      index % 5 < 3 ? goods : palette.leaf,
      outlined(palette.wood, 0.5),
    ),
  );
  return {
    body:
      post(-22, -13) +
      post(22, -13) +
      at(0, 13, box(40, 16, 11, palette.timber)).body +
      wares +
      post(-22, 14) +
      post(22, 14) +
      stripes,
    shadow: blockShadow(46, 30, 32),
  };
}

export const boat = (sail = true): Piece => ({
  body: [
    ellipse([0, 3], 46, 10, '#d9f3ee', { opacity: 0.35 }),
    rounded('M-42-16Q-30 4 0 6Q28 8 42-6Q10-2-42-16Z', palette.wood),
    shape('M-42-16Q0-19 42-6Q5 4-42-16Z', palette.timber),
    rounded('M-24-9Q-22-27-8-24L4-21Q10-12 6-3Z', palette.thatch),
    sail
      ? beam([16, -6], [16, -72], palette.wood, 1.6) +
        rounded('M4-68L32-74Q41-44 36-18L2-20Q8-44 4-68Z', '#f0dcae') +
        repeat(4, (index) => rect(5, -60 + index * 10, 31, 1, palette.wood))
      : '',
  ].join(''),
});

/** A plume that rises from the origin. */
export const smoke = (color: string) =>
  repeat(7, (index) =>
    circle([index * index * 0.6 + Math.sin(index * 2) * 2, -index * 8], 3.5 + index * 1.5, color, {
      opacity: 0.55 - index * 0.07,
    }),
  );
