/*
 * Composes the backdrop of a smithy from SVG fragments, laid from back to front: wall and racks,
 * furnace, floor and glow, then tub, ingots, anvil and sparks, and at last the shading of the
 * sides and the top. Small tools are drawn about their own origin and put in position by placed,
 * while furnace, floor and anvil use the coordinates of the picture directly.
 */
import { circle, ellipse, linearGradient, rect, repeat, shape, stroke, wash } from '../art/svg';
import { box, oval } from '../paint/curves';
import { bead, cord, flat, haze, hue, line, metal, placed, solid } from '../paint/paint';
import { type Weapon, weapon } from '../paint/weapons';
import { beastMask } from '../people/helmets';
import { random } from '../pipeline/random';
import { brickWall } from './brickWall';

export const HEARTH_FRAME = { left: -720, top: 0, width: 1440, height: 350 };

const ANVIL = 'M-175 212L130 212L130 236Q62 240 56 268L104 304L-104 304L-56 268Q-60 244 -96 240Q-150 236 -175 212Z';
const IRON = '#3a3942';
const RIM = '#e89a4a';
const WOOD = '#4d2f18';
/**
 * The wall, the furnace mouth, the flames and the floor all take their base from here. The anvil,
 * the tub and the racks have heights of their own and would not follow a change.
 */
const FLOOR_Y = 290;

function flame(x: number, height: number, color: string): string {
  // The remainder keeps the sign of x, so flames lean away from the middle: x = -47 gives -5 and a
  // lean of -25, x = 47 a lean of 25.
  const lean = (x % 7) * 5;
  const tip = `${x + lean} ${FLOOR_Y - height}`;
  const waist = FLOOR_Y - height * 0.55;
  // T reflects the previous control point about the waist, so the left edge swells out and then
  // bends the other way to the tip without a kink.
  return shape(
    `M${x - 42} ${FLOOR_Y}Q${x - 58} ${waist + 30} ${x - 14} ${waist}T${tip}Q${x + 66} ${waist} ${x + 42} ${FLOOR_Y}Z`,
    color,
  );
}

function furnace(): string {
  const chance = random(11);
  // The sides rise to y = 190, and an arc 165 high closes them, so the top of the mouth is at y =
  // 25.
  const mouth = `M-190 ${FLOOR_Y}V190A190 165 0 0 1 190 190V${FLOOR_Y}Z`;
  // Seven flames stand 47 apart, from x = -141 to 141. The calls below go from tall and dark to
  // short and bright; in another order the tall ones would hide the rest.
  const tongues = (color: string, least: number, most: number) =>
    repeat(7, (index) => flame(-141 + index * 47, chance.range(least, most), color));
  // The strokes are centred on the outline, and the fill drawn after them hides their inner half.
  // The gaps of 5 between the dashes let the darker stroke through as joints.
  return [
    linearGradient('heat', [
      [0, '#2a0803'],
      [1, '#b5340c'],
    ]),
    stroke(mouth, '#120a06', 70),
    stroke(mouth, '#6b4630', 60, { 'stroke-dasharray': '46 5', 'stroke-linecap': 'butt' }),
    shape(mouth, 'url(#heat)'),
    tongues('#e0561a', 130, 190),
    tongues('#ff9a2e', 80, 130),
    tongues('#ffdf7a', 35, 70),
  ].join('');
}

const anvil = () =>
  metal(ANVIL, IRON, haze(0, 212, 170, 30, RIM, 0.7), placed(0, 268, 0.9, beastMask(hue.bronze, hue.red))) +
  line('M-170 213L128 213', '#ffd08a', 3) +
  solid(box(-132, 302, 264, 52, 8), WOOD, line('M-132 314L132 314', IRON, 7));

const hammer = () => cord('M0 0L0 112', hue.wood, 9) + metal(box(-26, 104, 52, 32, 5), hue.iron);
const tongs = () =>
  cord('M-12 0L8 100Q22 124 4 142M12 0L-8 100Q-22 124 -4 142', hue.iron, 6) + bead(0, 60, 5, hue.bronze);
const hanging = (kind: Weapon) => placed(0, 84, 1.05, weapon(kind), 180);

/**
 * Tools hang 78 apart, and the bar grows with their number: four make it 322 long, reaching 44
 * beyond the first and the last peg.
 */
function rack(x: number, tools: readonly string[]): string {
  const hung = tools.map((tool, index) => placed(index * 78, 58, 1, tool) + bead(index * 78, 58, 6, hue.bronze));
  return placed(x, 0, 1, solid(box(-44, 46, tools.length * 78 + 10, 24), WOOD) + hung.join(''));
}

const tub = () =>
  solid(
    'M-62 250L62 250L52 334L-52 334Z',
    hue.wood,
    repeat(5, (stave) => line(`M${stave * 22 - 44} 250L${stave * 18 - 36} 334`, WOOD, 1.5)),
    line('M-62 274Q0 288 62 274M-56 314Q0 326 56 314', IRON, 7),
  ) +
  solid(oval(0, 250, 62, 12), hue.wood, flat(oval(0, 251, 55, 8), '#26505a')) +
  haze(6, 222, 44, 36, hue.white, 0.25);

/**
 * Tiers of three, two and one. Each starts 29 further right, half the spacing of 58, so an ingot
 * rests over the joint between two below.
 */
const ingots = () =>
  repeat(3, (tier) =>
    repeat(3 - tier, (place) =>
      placed(place * 58 + tier * 29, -tier * 22, 1, metal('M-22 0L22 0L28 22L-28 22Z', hue.iron)),
    ),
  );

function embers(): string {
  const chance = random(3);
  return repeat(70, () =>
    circle([chance.range(-430, 430), chance.range(10, 300)], chance.range(1, 3), '#ffc45a', {
      opacity: chance.range(0.3, 0.9),
    }),
  );
}

/** A smithy's wall with its furnace, and the anvil before it. Narrow screens show only the middle. */
export const hearth = () =>
  [
    brickWall(['#33221a', '#3b271c', '#2c1d17', '#412a1d'], FLOOR_Y),
    rack(-602, [hanging('sword'), hammer(), hanging('sabre'), tongs()]),
    rack(368, [hammer(), hanging('sabre'), hanging('sword'), tongs()]),
    furnace(),
    rect(-720, FLOOR_Y, 1440, 60, '#1f140e'),
    ellipse([0, 240], 620, 280, wash.glow, { opacity: 0.5 }),
    haze(0, 270, 200, 110, '#fff0b0', 0.7),
    placed(-560, 6, 1, tub()),
    placed(520, 312, 1, ingots()),
    anvil(),
    embers(),
    [-1, 1].map((side) => haze(side * 760, 175, 330, 400, hue.ink, 0.6)).join(''),
    rect(-720, 0, 1440, 110, wash.darkTop),
  ].join('');
