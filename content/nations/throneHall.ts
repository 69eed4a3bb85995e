/*
 * Draws the throne room as one string of SVG, from back to front. Two gradients are defined first,
 * and the windows and pillars refer to them by id. Wall, windows, floor, screen, dais, pillars,
 * lamps and beam follow in that order, and a dusk wash goes over everything. Mirrored parts are
 * given for the right side only.
 */
import { mix } from '../art/palette';
import { flame, lantern } from '../art/props';
import {
  circle,
  ellipse,
  linearGradient,
  moved,
  outlined,
  polygon,
  rect,
  repeat,
  shape,
  spread,
  stroke,
  symmetric,
  wash,
} from '../art/svg';
import { curl, placed } from '../paint/paint';

// Seen from the door, with x 0 on the throne.

const HALF = 720;
/**
 * Where the back wall ends and the floor begins.
 */
const FLOOR = 300;
/**
 * The bottom edge. Together with HALF it has to match the frame this hall is placed in, 1440 by
 * 420.
 */
const FOOT = 420;
const GOLD = '#d9a640';
const DARK = '#1c0c09';

/** A lattice window with the evening behind it. */
function lattice(left: number, width: number): string {
  const bars = spread(left, left + width, 15).map((x) => `M${x} 92V232`);
  const rails = spread(92, 232, 20).map((y) => `M${left} ${y}h${width}`);
  return (
    rect(left, 92, width, 140, 'url(#lamplight)') +
    stroke([...bars, ...rails].join(''), '#3a140d', 4) +
    rect(left, 246, width, 42, '#38130d', outlined('#6b4a1c', 2)) +
    placed(left + width / 2, 267, 1.7, curl(0, 0, GOLD))
  );
}

/**
 * `foot` is the y where the pillar meets the floor, and it stands for distance: the far pair ends
 * at 306 and is 30 wide, the near pair ends at 396 and is 70 wide. Ornaments scale with the width.
 * The shading is laid over the bands and curls, so they look round too.
 */
function pillar(x: number, width: number, foot: number): string {
  const left = x - width / 2;
  const band = (y: number) => rect(left, y, width, width / 7, GOLD);
  return [
    rect(left, foot, width, FOOT, 'url(#sheen)'),
    rect(left, 0, width, foot, '#9c2416'),
    band(76) + band(foot - width * 0.8),
    repeat((foot - 150) / 46, (turn) =>
      placed(x + (turn % 2 ? 3 : -3), 122 + turn * 46, width / 44, curl(0, 0, GOLD, 0.9)),
    ),
    rect(left, 0, width, foot, wash.round),
    rect(left - 8, foot - width / 3, width + 16, width / 3, '#6d6258', { rx: 6 }),
    rect(left - 8, foot - width / 3, width + 16, width / 3, wash.round, { rx: 6 }),
  ].join('');
}

/** A bronze tree of oil lamps. */
const lampTree = () =>
  stroke('M0 0V-104M-16 0H16M0-44Q-30-44-28-66M0-44Q30-44 28-66M0-72Q-16-74-15-90M0-72Q16-74 15-90', '#a97b34', 3.5) +
  (
    [
      [0, -104],
      [-28, -66],
      [28, -66],
      [-15, -90],
      [15, -90],
    ] as const
  )
    .map((cup) => moved(cup, shape('M-11 0H11Q0 12-11 0Z', GOLD) + flame(cup[0] / 40), 0.62))
    .join('');

/**
 * The glow is painted last, so it also tints the panels.
 */
const screen = () =>
  symmetric(
    shape('M96 78L176 104V296H96Z', '#6e4a1a', outlined(DARK, 5)) +
      repeat(4, (row) => placed(137, 136 + row * 42, 1.9, curl(0, 0, GOLD, 0.9))),
  ) +
  shape('M-100 296V70Q0 30 100 70V296Z', '#a87a2a', outlined(DARK, 5)) +
  circle([0, 170], 260, wash.glow, { opacity: 0.55 });

/**
 * The dark lines on the carpet follow the step edges at y 303, 318 and 333. Their half widths come
 * from its slant: 84 + 106 * 15 / 132 is about 96 at 303. Change the steps or the carpet, and
 * these must change as well.
 */
const dais = () =>
  repeat(3, (step) => {
    // Each step is 26 wider on both sides and 15 lower than the one above, so the three reach from
    // y 288 to 333.
    const [half, top] = [196 + step * 26, 288 + step * 15];
    return (
      rect(-half, top, half * 2, 15, mix('#8a7c6a', DARK, step * 0.14), outlined(DARK, 1.5)) +
      rect(-half, top, half * 2, 3, '#c9b896')
    );
  }) +
  polygon(
    [
      [-84, 288],
      [84, 288],
      [190, FOOT],
      [-190, FOOT],
    ],
    '#8c1c12',
    outlined(GOLD, 4),
  ) +
  stroke('M-96 303H96M-108 318H108M-120 333H120', DARK, 3, { opacity: 0.4 });

function floor(): string {
  // Joints fan out towards the viewer: one at x 80 on the wall reaches 168 at the bottom edge.
  const joints = spread(-HALF, HALF, 80).map((x) => `M${x} ${FLOOR}L${x * 2.1} ${FOOT}`);
  // The gaps grow from 20 to 28 to 38, giving the floor its depth.
  const courses = [314, 334, 362, 400].map((y) => `M${-HALF} ${y}H${HALF}`);
  return (
    rect(-HALF, FLOOR, HALF * 2, FOOT - FLOOR, '#2c1d16') + stroke([...joints, ...courses].join(''), '#4a3322', 1.5)
  );
}

function beam(): string {
  const swag = (x: number) => shape(`M${x - 60} 40Q${x} 92 ${x + 60} 40Z`, '#6d140e', outlined(GOLD, 2));
  const panel = (x: number) =>
    shape(`M${x - 50} 22l12-12h76l12 12l-12 12h-76Z`, '#1d4a48', outlined(GOLD, 1.5)) +
    placed(x, 22, 1.3, curl(0, 0, GOLD, 1));
  // The step equals a swag's width of 120, so neighbouring swags meet end to end.
  const bays = spread(-HALF, HALF, 120);
  // The beam goes over the swags to hide their upper edge at y 40, and the panels go on the beam.
  return (
    bays.map(swag).join('') + rect(-HALF, 0, HALF * 2, 44, '#182c40', outlined(GOLD, 3)) + bays.map(panel).join('')
  );
}

/**
 * The pillars follow the floor because their sheen lies on it, and the beam follows the pillars
 * and lantern cords to cover their tops.
 */
export const throneHall = () =>
  [
    linearGradient('lamplight', [
      [0, '#7a3a1a'],
      [1, '#c98a3c'],
    ]),
    linearGradient('sheen', [
      [0, '#9c2416', 0.4],
      [0.25, '#9c2416', 0],
    ]),
    rect(-HALF, 0, HALF * 2, FLOOR, '#2a0f0b'),
    symmetric(lattice(232, 180) + lattice(492, 180)),
    floor(),
    screen(),
    dais(),
    symmetric(pillar(196, 30, 306) + pillar(452, 50, 340) + pillar(700, 70, 396)),
    symmetric(moved([560, 372], lampTree(), 1.15) + stroke('M540 44V96', GOLD, 2) + moved([540, 92], lantern(), 3.6)),
    beam(),
    ellipse([0, FOOT], HALF * 1.3, 150, wash.dusk, { opacity: 0.5 }),
  ].join('');
