/*
 * Draws trees, bushes, boulders, mountains, mist and lotus from seeded random numbers, so the same
 * arguments give the same drawing. Each painter builds its shapes from the back to the front
 * around a foot or centre at the origin, with the lighter tones mostly to the left, where the sun
 * stands. Leafy plants share `foliage`, which layers the lobed outlines of `scalloped`. Random
 * numbers are drawn in sequence, so adding, dropping or reordering a draw changes whatever is
 * drawn after it from the same generator.
 */
import { type Random, random } from '../pipeline/random';
import { el } from '../pipeline/svg';
import { type Piece, SHADOW } from './iso';
import { lit, mix, palette, shaded } from './palette';
import { footShadow, rounded } from './props';
import {
  circle,
  ellipse,
  lerp,
  line,
  linearGradient,
  moved,
  outlined,
  type Point,
  polygon,
  repeat,
  shape,
  spread,
  stroke,
  times,
  trace,
  wash,
} from './svg';

const BARK = '#5d4030';

/** A lobed outline, as of a mass of leaves. */
function scalloped(rng: Random, [x, y]: Point, radius: number, squash: number): string {
  const lobes = Math.round(6 + radius / 3);
  const start = rng.range(0, 1);
  const points = times(lobes, (index): Point => {
    const [angle, reach] = [start + (index / lobes) * 2 * Math.PI, radius * rng.range(0.85, 1.08)];
    return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach * squash];
  });
  // The arc radius is a little over half the usual gap between points, so each lobe is nearly a
  // half circle. A radius of 15 has 11 lobes and arcs of 5.0.
  const bend = ((radius * 3.7) / lobes).toFixed(1);
  // The points are rotated by one so that the last arc returns to the start. `slice(1)` removes
  // the path's leading command letter and leaves the coordinates.
  const arcs = [...points.slice(1), ...points.slice(0, 1)].map(
    (point) => `A${bend} ${bend} 0 0 1 ${trace([point]).slice(1)}`,
  );
  return `${trace(points.slice(0, 1))}${arcs.join('')}Z`;
}

function foliage(rng: Random, [x, y]: Point, radius: number, color: string, squash = 0.8): string {
  // Painted last but drawn from `rng` first; moving this below the outlines would change every
  // seeded plant.
  const glints = repeat(3, () =>
    ellipse(
      [x + rng.range(-0.7, 0.1) * radius, y + rng.range(-0.7, -0.1) * radius * squash],
      2.2,
      1.4,
      mix(color, '#fffbc0', 0.55),
    ),
  );
  // Three masses, each smaller, lighter and further to the upper left than the one beneath.
  return [
    shape(scalloped(rng, [x, y], radius, squash), mix(color, '#12303a', 0.38)),
    shape(scalloped(rng, [x - radius * 0.12, y - radius * 0.18 * squash], radius * 0.8, squash), color),
    shape(
      scalloped(rng, [x - radius * 0.28, y - radius * 0.38 * squash], radius * 0.46, squash),
      mix(color, '#fff6b0', 0.3),
    ),
    glints,
  ].join('');
}

const CROWN: Point[] = [
  [19, -42],
  [12, -62],
  [-4, -70],
  [-19, -57],
  [-21, -41],
  [0, -50],
  [5, -36],
];

/**
 * Clumps to the lower right are darker: the one at 19, -42 is shaded by 27/170, about 0.16, while
 * those high on the left get none. The shade uses the clump's place before it is jittered.
 */
function leafy(color: string) {
  return (rng: Random) =>
    rounded('M-5 1Q-2-14-4-34H4Q2-14 6 1Z', BARK) +
    CROWN.map(([x, y]) =>
      foliage(
        rng,
        [x + rng.range(-4, 4), y + rng.range(-4, 4)],
        rng.range(14, 19),
        shaded(color, Math.max(0, x + y + 50) / 170),
      ),
    ).join('');
}

function pine(rng: Random): string {
  const lean = rng.range(-9, 9);
  // Listed from the lowest up, right and left in turn, with radii that shrink from 22 to 15.6.
  const pads: Point[] = [
    [20, -38],
    [-19, -47],
    [14, -60],
    [-11, -70],
    [3, -83],
  ];
  // `T` mirrors the control point, so the upper half bends against the lower one. The top stays at
  // 2, -82 whatever the lean, which keeps the trunk under its pads.
  const trunk = stroke(`M0 0Q${lean * 1.6}-24 0-44T2-82`, BARK, 5);
  return (
    trunk +
    pads
      .map(
        ([x, y], index) =>
          line(
            [
              [0, y + 10],
              [x, y + 3],
            ],
            BARK,
            2.4,
          ) + foliage(rng, [x, y], 22 - index * 1.6, '#357553', 0.42),
      )
      .join('')
  );
}

