/*
 * Draws a trader's backdrop in a wide and a narrower form, and lends its lantern and jar to other
 * rooms. Both forms go through booth, which puts wall and counter behind the goods and the awning
 * in front of them. The wares are drawn for the right side and reflected for the left; the wide
 * form adds scales in the middle, the narrower one a glow.
 */
import { circle, ellipse, line, mirrored, moved, outlined, rect, repeat, shape, stroke, wash } from '../art/svg';
import { brickWall } from './brickWall';

export const STALL_FRAME = { left: -720, top: 0, width: 1440, height: 360 };
export const COUNTER_FRAME = { left: -560, top: 0, width: 1120, height: 340 };

const BRASS = '#d9b56a';
const EDGE = outlined('#1d1008', 2);
/**
 * The wall ends at this height. Sacks and jars are set 4 to 6 lower, so that they stand on the
 * board and not on its rear edge.
 */
const COUNTER_Y = 300;
/** The screen lays the goods on the pans, this far to either side. */
const PAN_X = 220;

/**
 * Eighteen stripes of 80 fill the width from -720 to 720, and each ends in a half ellipse that
 * hangs down to y = 52.
 */
const awning = () =>
  repeat(18, (index) =>
    shape(`M${index * 80 - 720} 0h80v30a40 22 0 0 1 -80 0Z`, index % 2 ? '#e8d5a4' : '#9a261a', EDGE),
  ) + rect(-720, 0, 1440, 44, wash.darkTop);

/**
 * The origin is the point above the cord, not the middle of the lantern: the cord starts at y = 40
 * and the body is centred at 118. Callers place it by that upper point.
 */
export const lantern = () =>
  line(
    [
      [0, 40],
      [0, 80],
    ],
    '#1d1008',
    3,
  ) +
  circle([0, 118], 120, wash.glow, { opacity: 0.55 }) +
  ellipse([0, 118], 42, 36, '#d2381f', EDGE) +
  ellipse([0, 118], 20, 36, '#f0703a', outlined('#8a1d10', 2)) +
  rect(-17, 77, 34, 9, BRASS) +
  rect(-17, 151, 34, 9, BRASS) +
  stroke('M-6 162v26M0 162v32M6 162v26', '#d2381f', 3);

const sack = () =>
  shape('M-44 -92Q-74 -30 -56 0H56Q74 -30 44 -92Z', '#b89560', EDGE) +
  shape('M-44 -92Q-74 -30 -56 0H56Q74 -30 44 -92Z', wash.round) +
  shape('M-44 -94Q0 -140 44 -94Z', '#f0d070', EDGE) +
  rect(-52, -100, 104, 16, '#cfae78', { rx: 8, ...EDGE }) +
  shape('M0 -68L22 -44L0 -20L-22 -44Z', '#9a261a');

const JAR = 'M-22 -112H22V-98Q76 -72 34 0H-34Q-76 -72 -22 -98Z';
/**
 * The foot is on the origin and the lid at y = -112, so a jar scaled down still stands where it is
 * put.
 */
export const jar = () =>
  shape(JAR, '#3f6b62', EDGE) + shape(JAR, wash.round) + ellipse([0, -112], 28, 9, '#9a261a', EDGE);

const pan = () =>
  stroke('M0 92L-98 268M0 92L98 268', BRASS, 3, { 'stroke-dasharray': '7 6' }) +
  shape('M-104 268H104Q84 296 0 296Q-84 296 -104 268Z', '#b8924a', EDGE) +
  ellipse([0, 268], 104, 9, '#7a5a26', outlined(BRASS, 3)) +
  circle([0, 90], 10, BRASS, EDGE);

/**
 * The beam is drawn twice, 15 wide in dark and 11 in brass, which leaves a rim of 2. The pans
 * follow, so their knobs cover its ends.
 */
const scales = () =>
  shape(`M-9 90H9V260Q14 284 62 ${COUNTER_Y}H-62Q-14 284 -9 260Z`, '#a57f3c', EDGE) +
  stroke(`M${-PAN_X} 88Q0 70 ${PAN_X} 88`, '#1d1008', 15) +
  stroke(`M${-PAN_X} 88Q0 70 ${PAN_X} 88`, BRASS, 11) +
  circle([0, 80], 19, '#9a261a', outlined(BRASS, 5)) +
  moved([-PAN_X, 0], pan()) +
  moved([PAN_X, 0], pan());

const wares = () =>
  rect(672, 0, 30, COUNTER_Y, '#6b1a12', EDGE) +
  moved([590, -4], lantern()) +
  moved([630, COUNTER_Y + 4], jar(), 0.85) +
  moved([510, COUNTER_Y + 6], sack(), 0.95) +
  moved([410, COUNTER_Y + 6], jar(), 0.6);

const booth = (goods: string) =>
  [
    brickWall(['#33291f', '#3a2e22', '#2e251d'], COUNTER_Y),
    ellipse([0, 200], 520, 220, wash.glow, { opacity: 0.35 }),
    rect(-720, COUNTER_Y, 1440, 60, '#3d2413'),
    rect(-720, COUNTER_Y - 2, 1440, 10, '#7a5230'),
    goods,
    awning(),
  ].join('');

/** A trader's counter under its awning, with a pair of empty scales. */
export const stall = () => booth(wares() + mirrored(wares()) + scales());

/** A narrower one, whose middle is free for the article on offer. */
export function counter(): string {
  // 560 less 720 is -160, so the post at x = 672 moves to 512 and stays inside the frame, which
  // ends at 560. Wall and awning keep their full width and run past the frame.
  const side = moved([COUNTER_FRAME.width / 2 - STALL_FRAME.width / 2, 0], wares());
  return booth(side + mirrored(side) + circle([0, 190], 190, wash.glow, { opacity: 0.7 }));
}
