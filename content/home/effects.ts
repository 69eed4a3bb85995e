/*
 * Draws the small moving things and overlays of the home city: builders, the battle marker,
 * cranes, clouds and a lock. The moving ones take a phase from 0 to 1 and build on one sine wave,
 * shifted by a lag for each figure, so that the last frame leads back to the first. The clouds
 * take a seed or nothing at all and stand still.
 */
import { at, beam, paint } from '../art/iso';
import { mist } from '../art/nature';
import { palette } from '../art/palette';
import { person } from '../art/people';
import { rounded } from '../art/props';
import {
  circle,
  ellipse,
  group,
  linearGradient,
  mirrored,
  moved,
  outlined,
  type Point,
  repeat,
  shape,
  stroke,
  wash,
} from '../art/svg';
import { random } from '../pipeline/random';

/**
 * Runs from -1 to 1 and is 0 at phase 0. It repeats with every whole number, so a phase plus a lag
 * may exceed 1.
 */
const sway = (phase: number) => Math.sin(phase * 2 * Math.PI);

/** Two builders at work, laid over a building site. */
export function builders(phase: number): string {
  // The hammer swings between -10 and 80. With a lag of half a loop, one builder strikes while the
  // other lifts.
  const builder = (x: number, y: number, lag: number, facing: 'left' | 'right') =>
    paint(
      at(
        x,
        y,
        person({ robe: '#c9783a', hat: 'straw', tool: 'hammer', swing: 35 + sway(phase + lag) * 45, facing }),
        1.2,
      ),
    );
  const dust = repeat(3, (index) => {
    // Three puffs, a third of a loop apart: at phase 0 their ages are 0, 1/3 and 2/3. Each rises
    // and widens as it ages, and has faded to nothing when the remainder sends it back to the
    // start.
    const age = (phase + index / 3) % 1;
    return ellipse([index * 56 - 56, 26 - age * 30], 14 + age * 16, 10 + age * 12, wash.mist, {
      opacity: 0.7 * (1 - age),
    });
  });
  return dust + builder(-24, 52, 0, 'right') + builder(62, 2, 0.5, 'left');
}

/** Ladders and builders on the terrace of the palace, which stays in use while it is enlarged. */
export function hallBuilders(phase: number): string {
  // The rungs follow the slope of the rails, which lean 14 units over a height of 92: each rung is
  // 12 higher and 1.8 farther right.
  const ladder =
    beam([-7, 0], [7, -92], palette.timber, 2.6) +
    beam([7, 7], [21, -85], palette.timber, 2.6) +
    repeat(7, (rung) => beam([rung * 1.8 - 6, -8 - rung * 12], [rung * 1.8 + 8, -1 - rung * 12], palette.timber, 1.8));
  return moved([-34, -58], ladder) + moved([96, 4], ladder) + moved([70, -40], builders(phase));
}

/** A bronze padlock. */
/** A brass bar lock with its tassel. */
export const padlock = () =>
  circle([0, 0], 58, wash.dusk, { opacity: 0.55 }) +
  stroke('M0 20V32M-4 34L-6 48M0 34V50M4 34L6 48', palette.lacquer, 3.5) +
  stroke('M-26-29H26', palette.ink, 8) +
  stroke('M-26-29H26', '#f7dd94', 5) +
  rounded('M-34-36H-24V-8H24V-36H34V8Q34 22 22 22H-22Q-34 22-34 8Z', palette.gold) +
  stroke('M-11 13H-25V1H-15V8H-20M11 13H25V1H15V8H20', '#8a5a14', 1.8) +
  stroke('M-4 1H4M0 1V14', palette.ink, 3.5);

