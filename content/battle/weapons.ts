/*
 * Poses the upper body for each weapon and draws that weapon in its hands. keyed supplies a
 * resting value, or during an attack the entry for the current frame, so the six-number lists in
 * one function describe the same six moments and have to be changed together. The hand position
 * goes to trunk and is then used again, from the same hips, as the root of the weapon; that shared
 * point keeps the weapon in the fist. pike reuses spear and adds a shield.
 */
import { lit, palette } from '../art/palette';
import { type Dress, IRON, LEATHER, STEEL, trunk } from './man';
import { aimed, type Puppet, plus, type Vec } from './Puppet';
import { keyed, type Pose } from './pose';

/** Draws a man from the hips up, wielding one kind of weapon. */
export type Wield = (puppet: Puppet, hips: Vec, dress: Dress, pose: Pose) => void;

/**
 * Has to match the lists below: at index 3 the sabre drops from 150 degrees to 5 and the glaive
 * from 145 to 5, and the streak fills that gap.
 */
const STRIKE_FRAME = 3;
const STRING = '#f4ecd6';

/** The streak that a blade leaves in the air. */
function sweep(puppet: Puppet, pose: Pose, pivot: Vec, radius: number): void {
  if (pose.action !== 'attack' || pose.frame !== STRIKE_FRAME) return;
  // Both arcs end at 0 degrees, but the wide one starts at 60 and the thin one at 100. Together
  // they look like a single streak that thickens towards the blade.
  for (const [from, width] of [
    [100, 1.2],
    [60, 3],
  ] as const) {
    const arc = [0, 0.2, 0.4, 0.6, 0.8, 1].map((share) => plus(pivot, aimed(from * (1 - share)), radius));
    puppet.thread(arc, '#fffbe6', width, 20);
  }
}

function blade(puppet: Puppet, root: Vec, angle: number, length: number, breadth: number): void {
  // The sideways 0.5 tips the blade out of the plane of its swing. Without it the blade would be
  // edge-on, and vanish, when seen along that plane.
  const [along, edge] = [aimed(angle), plus(aimed(angle - 90), [0, 0.5, 0])];
  const at = (share: number, out: number) => plus(plus(root, along, length * share), edge, breadth * out);
  puppet.sheet([at(0, -0.3), at(0.75, -0.3), at(1, -0.7), at(0.8, 0.8), at(0, 0.5)], STEEL, 1);
}

export const sabre: Wield = (puppet, hips, dress, pose) => {
  const angle = keyed(pose, 62, [95, 135, 150, 5, -30, 25]);
  const weapon: Vec = [keyed(pose, 8, [4, -3, -5, 17, 13, 10]), 11, keyed(pose, 6, [17, 26, 28, 14, 4, 5])];
  const other: Vec = [9, -8, 8];
  trunk(puppet, hips, dress, { weapon, other, lean: keyed(pose, 0, [-1, -3, -3, 5, 5, 2]) }, pose);
  blade(puppet, plus(hips, weapon), angle, 27, 4);
  sweep(puppet, pose, plus(hips, [10, 11, 14]), 33);
  const boss = plus(hips, plus(other, [3.5, -1, 0]));
  puppet.disc(boss, [5, 8.5, 0], [0, 0, 11], palette.timber);
  // This direction is the way the shield faces, at right angles to its axis [5, 8.5, 0], so the
  // two must be turned together. When it points too far away, the painted face and boss are left
  // out and bare timber shows.
  if (puppet.nearness([0.86, -0.5, 0]) > -0.4) {
    puppet.disc(boss, [3.6, 6, 0], [0, 0, 8], dress.cloth, 0.1);
    puppet.dot(boss, 2.2, palette.gold, 0.2);
  }
};

export const spear: Wield = (puppet, hips, dress, pose) => {
  // The spear is carried lower on the march than at rest and levels out for the thrust. In frame 3
  // it lies at 0 degrees with the hand 16 forwards, which puts the point 67 ahead of the hips.
  const along = aimed(keyed(pose, pose.action === 'march' ? 48 : 78, [40, 12, 6, 0, -2, 30]));
  const weapon: Vec = [keyed(pose, 7, [2, -7, -10, 16, 18, 9]), 11, 8];
  trunk(puppet, hips, dress, { weapon, other: [9, -7, 8], lean: keyed(pose, 0, [0, -2, -3, 5, 6, 2]) }, pose);
  const at = (length: number) => plus(plus(hips, weapon), along, length);
  puppet.rod(at(-24), at(36), 1.9, palette.wood);
  puppet.ball(at(34), 2.8, lit(dress.cloth, 0.1));
  // Swapping the forward and upward parts and negating one gives a direction square to the shaft,
  // so the head widens equally on both sides at 40, between its socket at 36 and its point at 51.
  puppet.sheet(
    [at(36), plus(at(40), [-along[2], 1, along[0]], 2.6), at(51), plus(at(40), [along[2], -1, -along[0]], 2.6)],
    STEEL,
  );
};

