/*
 * Draws a man onto a Puppet in two halves that meet at the hips. legs derives the hips from the
 * pose and returns them; trunk takes a hips point and hangs the skirt, chest, arms, cape and head
 * from it. Passing both the same point is what joins the halves. Positions are vectors of
 * forwards, sideways and up, whereas the flat decals such as hats are SVG paths, where negative y
 * is up.
 */
import { lit, palette, shaded } from '../art/palette';
import { circle, ellipse, outlined, shape, stroke } from '../art/svg';
import { between, type Puppet, plus, SIDES, type Vec } from './Puppet';
import { bob, type Pose } from './pose';

export const STEEL = '#dfe6ec';
export const LEATHER = '#6d452b';
export const IRON = '#8993a1';
const BOOT = '#2e2428';
const HAIR = '#241a1a';
const INKED = outlined('#1d1216', 1);
const DOME = 'M-8.6 0Q-9-10 0-10.5Q9-10 8.6 0Q0 1.6-8.6 0Z';
const shine = ellipse([-3.4, -6], 2.4, 1.6, '#ffffff', { opacity: 0.5 });

/**
 * Later shapes in a string cover earlier ones, so the plumes come before the dome that hides their
 * roots. The side's cloth colour shows in a different place on each hat: the whole kerchief, the
 * knot on the straw hat, the plume of the helmet.
 */
const HATS = {
  kerchief: (cloth: string) =>
    circle([0, -11], 3.8, HAIR) + shape(DOME, cloth, INKED) + stroke('M-8-1Q0 1 8-1', lit(cloth, 0.6), 1.8),
  straw: (cloth: string) =>
    shape('M-13 0Q-5-5 0-12Q5-5 13 0Q0 4-13 0Z', palette.thatch, INKED) +
    shape('M0-12Q5-5 13 0Q7 2 2 2Z', '#b88d42') +
    circle([0, -11], 2.6, cloth, INKED),
  helmet: (cloth: string) =>
    shape('M0-9Q-6-15 0-21Q6-15 0-9Z', lit(cloth, 0.1), INKED) +
    shape(DOME, IRON, INKED) +
    shine +
    stroke('M-8-1Q0 1 8-1', palette.gold, 1.6),
  crested: (cloth: string) =>
    stroke('M-2-10Q-8-28-17-25M2-10Q8-28 17-25', palette.paper, 1.8) +
    shape('M0-9Q-8-16 0-24Q8-16 0-9Z', cloth, INKED) +
    shape('M-8-1L-13-10L-6-6H6L13-10L8-1Z', palette.gold, INKED) +
    shape(DOME, palette.gold, INKED) +
    shine,
};

export interface Dress {
  cloth: string;
  armour: string;
  /**
   * The type follows the keys of HATS, so a new entry there is accepted here without another
   * change.
   */
  hat: keyof typeof HATS;
  /** Shoulder guards, and a cape for those who have one. */
  heavy?: boolean;
  cape?: boolean;
}

/** Where the hands are, from the hips. */
interface Grip {
  weapon: Vec;
  other: Vec;
  /**
   * Moves the chest forwards, with the belt lagging and the head going further. For a lean of 6
   * the belt moves 1.5, the chest 6 and the head 8, which makes the body curve instead of sliding.
   */
  lean?: number;
}

function head(puppet: Puppet, at: Vec, { cloth, hat, armour, heavy }: Dress): void {
  puppet.ball(plus(at, [-1.6, 0, 0]), 7, heavy ? shaded(armour, 0.2) : HAIR, 3);
  puppet.ball(plus(at, [1.4, 0, -0.4]), 6.6, palette.skin, 4);
  for (const side of SIDES) {
    const eye: Vec = [6, side * 3, 0];
    if (puppet.nearness(eye) > 0) puppet.dot(plus(at, eye), 1.1, HAIR, 6);
  }
  puppet.decal(plus(at, [0, 0, 2]), HATS[hat](cloth), 14);
}

