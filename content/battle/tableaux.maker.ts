/*
 * Paints four backdrops: a sunlit victory, a rainy defeat, and one camp scene in the colour of
 * either side. Each is a list of SVG strings from back to front, because later shapes cover
 * earlier ones. hills and ranks give single-colour silhouettes that the scenes reuse at several
 * shades and sizes. The four scenes take turns on one generator, so a change in how many random
 * numbers one of them uses alters the scenes after it.
 */
import { mix, palette } from '../art/palette';
import { banner } from '../art/props';
import {
  circle,
  group,
  linearGradient,
  mirrored,
  moved,
  outlined,
  polygon,
  radialGradient,
  rect,
  repeat,
  shape,
  stroke,
  svgDocument,
} from '../art/svg';
import { maker } from '../pipeline/maker';
import { type Random, random } from '../pipeline/random';
import { CLOTH } from './colours';
import { standing } from './figures';

/**
 * Both frames end at y 0 and are centred on x 0, so figures stand on the bottom edge and mirrored
 * halves match.
 */
const VERDICT = { left: -586, top: -190, width: 1172, height: 190 };
const CAMP = { left: -290, top: -400, width: 580, height: 400 };
const TOWARDS_MIDDLE = 120;

const tilted = (degrees: number, content: string) => group({ transform: `rotate(${degrees})` }, content);
/**
 * Takes the content for the right-hand side, at positive x, and adds the left as its mirror image.
 */
const bothSides = (right: string) => right + mirrored(right);

/** A line of hills on the origin's level. */
function hills(rng: Random, halfWidth: number, height: number, color: string): string {
  const count = Math.ceil(halfWidth / 60);
  // Stretching the span to a whole number of humps ends the line exactly at halfWidth. For 600
  // there are ten humps of 120.
  const span = (2 * halfWidth) / count;
  // A curve of this kind rises to half the height of its control point. Over a base of height / 2,
  // the crests for a height of 46 therefore lie between about 37 and 69.
  const humps = repeat(count, () => `q${span * rng.range(0.3, 0.7)} ${-height * rng.range(0.6, 2)} ${span} 0`);
  return shape(`M${-halfWidth} 0v${-height / 2}${humps}V0Z`, color);
}

/** Helmets, spears and banners against the light. */
function ranks(rng: Random, halfWidth: number, color: string, scale: number): string {
  // The spacing shrinks with the men, so a smaller scale needs more of them. Over a half width of
  // 300, scale 1 gives 30 men; the one added to the count makes sure that the last reaches the
  // right edge.
  const gap = 21 * scale;
  const man = (index: number) => {
    // Men 3, 10, 17 and so on carry a flag. Their spear is lengthened to 156 because the flag
    // hangs from 150; the others get a random length.
    const flag = index % 7 === 3 ? shape('M10-150q16-8 30 0t30 2l-14 15l14 17q-16 6-30-2t-30 0Z', color) : '';
    const top = flag ? -156 : rng.range(-112, -84);
    const spear = stroke(`M10 0V${top}`, color, 2) + shape(`M10 ${top - 16}l4 13l-4 5l-4-5Z`, color);
    const body = shape('M-12 10V-22q0-9 6-10a8 9 0 1 1 12 0q6 1 6 10V10ZM0-58l3 8l-3 4l-3-4Z', color);
    return moved([index * gap - halfWidth, rng.range(0, 6)], body + tilted(rng.range(-5, 5), spear + flag), scale);
  };
  return repeat(Math.ceil((2 * halfWidth) / gap) + 1, man);
}

