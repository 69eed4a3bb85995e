import {
  circle,
  ellipse,
  line,
  linearGradient,
  moved,
  outlined,
  polygon,
  rect,
  repeat,
  shape,
  stroke,
  wash,
} from '../art/svg';
import { random } from '../pipeline/random';
import { brickWall } from './brickWall';

export const HEARTH_FRAME = { left: -720, top: 0, width: 1440, height: 350 };

const IRON = '#2b2a30';
const RIM = '#e89a4a';
const WOOD = '#3d2413';
const FLOOR_Y = 290;

function flame(x: number, height: number, color: string): string {
  const lean = (x % 7) * 5;
  const tip = `${x + lean} ${FLOOR_Y - height}`;
  const waist = FLOOR_Y - height * 0.55;
  return shape(
    `M${x - 42} ${FLOOR_Y}Q${x - 58} ${waist + 30} ${x - 14} ${waist}T${tip}Q${x + 66} ${waist} ${x + 42} ${FLOOR_Y}Z`,
    color,
  );
}

function furnace(): string {
  const chance = random(11);
  const mouth = `M-190 ${FLOOR_Y}V190A190 165 0 0 1 190 190V${FLOOR_Y}Z`;
  const tongues = (color: string, least: number, most: number) =>
    repeat(7, (index) => flame(-141 + index * 47, chance.range(least, most), color));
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
  shape(
    'M-175 212H130V236Q62 240 56 268L104 304H-104L-56 268Q-60 244 -96 240Q-150 236 -175 212Z',
    IRON,
    outlined('#0b0807', 3),
  ) +
  line(
    [
      [-170, 213],
      [128, 213],
    ],
    RIM,
    4,
  ) +
  rect(-128, 302, 256, 48, WOOD, { rx: 8, ...outlined('#0b0807', 3) });

const hammer = () =>
  rect(-5, 0, 10, 128, '#7a5230', { rx: 4 }) + rect(-26, 104, 52, 32, '#55545c', { rx: 5, ...outlined(RIM, 1.5) });
const tongs = () => stroke('M-12 0L8 100Q22 124 4 142M12 0L-8 100Q-22 124 -4 142', '#66646c', 7);
const sword = () =>
  polygon(
    [
      [-9, 44],
      [9, 44],
      [9, 176],
      [0, 196],
      [-9, 176],
    ],
    '#9aa0ab',
  ) +
  line(
    [
      [0, 46],
      [0, 190],
    ],
    '#d9c7a8',
    2,
  ) +
  rect(-5, 0, 10, 40, '#7c1d14') +
  rect(-22, 36, 44, 10, '#b8924a', { rx: 5 });

function rack(x: number, tools: readonly string[]): string {
  const hung = tools.map((tool, index) => moved([index * 78, 58], tool) + circle([index * 78, 58], 6, '#b8924a'));
  return moved([x, 0], rect(-44, 46, tools.length * 78 + 10, 24, WOOD, outlined('#0b0807', 2)) + hung.join(''));
}

const tub = () =>
  shape('M-62 250H62L52 334H-52Z', '#4d2f18', outlined('#0b0807', 2)) +
  stroke('M-59 274H59M-54 316H54', IRON, 8) +
  ellipse([0, 250], 62, 12, '#26404a', outlined('#7a5230', 5));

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
    rack(-640, [sword(), hammer(), tongs(), hammer()]),
    rack(410, [tongs(), sword(), sword(), hammer()]),
    furnace(),
    rect(-720, FLOOR_Y, 1440, 60, '#1f140e'),
    ellipse([0, 240], 620, 280, wash.glow, { opacity: 0.5 }),
    moved([-540, 6], tub()),
    anvil(),
    embers(),
    rect(-720, 0, 1440, 110, wash.darkTop),
  ].join('');
