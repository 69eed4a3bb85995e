/*
 * Builds the weather pictures as SVG strings once, when the module loads, from shared parts such
 * as the cloud and the sun. A picture's place in the array is its weather number, so the order
 * must not change. Within a picture, later parts lie on top.
 */
import { shaded } from '../art/palette';
import { repeat } from '../art/svg';
import { oval, shift, star, tapered } from '../paint/curves';
import { cord, curl, haze, hue, metal, placed, solid } from '../paint/paint';

const cloud = (color: string) =>
  solid(
    'M-38 24C-64 22 -62 -10 -38 -10C-38 -42 6 -48 16 -22C40 -34 54 -12 46 0C64 4 58 24 42 24Z',
    color,
    placed(-10, -6, 1.6, curl(0, 0, shaded(color, 0.5))),
    curl(32, 8, shaded(color, 0.5)),
  );

const SUN =
  haze(0, 0, 62, 62, hue.orange, 0.8) + solid(star([0, 0], 12, 56, 34), hue.orange) + metal(oval(0, 0, 33), '#ffcf40');
/**
 * Drops stand 19 apart from x -34 to 42, the odd ones 14 lower.
 */
const RAIN = repeat(5, (drop) =>
  solid(tapered(shift('M0 0L-9 28', drop * 19 - 34, 16 + (drop % 2) * 14), 8, 0.8), hue.sky),
);
/**
 * Neighbouring bands slide 8 in opposite directions, which staggers their waves.
 */
const MIST = repeat(4, (band) =>
  cord(shift('M-46 0Q-22 -8 0 0Q22 8 46 0', band % 2 ? 8 : -8, band * 15), '#dde4e8', 6),
);
const GUSTS = 'M-54 -16L6 -16C34 -16 28 -52 6 -44M-44 2L36 2C62 2 58 -28 42 -24M-56 20L12 20C38 20 32 54 12 46';
/**
 * One arm is drawn upright and turned in steps of 60 degrees; the star then covers the point where
 * the arms meet.
 */
const SNOWFLAKE =
  repeat(6, (arm) => placed(0, 0, 1, cord('M0 0L0 -54M-14 -44L0 -31L14 -44', '#e2f3ff', 5.5), arm * 60)) +
  metal(star([0, 0], 6, 20, 12), hue.sky);

/** In order from 0: every weather, rain, sun, overcast, fog, wind and snow. */
export const WEATHER = [
  placed(14, -14, 0.76, SUN) + placed(-6, 20, 0.86, cloud(hue.white)),
  RAIN + placed(0, -14, 1, cloud('#8ea2bc')),
  SUN,
  placed(14, -16, 0.76, cloud(hue.iron)) + placed(-4, 16, 0.95, cloud(hue.silver)),
  placed(0, -16, 0.9, cloud('#aab6bc')) + MIST,
  cord(GUSTS, '#a8e4d8', 8),
  SNOWFLAKE,
];