function victory(rng: Random): string {
  const ray = polygon(
    [
      [0, 0],
      [-26, -620],
      [26, -620],
    ],
    '#ffd978',
    { opacity: 0.13 },
  );
  const flag = (x: number, lean: number, color: string, scale: number) =>
    moved([x, 6], tilted(lean, banner(color, 74, x / 70).body), scale);
  // There is no cheering action, so one frame of the attack is held still. It is the frame in
  // which the sabre and glaive of weapons.ts have the hand at its highest.
  const cheering = { action: 'attack', frame: 2, stride: undefined } as const;
  const party = [
    flag(500, 10, CLOTH.own, 1.9),
    flag(452, 4, palette.gold, 2.2),
    ...[548, 500].map((x) => moved([x, 4], standing('soldier/1', TOWARDS_MIDDLE, CLOTH.own, cheering), 1.5)),
    moved([392, -4], standing('soldier1/hero', TOWARDS_MIDDLE, CLOTH.own, cheering), 1.45),
  ];
  // The 19 rays turn from -90 to 90 degrees in steps of 10, a fan over the upper half. The hills
  // come after them and cover the point where they meet.
  return [
    radialGradient('dawn', [
      [0, '#e2702c'],
      [0.5, '#a82616'],
      [1, '#58110b'],
    ]),
    circle([0, 0], 640, 'url(#dawn)'),
    repeat(19, (index) => tilted(index * 10 - 90, ray)),
    hills(rng, 600, 46, '#7c1a10'),
    ranks(rng, 600, '#4a0e0a', 0.55),
    bothSides(party.join('')),
  ].join('');
}

function defeat(rng: Random): string {
  const dark = '#141922';
  const rags = shape(
    'M2-150q22 2 34 14t34 18l-18 4l10 18l-20-6l2 24l-16-18l-8 22l-6-20l-12 8Z',
    mix(CLOTH.own, '#2a3140', 0.5),
    outlined(dark, 2),
  );
  const standard = stroke('M0 0V-156', dark, 5) + rags + shape('M0-174l5 15l-5 6l-5-6Z', '#8d98a8');
  const spear = () =>
    moved(
      [rng.range(-580, 580), -6],
      tilted(rng.range(-35, 35), stroke('M0 0V-70', dark, 3) + shape('M0-88l5 15l-5 6l-5-6Z', dark)),
      rng.range(0.4, 0.8),
    );
  const crow = (x: number, y: number) => moved([x, y], shape('M-14-4q8-6 14 2q6-10 15-6q-9 1-15 11q-5-7-14-7Z', dark));
  // The drops are joined into one path and stroked once, so the haze does not thicken where two of
  // them cross.
  const rain = repeat(90, () => `M${rng.range(-586, 600)} ${rng.range(-200, -20)}l-7 24`);
  // The last hill line has a height of 18 and so fills at least the lowest 9 units. Coming after
  // the spears, it buries their feet, which are planted at -6.
  return [
    linearGradient('gloom', [
      [0, '#222a38'],
      [1, '#69768a'],
    ]),
    rect(VERDICT.left, VERDICT.top, VERDICT.width, VERDICT.height, 'url(#gloom)'),
    hills(rng, 600, 64, '#414c5e'),
    stroke(rain, '#c9d2de', 1.2, { opacity: 0.22 }),
    repeat(30, spear),
    hills(rng, 600, 18, dark),
    bothSides(moved([380, 0], tilted(14, standard)) + moved([500, 0], tilted(-9, standard), 0.7)),
    crow(-330, -150) + crow(-290, -166) + crow(318, -140),
  ].join('');
}

/** An army at dusk, dark enough to be written on. */
function camp(rng: Random, glow: string): string {
  const shade = (amount: number) => mix(glow, palette.ink, amount);
  // The far ranks stand at -44 and share their shade with the strip of ground below, so the two
  // merge into one silhouette. The near ranks are darker and larger, which sets them in front.
  return [
    linearGradient('sundown', [
      [0, shade(0.82)],
      [0.8, shade(0.3)],
    ]),
    rect(CAMP.left, CAMP.top, CAMP.width, CAMP.height, 'url(#sundown)'),
    moved([0, -40], hills(rng, 300, 90, shade(0.5))),
    moved([0, -44], ranks(rng, 300, shade(0.64), 0.7)),
    rect(CAMP.left, -42, CAMP.width, 42, shade(0.64)),
    ranks(rng, 300, shade(0.86), 1),
  ].join('');
}

/** The pictures behind a battle's verdict, and behind the two sides of one that is still to be fought. */
export default maker(async (out) => {
  const rng = random('tableaux');
  await Promise.all([
    out.picture('fight/victory', svgDocument(VERDICT, victory(rng))),
    out.picture('fight/defeat', svgDocument(VERDICT, defeat(rng))),
    out.picture('fight/side/attack', svgDocument(CAMP, camp(rng, CLOTH.own))),
    out.picture('fight/side/defend', svgDocument(CAMP, camp(rng, CLOTH.foe))),
  ]);
});