export const pike: Wield = (puppet, hips, dress, pose) => {
  spear(puppet, hips, dress, pose);
  // Corners are given as shares across and up. For size 10 the plate is 16 wide from side to side
  // and runs from 13 below the hips to 20.6 above; the cloth at size 7 leaves an iron rim around
  // it.
  const plate = (size: number) =>
    [
      [-1, -1],
      [-1, 0.8],
      [0, 1.1],
      [1, 0.8],
      [1, -1],
    ].map(([across = 0, up = 0]) =>
      plus(hips, [13 + across * size * 0.45, -6 + across * size * 0.8, 3 + up * (size + 6)]),
    );
  puppet.sheet(plate(10), IRON);
  puppet.sheet(plate(7), dress.cloth, 0.2);
  puppet.dot(plus(hips, [13, -6, 5]), 2.6, palette.gold, 0.4);
};

export const glaive: Wield = (puppet, hips, dress, pose) => {
  const angle = keyed(pose, pose.action === 'march' ? 35 : 66, [95, 130, 145, 5, -25, 25]);
  const weapon: Vec = [keyed(pose, 8, [4, -2, -4, 15, 12, 10]), 12, keyed(pose, 7, [16, 24, 26, 14, 6, 6])];
  trunk(puppet, hips, dress, { weapon, other: [11, -4, 6], lean: keyed(pose, 0, [-1, -3, -3, 5, 5, 2]) }, pose);
  const at = (length: number) => plus(plus(hips, weapon), aimed(angle), length);
  puppet.rod(at(-24), at(28), 2.2, LEATHER);
  puppet.ball(at(27), 2.6, palette.gold, 2);
  blade(puppet, at(28), angle, 22, 7);
  // The radius of 52 is close to the weapon's reach, 28 of shaft and 22 of blade.
  sweep(puppet, pose, plus(hips, [8, 12, 12]), 52);
};

export const bow: Wield = (puppet, hips, dress, pose) => {
  const angle = keyed(pose, -20, [0, 18, 28, 32, 32, 32]);
  const [along, across] = [aimed(angle), aimed(angle + 90)];
  const draw = keyed(pose, 0, [0, 4, 9, 14, 16, 0]);
  const other = plus([1, 1, 14], along, 17);
  // At rest the nock is 6 behind the bow hand, level with the tips of the limbs, so the string is
  // straight. At a draw of 16 the nock is 22 back and the tips 10, which pulls the string into a
  // V.
  const nock = plus(other, along, -6 - draw);
  // In the last frame the string has been loosed, and the hand flies 17 behind it.
  const weapon: Vec = pose.action === 'attack' ? plus(nock, [pose.frame === 5 ? -17 : 0, 6, 0]) : [3, 10, 3];
  trunk(puppet, hips, dress, { weapon, other, lean: keyed(pose, 0, [0, -1, -2, -3, -3, -1]) }, pose);
  const limb = (share: number) =>
    plus(plus(plus(plus(hips, other), across, share * 19), along, -(share ** 2) * (6 + draw / 4)), [0, share * 3, 0]);
  const stave = [-1, -0.66, -0.33, 0, 0.33, 0.66, 1].map(limb);
  puppet.thread(stave, '#24140e', 3.8, 3);
  puppet.thread(stave, palette.timber, 2.2, 3.1);
  puppet.thread([limb(-1), plus(hips, nock), limb(1)], STRING, 0.9, 6);
  // Frames 0 and 5 have no draw and so show no arrow. At full draw its point is 8 beyond the bow
  // hand.
  if (draw > 0) puppet.thread([plus(hips, nock), plus(plus(hips, nock), along, 30)], STEEL, 1.5, 8);
  puppet.rod(plus(hips, [-9, -2, 3]), plus(hips, [-11, 4, 19]), 5, LEATHER);
  puppet.rod(plus(hips, [-11, 4, 21]), plus(hips, [-12, 6, 27]), 3.4, STRING);
};

export const crossbow: Wield = (puppet, hips, dress, pose) => {
  const along = aimed(keyed(pose, 42, [-25, -10, 2, 2, 2, 16]));
  const butt: Vec = [keyed(pose, 5, [4, 4, 3, 3, 3, -1]), 6, keyed(pose, 6, [7, 12, 17, 17, 17, 17])];
  const grip = { weapon: plus(butt, [2, 2, -1]), other: plus(plus(butt, along, 12), [0, -3, -2]) };
  trunk(puppet, hips, dress, { ...grip, lean: keyed(pose, 0, [3, 2, 1, 1, 1, -3]) }, pose);
  const at = (length: number, side = 0) => plus(plus(plus(hips, butt), along, length), [0, side, 0]);
  puppet.rod(at(-3), at(25), 3.4, palette.timber, 3);
  const prod = [at(15, -16), at(21, -9), at(23), at(21, 9), at(15, 16)];
  puppet.thread(prod, '#24140e', 4, 6);
  puppet.thread(prod, palette.gold, 2, 6.1);
  // The middle of the string rests at 6, already cocked. An attack starts with it at 12, being
  // pulled back, and ends at 15, in line with the tips of the prod, when the bolt has gone.
  puppet.thread([at(15, -16), at(keyed(pose, 6, [12, 6, 6, 6, 6, 15])), at(15, 16)], STRING, 0.9, 8);
};
