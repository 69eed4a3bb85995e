/*
 * Draws two interiors about x = 0, a library and an audience hall, which share the round window.
 * Each begins with a plain wall and ends with what lies across the top, a dark wash or a beam.
 * Most of what stands at the sides is drawn for positive x and then reflected, so a change to a
 * shelf, pillar or drape shows on both sides.
 */
import { mountain } from '../art/nature';
import {
  circle,
  ellipse,
  group,
  linearGradient,
  mirrored,
  moved,
  outlined,
  rect,
  repeat,
  shape,
  stroke,
  wash,
} from '../art/svg';
import { el } from '../pipeline/svg';
import { jar, lantern } from './stall';

export const LIBRARY_FRAME = { left: -450, top: 0, width: 900, height: 320 };
export const HALL_FRAME = { left: -400, top: 0, width: 800, height: 720 };

const BRASS = '#d9b56a';
const EDGE = outlined('#1d1008', 2);
const paired = (half: string) => half + mirrored(half);

/** A round window on hills at dusk, centred on the origin. */
function moonWindow(radius: number): string {
  // Hills are placed at 0.9 of the radius, near the bottom of the opening, and their sizes grow
  // with it, so one drawing serves windows of 136 and 196.
  const peak = (x: number, height: number) =>
    moved([x * radius, radius * 0.9], mountain(height * 10, radius * 1.7, height * radius, '#8a8f84').body);
  // The low middle hill comes last and so stands in front of the two at the sides.
  const view = circle([0, 0], radius, 'url(#evening)') + peak(-0.65, 1) + peak(0.7, 1.2) + peak(0, 0.6);
  // The ids "evening" and "opening" are fixed, so a picture may hold one such window. The glow
  // stays outside the clipped group to shine past the opening, and the rings come last to cover
  // the cut edge of the view.
  return [
    linearGradient('evening', [
      [0, '#e79a55'],
      [0.7, '#fdeab4'],
    ]),
    el('clipPath', { id: 'opening' }, circle([0, 0], radius, '#000')),
    circle([0, 0], radius * 1.7, wash.glow, { opacity: 0.6 }),
    group({ 'clip-path': 'url(#opening)' }, view),
    circle([0, 0], radius + 6, 'none', outlined('#4a1a10', 16)),
    circle([0, 0], radius, 'none', outlined(BRASS, 3)),
    circle([0, 0], radius + 14, 'none', outlined(BRASS, 2)),
  ].join('');
}

/** Rolls of bamboo slips, seen from their ends. */
const rolls = () =>
  [-36, -12, 12, 36, -24, 0, 24]
    .map((x, index) =>
      moved(
        [x, index < 4 ? -12 : -33],
        circle([0, 0], 12, index % 3 ? '#c9a25e' : '#b3854a', EDGE) +
          stroke('M0 0a2 2 0 0 1 4 0a5 5 0 0 1-10 0a7 7 0 0 1 12-5', '#6b4722', 1.5),
      ),
    )
    .join('');

/**
 * The lowest book lies with its foot on the origin and each further one 13 higher. The sideways
 * shift alternates between -4 and 3, which makes the pile uneven.
 */
const books = () =>
  repeat(4, (index) =>
    moved(
      [(index % 2) * 7 - 4, -13 * (index + 1)],
      rect(-38, 0, 76, 13, index % 2 ? '#35567a' : '#7c2a1c', EDGE) + rect(-32, 4, 69, 5, '#e8d5a4'),
    ),
  );

/**
 * Eight compartments in two columns, at x = 255 and 379, and four rows. The wares are taken in
 * steps of two: a first of 0 gives entries 0, 2, 4, 1, 3 and then 0 again, while 3 starts with the
 * jar, so the two sides of the library differ.
 */
function shelves(first: number): string {
  const wares = [rolls(), books(), rolls(), moved([0, 0], jar(), 0.48), rolls()];
  return repeat(8, (index) =>
    moved(
      [255 + (index % 2) * 124, 78 * (Math.floor(index / 2) + 1)],
      rect(-62, -74, 124, 78, '#1d120b', outlined('#6b4226', 8)) + wares[(first + index * 2) % wares.length],
    ),
  );
}

/** The academy's reading room. An emblem hangs before its window. */
export const library = () =>
  rect(-450, 0, 900, 320, '#35211a') +
  shelves(0) +
  mirrored(shelves(3)) +
  moved([0, 160], moonWindow(136)) +
  rect(-450, 0, 900, 90, wash.darkTop);

/**
 * Covers x = 0 to 400. The column at 0 is symmetrical, so its reflection falls exactly on itself.
 */
const lattice = () =>
  repeat(11, (column) =>
    repeat(13, (row) =>
      moved(
        [column * 40, 70 + row * 40],
        stroke('M-20 0H-10M10 0H20M0-20V-10M0 10V20M-10-10H10V10H-10Z', '#5e2a1a', 3),
      ),
    ),
  );

const pillar = () =>
  rect(292, 0, 64, 610, '#8f2015', EDGE) +
  rect(292, 0, 64, 610, wash.round) +
  [150, 560].map((y) => rect(290, y, 68, 14, BRASS, EDGE)).join('') +
  shape('M284 600H364L376 636H272Z', '#8d8572', EDGE);

/**
 * The brass trim repeats the lower curves of the cloth without its straight edges, so both paths
 * must change together.
 */
const drape = () =>
  shape('M0 40Q110 150 230 60Q290 230 400 250V0H0Z', '#7c1d14', EDGE) +
  stroke('M0 40Q110 150 230 60Q290 230 400 250', BRASS, 5) +
  stroke('M30 40Q115 110 205 44M262 50Q310 180 400 205M300 50Q335 130 400 155', '#4a0f0a', 4);

/**
 * Twenty fret marks, 40 apart from -380 to 380, run along the middle of a beam 44 high.
 */
const beam = () =>
  rect(-400, 0, 800, 44, '#1f4a47', EDGE) +
  repeat(20, (index) => moved([index * 40 - 380, 22], stroke('M-14 11V-11H14V11H-5V-3H6V4', BRASS, 2.5)));

/** The lord's audience hall. He stands before its window. */
export const audienceHall = () =>
  [
    rect(-400, 0, 800, 600, '#2a140e'),
    paired(lattice()),
    rect(-400, 590, 800, 130, '#33221a'),
    shape('M-150 590H150L260 720H-260Z', '#7c1d14', outlined(BRASS, 4)),
    ellipse([0, 600], 380, 60, wash.glow, { opacity: 0.25 }),
    moved([0, 340], moonWindow(196)),
    paired(pillar() + moved([244, 70], lantern(), 0.75) + drape()),
    beam(),
  ].join('');