/** All above the legs. */
export function trunk(puppet: Puppet, hips: Vec, dress: Dress, { weapon, other, lean = 0 }: Grip, pose: Pose): void {
  const { cloth, armour, heavy } = dress;
  const chest = plus(hips, [lean, 0, 13]);
  puppet.decal(
    hips,
    shape('M-7.5-4H7.5L10.5 7Q0 11-10.5 7Z', cloth, INKED) + shape('M2-4H7.5L10.5 7Q7 8.6 3 9Z', shaded(cloth)),
    2,
  );
  puppet.rod(plus(hips, [lean / 3, 0, 6]), chest, 15, armour, 1);
  puppet.decal(plus(hips, [lean / 4, 0, 2]), stroke('M-7-1Q0 2.5 7-1', heavy ? palette.gold : BOOT, 2.4), 6);
  if (puppet.nearness([1, 0, 0]) > 0) puppet.dot(plus(chest, [6, 0, -1]), 2.6, heavy ? palette.gold : lit(armour, 0.4));
  for (const [side, hand] of [
    [1, weapon],
    [-1, other],
  ] as const) {
    const [shoulder, wrist] = [plus(chest, [0, side * 8, 2]), plus(hips, hand)];
    // Shifting the joint 2 back, 2 outwards and 2 down keeps a bend in the arm wherever the hand
    // goes. Nothing fixes the arm's length, so a hand set far from the body stretches it.
    const elbow = plus(between(shoulder, wrist), [-2, side * 2, -2]);
    puppet.rod(shoulder, elbow, 5.6, cloth);
    puppet.rod(elbow, wrist, 4.6, cloth);
    puppet.ball(wrist, 2.5, palette.skin, 2);
    if (heavy) puppet.ball(shoulder, 4.4, armour, 1.5);
  }
  if (dress.cape) {
    // On the march this swings between 6 and 12; otherwise it is the frame number. A larger value
    // carries the hem both back and up: at 0 its corners are 17 behind the hips and 6 below them,
    // at 12 they are 29 behind and 6 above.
    const blown = pose.stride === undefined ? pose.frame : 9 + Math.sin(pose.stride) * 3;
    const hem = (side: number, drop: number) => plus(hips, [-17 - blown, side, blown - drop]);
    puppet.sheet(
      [plus(chest, [-4, 8, 5]), hem(13, 6), plus(hem(0, 8), [-5, 0, 0]), hem(-13, 6), plus(chest, [-4, -8, 5])],
      cloth,
      4,
    );
  }
  head(puppet, plus(chest, [lean / 3, 0, 13]), dress);
}

/** Draws a man's legs and returns his hips. `lunge` throws his weight forward. */
export function legs(puppet: Puppet, pose: Pose, lunge = 0, [x, y]: Vec = [0, 0, 0]): Vec {
  // A lunge also lowers the hips by a quarter of its length. A lunge of 8 puts them 8 forwards and
  // 2 down, with the feet at 10.5 and -2.5, so the weight stays between the feet.
  const hips: Vec = [x + lunge, y, 21 + bob(pose) - Math.abs(lunge) / 4];
  for (const side of SIDES) {
    const { stride } = pose;
    const reach = stride === undefined ? side * (2.5 + Math.abs(lunge) / 2) + lunge / 2 : side * Math.sin(stride) * 10;
    // The cosine is the rate at which the sine in reach changes, so as stride grows a foot is
    // raised while it swings forwards and stays down while it moves back. At stride 0 the foot of
    // side 1 passes under the body at its full lift of 5.
    const lift = stride === undefined ? 0 : Math.max(0, side * Math.cos(stride)) * 5;
    const [hip, foot]: [Vec, Vec] = [plus(hips, [0, side * 4, -2]), [x + reach, y + side * 4.6, 2 + lift]];
    const knee = plus(between(hip, foot), [1.5 + lift / 2, 0, 0]);
    puppet.rod(hip, knee, 6.4, '#d9cdb2');
    puppet.rod(knee, foot, 5, BOOT);
    puppet.rod(foot, plus(foot, [3.5, 0, 0]), 4.4, BOOT);
  }
  return hips;
}
