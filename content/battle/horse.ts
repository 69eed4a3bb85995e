/*
 * Draws a horse under its rider for one pose and hands back the point where the rider sits. Body
 * parts are placed through the inner function at, which applies the lunge and the tilt of rearing,
 * so that they move as one. The lower legs are instead worked out from their own swing.
 */
import { palette, shaded } from '../art/palette';
import { IRON } from './man';
import { type Puppet, plus, SIDES, type Vec } from './Puppet';
import { keyed, type Pose } from './pose';

export interface Mount {
  coat: string;
  mane: string;
  barded?: boolean;
}

/** Draws a horse with its rider's legs, and returns the saddle. It rears as he strikes. */
export function horse(puppet: Puppet, { coat, mane, barded }: Mount, cloth: string, pose: Pose): Vec {
  const { stride } = pose;
  const rear = keyed(pose, stride === undefined ? 0 : Math.sin(stride) * 0.09, [0.12, 0.3, 0.36, -0.06, -0.08, 0]);
  const surge = keyed(pose, 0, [-1, -3, -3, 7, 8, 3]);
  // A small-angle turn about the hind legs, at -14 forward and 26 up. With a rear of 0.36 the
  // chest, 29 in front of that point, rises by about 10, while the hips hardly move.
  const at = (x: number, y: number, z: number): Vec => [x + surge - rear * (z - 26), y, z + rear * (x + 14)];
  const nod = pose.action === 'stand' ? pose.frame * 1.5 : 0;

  puppet.shadow(32, 13);
  for (const side of SIDES) {
    // The lag sets the hind legs 2.6 radians apart from the forelegs in the step.
    for (const [x, lag] of [
      [14, 0],
      [-15, 2.6],
    ] as const) {
      const phase = stride === undefined ? undefined : stride + lag + side * 0.4;
      // Forelegs alone are lifted, and only while the horse rears up, not when it drops below
      // level.
      const pawing = x > 0 ? Math.max(0, rear) * 2.6 : 0;
      const swing = phase === undefined ? side * 0.12 + pawing : Math.sin(phase) * 0.75;
      // The knee folds only while the cosine is positive, as the leg swings forward; on the way
      // back it stays straight.
      const bend = phase === undefined ? pawing * 1.6 : Math.max(0, Math.cos(phase)) * 1.3;
      const top = at(x, side * 5, 25);
      const knee = plus(top, [Math.sin(swing), 0, -Math.cos(swing)], 12);
      const hoof = plus(knee, [Math.sin(swing - bend), 0, -Math.cos(swing - bend)], 12);
      puppet.rod(top, knee, 6.4, side < 0 ? shaded(coat) : coat, -3);
      puppet.rod(knee, hoof, 3.6, shaded(coat, 0.2));
      puppet.ball(hoof, 2.2, '#2a2020', 3);
    }
    puppet.rod(at(19, side * 2.5, 54 - nod), at(18, side * 3, 59 - nod), 2.4, coat);
    puppet.dot(at(26, side * 4, 50 - nod), 1.1, '#140c10', 2.5);
    puppet.sheet([at(-11, side * 6, 41), at(8, side * 6, 41), at(9, side * 10, 27), at(-12, side * 10, 27)], cloth, 1);
    puppet.thread([at(9, side * 10, 27), at(-12, side * 10, 27)], palette.gold, 1.8, 5);
    // The rider's thigh and boot, fixed to the horse so that they follow its tilt.
    puppet.rod(at(-1, side * 6, 43), at(6, side * 11, 36), 6, '#d9cdb2', 2);
    puppet.rod(at(6, side * 11, 36), at(4, side * 11, 26), 4.8, '#2e2428', 7);
  }
  // On the march the tail stretches 9 farther back and lifts by 9.
  const streaming = stride === undefined ? 0 : 9;
  puppet.rod(at(-23, 0, 36), at(-29 - streaming, nod, 21 + streaming), 5, mane);
  puppet.rod(at(-14, 0, 31), at(13, 0, 31), 20, barded ? IRON : coat);
  puppet.rod(at(15, 0, 35), at(21, 0, 49 - nod), 12, barded ? IRON : coat);
  puppet.rod(at(10, 0, 42), at(18, 0, 55 - nod), 4.4, mane);
  puppet.rod(at(23, 0, 50 - nod), at(33, 0, 43 - nod), 8.4, coat);
  puppet.ball(at(23, 0, 31), 2.8, cloth, 2);
  // Tilted like the body: at a rear of 0.36 and a surge of -3 the seat moves from 44 up to about
  // 48, and back by about 9.
  return at(-2, 0, 44);
}
