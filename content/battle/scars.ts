/*
 * Scatters battle debris over a frame and returns it as one SVG string. Each kind of mark is drawn
 * around its own origin, and strewn moves the copies to random spots. The marks share the
 * generator passed in, so adding or reordering a draw changes those that come after it. Marks
 * pressed into the ground are joined first, which leaves the fallen weapons on top.
 */
import { lit, mix, palette, shaded } from '../art/palette';
import {
  circle,
  ellipse,
  type Frame,
  group,
  moved,
  outlined,
  type Point,
  repeat,
  shape,
  stroke,
  wash,
} from '../art/svg';
import type { Random } from '../pipeline/random';

const SHAFT = '#5b4028';
const RUST = '#7b7f84';
const INKED = outlined('#33261c', 1);

const tilted = (degrees: number, content: string) => group({ transform: `rotate(${degrees})` }, content);
const shadow = (length: number) => stroke(`M0 0l${length} ${length / 4}`, '#14202c', 2, { opacity: 0.25 });

/**
 * The shadow stays outside the tilt, so it falls in the same direction however the arrow leans.
 */
const arrow = (rng: Random) =>
  shadow(16) +
  tilted(rng.range(-35, 35), stroke('M0 0V-26', SHAFT, 1.8) + shape('M0-19l-3-5v-6l3 3l3-3v6Z', '#efe8d6'));

const spear = (rng: Random) =>
  tilted(rng.range(-22, 22), stroke('M-34 0H4M9 3L30 9', SHAFT, 2.6) + shape('M-34-3L-50 0L-34 3Z', RUST, INKED));

const shield = () =>
  ellipse([2, 2], 17, 8, '#14202c', { opacity: 0.25 }) +
  ellipse([0, 0], 16, 8, palette.timber, INKED) +
  ellipse([0, -1], 11, 5, shaded(palette.timber)) +
  circle([0, -2], 2.6, RUST);

/** What earlier fights have left in the ground. All of it is low and dull, so that none is taken for a unit. */
export function scars(rng: Random, earth: string, { left, top, width, height }: Frame): string {
  // Only a mark's origin is held inside the frame. Ruts reach 260 to either side of it, so they
  // can run over the edge.
  const spot = (): Point => [left + rng.range(0, width), top + rng.range(0, height)];
  const [groove, ridge] = [shaded(earth, 0.4), lit(earth, 0.4)];
  const ruts = () => {
    // Drawn once and shared by the four tracks, which keeps the two wheels parallel and the pale
    // ridges alongside their grooves. With a bend of 40 the first half curves down, the second
    // curves the other way, and the track ends 20 lower.
    const bend = rng.range(-50, 50);
    const track = (gap: number) => `M-260 ${gap}q130 ${bend} 260 0t260 ${bend / 2}`;
    const both = (lift: number) => track(lift) + track(lift + 24);
    return stroke(both(0), groove, 5, { opacity: 0.16 }) + stroke(both(4), ridge, 2, { opacity: 0.3 });
  };
  const hoofprints = () => {
    const slope = rng.range(-5, 5);
    // Twelve prints, 19 apart, run from -110 to 99. Odd steps sit 9 lower, which gives a left and
    // a right row.
    return repeat(12, (step) =>
      ellipse([step * 19 - 110, step * slope + (step % 2) * 9], 4.4, 2.2, groove, { opacity: 0.26 }),
    );
  };
  const crater = () =>
    ellipse([0, 0], 70, 28, wash.dusk, { opacity: 0.2 }) +
    ellipse([0, 2], 27, 11, ridge, { opacity: 0.5 }) +
    ellipse([0, 0], 24, 9, groove, { opacity: 0.55 }) +
    shape('M-10 3l2-11l9-4l9 6l1 9l-10 3Z', mix(palette.rock, earth, 0.3), INKED);
  const volley = () => repeat(rng.int(2, 4), () => moved([rng.range(-40, 40), rng.range(-14, 14)], arrow(rng)));
  const strewn = (count: number, draw: () => string) => repeat(count, () => moved(spot(), draw()));
  return [
    strewn(5, ruts),
    strewn(14, hoofprints),
    strewn(4, crater),
    group(
      { opacity: 0.8 },
      strewn(9, volley),
      strewn(6, () => spear(rng)),
      strewn(5, shield),
    ),
  ].join('');
}