function fir(rng: Random): string {
  const color = mix('#2f6e52', '#4c8a4a', rng.next());
  const tier = (index: number) => {
    // Each tier is 30 tall but only 15 above the last, so it overlaps the one below. The lowest is
    // 48 wide and the highest 14.4.
    const [half, foot] = [24 - index * 4.2, -10 - index * 15];
    const hem = spread(-half, half, half / 4).map(
      (x, tooth): Point => [x, foot + 5 * Math.cos((x / half) * 1.5) - (tooth % 2) * 4],
    );
    // The full tier is laid in shade, then its left half is covered in the lighter tone, using the
    // hem points up to the middle.
    return (
      polygon([[0, foot - 30], ...hem], shaded(color, 0.3)) +
      polygon([[0, foot - 30], ...hem.slice(0, 5)], lit(color, index * 0.05))
    );
  };
  return (
    line(
      [
        [0, 0],
        [0, -14],
      ],
      BARK,
      5,
    ) + repeat(5, tier)
  );
}

function willow(rng: Random): string {
  const strands = (color: string, count: number, shift: number) =>
    stroke(
      repeat(count, () => {
        // Strands start near the trunk and fall outwards. Their tips end between 46 and 4 above
        // the foot, so none touches the ground.
        const [x, top] = [rng.range(-34, 34) + shift, rng.range(-82, -62)];
        return `M${x * 0.3} ${top}Q${x * 1.05} ${top - 8} ${x} ${top + rng.range(36, 58)}`;
      }),
      color,
      2.4,
      { 'stroke-dasharray': '5 2.5' },
    );
  return (
    rounded('M-5 1Q3-24-4-56H3Q9-24 5 1Z', BARK) +
    ellipse([0, -58], 27, 21, '#4d8340') +
    strands('#4d8340', 22, 3) +
    strands('#86b84f', 24, 0) +
    strands('#c0dc74', 12, -5)
  );
}

function bamboo(rng: Random): string {
  return repeat(9, (index) => {
    const [foot, height] = [rng.range(-13, 13), rng.range(55, 88)];
    const color = mix('#2f7445', '#a3cc5c', index / 9);
    const leaves = repeat(12, () => {
      const up = rng.range(0.45, 1.03);
      // A stalk leans from `foot` to twice `foot`, so this start lies on it: foot 10, height 80
      // and `up` 0.5 give 15, -40.
      return `M${foot * (1 + up)} ${-height * up}q${rng.range(-8, 8)} -3 ${rng.range(-14, 14)} ${rng.range(2, 7)}`;
    });
    return (
      line(
        [
          [foot, 0],
          [foot * 2, -height],
        ],
        color,
        2,
        { 'stroke-dasharray': '11 2.4' },
      ) + stroke(leaves, color, 2.4)
    );
  });
}

/**
 * The keys are also part of the seed in `tree`, so renaming a kind changes how its trees look.
 */
const TREES = {
  oak: leafy(palette.leaf),
  elm: leafy('#7fae43'),
  blossom: leafy('#f79ab4'),
  maple: leafy('#e2642f'),
  ginkgo: leafy('#e6bd3a'),
  pine,
  fir,
  willow,
  bamboo,
};
export type TreeKind = keyof typeof TREES;

/** About 90 units tall; each seed gives another tree of the kind. */
export const tree = (kind: TreeKind, seed = 0): Piece => ({
  body: TREES[kind](random(`${kind}${seed}`)),
  shadow: ellipse([20, 4], 36, 15, SHADOW),
});

export function bush(seed = 0, color: string = palette.leaf): Piece {
  const rng = random(seed);
  return {
    body: foliage(rng, [7, -8], 11, shaded(color, 0.1)) + foliage(rng, [-5, -7], 12, color),
    shadow: footShadow(13),
  };
}

/** A boulder with a lit, a shaded and a top face. */
export function rock(seed: number, color: string = palette.rock): Piece {
  const rng = random(seed);
  const near = (x: number, y: number): Point => [x + rng.range(-3, 3), y + rng.range(-3, 3)];
  // Each corner is jittered once and then shared by the faces, so they meet without gaps.
  const [left, foot, right] = [near(-21, 0), near(1, 8), near(22, 0)];
  const [shoulder, brow, back, top] = [near(-15, -18), near(2, -12), near(15, -19), near(-2, -27)];
  return {
    body: [
      polygon([left, foot, right, back, top, shoulder], color, outlined(shaded(color, 0.55))),
      polygon([foot, right, back, brow], shaded(color, 0.35)),
      polygon([shoulder, brow, back, top], lit(color, 0.4)),
      ellipse(left, 8, 3, palette.leaf),
    ].join(''),
    shadow: footShadow(19),
  };
}

