/*
 * Draws what can lie along the far side of a battlefield, a river or a city wall, each as one
 * piece of SVG in the battlefield's own coordinates. Both take the caller's random generator and
 * advance it, so the number of draws made here affects what the caller scatters afterwards. Roof
 * and tower are built around their own middle and moved into place by cityWall.
 */
import { ribbon, winding } from '../art/land';
import { lit, mix, palette, shaded } from '../art/palette';
import { circle, line, moved, outlined, polygon, rect, repeat, shape, spread, stroke, wash } from '../art/svg';
import type { Random } from '../pipeline/random';

export const WIDTH = 1950;

/**
 * The course starts and ends 60 outside the picture, which hides the ends of the ribbons. Three
 * ribbons of falling width lie on top of one another, leaving a rim of bank and of pale shallows
 * beside the deep water.
 */
export function river(rng: Random): string {
  const course = winding([
    [-60, 274],
    [420, 268],
    [960, 292],
    [1480, 268],
    [2010, 276],
  ]);
  const ripples = repeat(60, () => `M${rng.pick(course)[0]} ${rng.range(268, 282)}h${rng.range(10, 34)}`);
  return (
    polygon(ribbon(course, 56, 9), palette.earth) +
    polygon(ribbon(course, 42, 7), '#62b3bd') +
    polygon(ribbon(course, 24, 6), palette.water) +
    stroke(ripples, '#e4f7f4', 1.6, { opacity: 0.7 })
  );
}

/**
 * The ridge ends 44 inside the given half width and the eaves reach 26 outside it: a half of 80
 * gives 36 and 106. The half must therefore exceed 44.
 */
function roof(y: number, half: number): string {
  const eaves = `M${-half - 26} ${y - 12}Q${-half} ${y + 2} ${-half + 24} ${y}H${half - 24}Q${half} ${y + 2} ${half + 26} ${y - 12}Q${half - 24} ${y - 14} ${half - 44} ${y - 38}H${-half + 44}Q${-half + 24} ${y - 14} ${-half - 26} ${y - 12}Z`;
  // Ribs run from the ridge down to the eaves and spread apart, since each end is a share of a
  // different width.
  const ribs = spread(-1, 1, 0.07).map((share) => `M${share * (half - 44)} ${y - 36}L${share * (half - 6)} ${y - 3}`);
  return (
    shape(eaves, palette.slateTile, outlined('#232c3a', 2)) + stroke(ribs.join(''), shaded(palette.slateTile), 1.6)
  );
}

/**
 * Stands on y 0 around x 0. The roof comes last and covers the tops of the pillars.
 */
function tower(half: number): string {
  const pillars = spread(-half + 22, half - 22, 30).map((x) =>
    line(
      [
        [x, 0],
        [x, -36],
      ],
      palette.lacquer,
      6,
    ),
  );
  return rect(-half + 20, -38, half * 2 - 40, 38, '#4a2f24') + pillars.join('') + roof(-34, half);
}

export function cityWall(rng: Random): string {
  const [top, foot] = [214, 318];
  // Tints scattered bricks lighter or darker on a grid of 30 by 13; at 28 by 11 they leave a joint
  // of 2. Eight courses of 13 fill the wall's height of 104.
  const bricks = repeat(520, () =>
    rect(
      rng.int(0, 65) * 30,
      top + rng.int(0, 7) * 13,
      28,
      11,
      mix(palette.brick, rng.pick(['#ffffff', '#3c3a40']), 0.14),
    ),
  );
  const merlons = spread(0, WIDTH, 39).map((x) =>
    rect(x, top - 16, 26, 18, lit(palette.brick), outlined('#5b574f', 1.4)),
  );
  const flags = spread(150, WIDTH - 150, 236).map(
    (x) =>
      line(
        [
          [x, top],
          [x, top - 70],
        ],
        palette.ink,
        3,
      ) + shape(`M${x} ${top - 70}l40 12l-40 16Z`, palette.gold, outlined(palette.ink, 1)),
  );
  // Drawn around its own foot. The studs form four rows of six, 14 apart.
  const arch =
    shape('M-46 0V-46A46 40 0 0 1 46-46V0Z', '#6e2218', outlined(palette.stone, 8)) +
    line(
      [
        [0, -2],
        [0, -82],
      ],
      palette.ink,
      2,
    ) +
    repeat(24, (index) => circle([-35 + (index % 6) * 14, -12 - Math.floor(index / 6) * 14], 2, palette.gold));
  // Back to front: poles and towers come before the wall, so that wall and merlons hide their
  // feet. The shading goes over the bricks, and the gate goes over the shading to keep its full
  // colour.
  return [
    ...flags,
    ...(
      [
        [330, 80],
        [WIDTH / 2, 170],
        [WIDTH - 330, 80],
      ] as const
    ).map(([x, half]) => moved([x, top - 6], tower(half))),
    rect(0, foot, WIDTH, 30, wash.darkTop, { opacity: 0.5 }),
    rect(0, top, WIDTH, foot - top, palette.brick),
    bricks,
    ...merlons,
    rect(0, top, WIDTH, foot - top, wash.darkFoot),
    moved([WIDTH / 2, foot], arch),
  ].join('');
}