/** Crossed swords over the plot whose battle comes next. */
export function battleMarker(phase: number): string {
  // Tilts between 34 and 46 degrees. The mirrored copy tilts the opposite way, so the two blades
  // open and close like scissors.
  const sword = group(
    { transform: `rotate(${40 + sway(phase) * 6})` },
    shape('M-4 14V-30L0-39L4-30V14Z', '#eef3f6', outlined(palette.ink, 1.2)) +
      stroke('M0-32V14', '#9aa6b0', 1.2) +
      stroke('M0 16V30', palette.ink, 5) +
      stroke('M-9 15H9M0 32v1', palette.gold, 5),
  );
  const badge =
    shape('M-12 26L0 46L12 26Z', palette.gold, outlined(palette.ink, 1.2)) +
    circle([0, 0], 30, '#a3241a', outlined(palette.gold, 4));
  return moved([0, -46 + sway(phase) * 5], circle([0, 0], 56, wash.glow) + badge + sword + mirrored(sword));
}

/** The cloud that hides land not yet reached, with the curls of painted clouds. */
export function cloudCover(seed: number): string {
  // The puffs share one run of dice: for each, first the curl, then x, y and size. Another order
  // or an extra draw gives every seed a different cloud.
  const rng = random(seed);
  // Listed roughly from top to bottom, so that lower billows overlap the higher ones.
  const billows: Point[] = [
    [-20, -62],
    [56, -50],
    [-96, -32],
    [120, -14],
    [10, -18],
    [-146, 8],
    [-66, 16],
    [160, 22],
    [74, 26],
    [-6, 44],
  ];
  const billow = ([x, y]: Point) => {
    const curl = stroke('M-34 2A32 26 0 0 1 24-10A15 13 0 0 1 6 12A8 7 0 0 1 6-3', '#a9bfd2', 2, { opacity: 0.55 });
    const puff = ellipse([0, 0], 52, 38, 'url(#billow)') + (rng.chance(0.6) ? curl : '');
    // Puffs right of the middle are mirrored, so the curls of the two halves turn opposite ways.
    return moved([x + rng.range(-10, 10), y + rng.range(-6, 6)], x > 0 ? mirrored(puff) : puff, rng.range(0.85, 1.2));
  };
  // The gradient's name must match the fill of the puffs, which find it by that name within the
  // same document.
  return (
    linearGradient('billow', [
      [0, '#ffffff'],
      [0.55, '#edf3f7', 0.95],
      [1, '#d3e0ea', 0],
    ]) +
    ellipse([20, 50], 230, 100, wash.dusk, { opacity: 0.25 }) +
    mist(seed, 540, 320, 0.8) +
    billows.map(billow).join('') +
    moved([0, 60], mist(seed + 1, 460, 120, 0.55))
  );
}

export const driftingCloud = () => mist(11, 640, 240, 0.42);

/** Three cranes flying up and to the left. */
export function cranes(phase: number): string {
  const crane = (place: Point, lag: number) => {
    // The half span beats between 11 and 33 units, while the wing's tip moves between 1 and -7.
    const span = 22 + sway(phase + lag) * 11;
    const wing =
      shape(
        `M0-5Q${span * 0.5}-15 ${span} ${-3 + sway(phase + lag) * 4}L${span - 3} 4Q${span * 0.4} 2 0 7Z`,
        '#ffffff',
        outlined('#8493a0', 0.6),
      ) + stroke(`M${span} ${-2 + sway(phase + lag) * 4}L${span - 3} 4L${span * 0.55} 3.6`, palette.ink, 2.2);
    // The wing is one half, doubled by mirroring. The body comes after both and covers the seam.
    const bird =
      stroke('M-1 8V24M1 8V24', palette.ink, 0.9) +
      wing +
      mirrored(wing) +
      ellipse([0, 1], 3.6, 10, '#ffffff') +
      stroke('M0-8V-21', palette.ink, 2) +
      circle([0, -21], 1.9, palette.lacquer);
    // The bird is drawn with its head straight up; the turn of -45 degrees points it up and to the
    // left.
    return moved(place, group({ transform: 'rotate(-45)' }, bird));
  };
  return crane([-30, -30], 0) + crane([36, -8], 0.3) + crane([-4, 38], 0.6);
}