/** A peak in the blue-and-green manner, whose foot fades into the land. */
export function mountain(seed: number, width: number, height: number, color = '#3f8a80'): Piece {
  const rng = random(seed);
  // The seed names the gradients, so two mountains in one drawing need different seeds to keep
  // their own colours.
  const id = `peak${seed}`;
  const crag = (centre: number, foot: number, half: number, tall: number) => {
    // `down` runs from 0 at the peak to 1 at the foot, where the flank is about `half` from the
    // centre. `down &&` leaves out the jitter at the peak, so both flanks meet in one point.
    const flank = (side: number) =>
      spread(0, 1, 0.07).map(
        (down): Point => [
          centre + side * half * (0.42 * down ** 0.5 + 0.58 * down ** 2.2 + (down && rng.range(-0.035, 0.035))),
          foot - tall * (1 - down ** 1.25),
        ],
      );
    const [left, right] = [flank(-1), flank(1)];
    // A crease between the flanks: both have the same heights, so points pair up by index. Each
    // call jitters anew, so two folds at one share differ.
    const fold = (share: number) =>
      left.map(([x, y], index): Point => [lerp(x, right[index]?.[0] ?? x, share + rng.range(-0.07, 0.07)), y]);
    // Runs from the left foot over the peak to the right foot. `toReversed` copies, as the folds
    // still need `left` from the top down.
    const outline = [...left.toReversed(), ...right];
    const pines = repeat(tall / 22, () => {
      // Skips the lowest points on both sides, where the slope has faded, then moves each pine
      // inwards from the outline.
      const [x, y] = rng.pick(outline.slice(4, -4));
      return moved(
        [lerp(x, centre, rng.range(0.05, 0.5)), y + 10],
        shape('M0-20L7 0H-7Z', '#235546') + shape('M0-20L0 0H-7Z', '#3b7a55'),
        rng.range(0.6, 1.1),
      );
    });
    return [
      polygon(outline, `url(#${id})`),
      polygon([...fold(0.52).reverse(), ...right], `url(#${id}shade)`),
      polygon([...fold(0.2).reverse(), ...left], `url(#${id}light)`),
      ...[0.32, 0.7, 0.85].map((share) =>
        line(fold(share).slice(rng.int(1, 4), rng.int(7, 11)), '#1d4448', 1.4, { opacity: 0.4 }),
      ),
      line(outline.slice(4, -4), '#1d4448', 1.6, { opacity: 0.65 }),
      pines,
    ].join('');
  };
  const fading = (name: string, tint: string, opacity: number) =>
    linearGradient(id + name, [
      [0, tint, opacity],
      [0.6, tint, opacity * 0.7],
      [1, tint, 0],
    ]);
  // The last stop repeats the colour at no opacity, so the foot dissolves into the land.
  const gradients = linearGradient(id, [
    [0, mix(color, '#2f6f9c', 0.45)],
    [0.35, color],
    [0.7, mix(color, '#b3bf6a', 0.7)],
    [0.88, '#93ad62'],
    [1, '#93ad62', 0],
  ]);
  // Centre and half width are shares of `width`, foot and height shares of `height`. Later crags
  // stand lower in the picture and so in front: at 200 by 150 the third is centred on 52 with its
  // foot at 12.
  const crags = [
    [0.05, 0, 0.34, 1],
    [-0.22, 0.05, 0.27, rng.range(0.55, 0.8)],
    [0.26, 0.08, 0.25, rng.range(0.5, 0.72)],
    [-0.03, 0.16, 0.22, rng.range(0.35, 0.5)],
  ];
  return {
    body:
      el('defs', {}, gradients, fading('shade', '#14303f', 0.5), fading('light', '#f4f3b8', 0.4)) +
      crags
        .map(([x = 0, y = 0, half = 0, tall = 0]) => crag(x * width, y * height, half * width, tall * height))
        .join(''),
  };
}

/** A soft bank of cloud centred on the origin. */
export function mist(seed: number, width: number, height: number, opacity: number): string {
  const rng = random(seed);
  // The largest offset plus the largest radius is half the size, 0.27 + 0.23 across and 0.2 + 0.3
  // down, so the bank stays within `width` and `height`.
  return repeat(14, () =>
    ellipse(
      [rng.range(-0.27, 0.27) * width, rng.range(-0.2, 0.2) * height],
      width * rng.range(0.13, 0.23),
      height * rng.range(0.18, 0.3),
      wash.mist,
      { opacity },
    ),
  );
}

export function lotus(seed: number): string {
  const rng = random(seed);
  // Pads and flowers each take their own spot, so a flower need not sit on a pad.
  const spot = (): Point => [rng.range(-26, 26), rng.range(-11, 11)];
  const pads = repeat(7, () => ellipse(spot(), 8, 4, mix('#4e9d58', '#8cc763', rng.next()), outlined('#2c6e4c')));
  return (
    pads +
    repeat(2, () =>
      moved(
        spot(),
        shape('M0 0L-6-5L-2-4L0-9L2-4L6-5Z', '#ffc0d2', outlined('#e0739a', 0.6)) + circle([0, -2], 1, palette.gold),
      ),
    )
  );
}
