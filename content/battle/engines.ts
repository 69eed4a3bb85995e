/*
 * Draws the two siege engines, a ballista and a catapult, part by part onto a Puppet. Both begin
 * with carriage, which draws the wheeled bed and its crew, and then build their weapon above it
 * from points computed for the current pose. Coordinates are forward, sideways and up, and the men
 * push from behind at a negative forward position. Parts that must move together are derived from
 * one shared value: the pull of the ballista's string or the angle of the catapult's arm.
 */
import { lit, palette } from '../art/palette';
import { IRON, LEATHER, legs, STEEL, trunk } from './man';
import { aimed, type Puppet, plus, SIDES, type Vec } from './Puppet';
import { keyed, type Pose } from './pose';

const { timber, wood, gold, paper } = palette;
const AXLES = [-22, 22];

/** A wheeled bed with a pennant, and the two men who push it. */
function carriage(puppet: Puppet, cloth: string, pose: Pose): void {
  puppet.shadow(52, 32);
  puppet.sheet(
    [
      [-32, -16, 17],
      [32, -16, 17],
      [32, 16, 17],
      [-32, 16, 17],
    ],
    timber,
    -16,
  );
  for (const x of [-31, 31]) puppet.rod([x, -17, 16], [x, 17, 16], 6, wood, -6);
  for (const side of SIDES) {
    puppet.rod([-36, side * 16, 16], [36, side * 16, 16], 7, wood, -4);
    for (const x of AXLES) {
      const hub: Vec = [x, side * 21, 12];
      puppet.disc(plus(hub, [0, -side * 3, 0]), [12.5, 0, 0], [0, 0, 12.5], '#3a2a22', 3);
      puppet.disc(hub, [12.5, 0, 0], [0, 0, 12.5], '#4a3a34', 4);
      puppet.disc(hub, [9.5, 0, 0], [0, 0, 9.5], wood, 4.1);
      for (const spoke of [0, 60, 120]) {
        // Stride is in radians and becomes degrees here: a full march cycle of 2π turns the wheel
        // by 60. The three threads cross the hub and form six arms 60 apart, so the wheel looks
        // the same when the cycle starts again. Without a stride it stands still.
        const reach = aimed(spoke - ((pose.stride ?? 0) * 30) / Math.PI);
        puppet.thread([plus(hub, reach, -9), plus(hub, reach, 9)], lit(timber), 1.8, 4.2);
      }
      puppet.dot(hub, 2.6, gold, 4.3);
    }
    const hips = legs(puppet, pose, 0, [-48, side * 17, 0]);
    // Raises or lowers both hands together, so the crew seem to work the engine as it shoots.
    const heave = keyed(pose, 0, [4, -2, -5, -5, 8, 12]);
    const grip = {
      weapon: [12, 6, 5 + heave],
      other: [12, -6, 5 + heave],
      lean: pose.action === 'march' ? 5 : 1,
    } as const;
    trunk(puppet, hips, { cloth, armour: LEATHER, hat: 'kerchief' }, grip, pose);
  }
  // Alternate frames shift the pennant's outer points, while the two at the pole stay fixed.
  const wave = (pose.frame % 2) * 3;
  puppet.rod([24, -16, 18], [24, -16, 80], 2, LEATHER);
  puppet.sheet(
    [
      [24, -16, 79],
      [10, -22, 76 + wave],
      [-2, -28, 69 - wave],
      [10, -22, 64 + wave],
      [24, -16, 60],
    ],
    cloth,
  );
}

export function ballista(puppet: Puppet, cloth: string, pose: Pose): void {
  carriage(puppet, cloth, pose);
  // How far the string is pulled: 1 is full, 0 is loosed.
  const drawn = keyed(pose, 0.4, [0.5, 0.7, 0.85, 1, 1, 0]);
  // Gives a point on the stock by its distance along it, sideways and up. The stock is tilted by 9
  // degrees, and the last value of the shot moves it back by 5, so everything placed through this
  // function recoils together.
  const at = (length: number, side = 0, up = 0) =>
    plus([keyed(pose, 0, [0, 0, 0, 0, 0, -5]), side, 38 + up], aimed(9), length);
  for (const x of [-16, 16]) puppet.rod([x, 0, 18], at(x), 8, wood);
  puppet.rod(at(-36), at(38), 8, timber, 4);
  for (const side of SIDES) {
    puppet.sheet(
      [
        [33, side * 4, 18],
        [31, side * 20, 18],
        [29, side * 20, 36],
        [31, side * 4, 38],
      ],
      cloth,
    );
    // Two bows, one behind the other. At full pull the front one's string is held at 18 - 28 = -10
    // along the stock, while its tips bend back to 9.
    for (const root of [28, 12]) {
      const tip = at(root - 10 - drawn * 9, side * 42, 6);
      puppet.rod(at(root, 0, 3), at(root - 2, side * 22, 5), 5, cloth, 6);
      puppet.rod(at(root - 2, side * 22, 5), tip, 3.6, gold, 6);
      puppet.thread([tip, at(root - 10 - drawn * 28, 0, 5)], paper, 1.2, 12);
    }
  }
  // Once the string is loosed the bolt has left, so its shaft and head are not drawn.
  if (drawn === 0) return;
  puppet.rod(at(10 - drawn * 36, 0, 7), at(58 - drawn * 16, 0, 7), 2.6, LEATHER, 22);
  puppet.rod(at(56 - drawn * 16, 0, 7), at(66 - drawn * 16, 0, 7), 4, STEEL, 22);
}

export function catapult(puppet: Puppet, cloth: string, pose: Pose): void {
  carriage(puppet, cloth, pose);
  const pivot: Vec = [4, 0, 58];
  // The angle rests near 180, with the long arm pointing to the rear. It dips to 198 as the arm is
  // wound down, then swings over to 72 for the throw.
  const arm = aimed(keyed(pose, 172, [182, 192, 198, 160, 112, 72]));
  for (const side of SIDES) {
    for (const x of [-20, 26]) puppet.rod([x, side * 15, 19], plus(pivot, [0, side * 11, 0]), 5.5, timber);
    puppet.sheet(
      [
        [-14, side * 15, 23],
        [21, side * 15, 23],
        [14, side * 14, 39],
        [-7, side * 14, 39],
      ],
      cloth,
      3,
    );
    puppet.dot([4, side * 15, 31], 4, gold, 3.5);
    puppet.ball(plus(pivot, [0, side * 12, 0]), 4, IRON, 2);
  }
  puppet.rod(plus(pivot, [0, -11, 0]), plus(pivot, [0, 11, 0]), 4.5, wood);
  puppet.rod(plus(pivot, arm, -20), plus(pivot, arm, 50), 5.5, lit(timber, 0.15));
  // The weight hangs from the short end by a fixed downward offset, so it stays upright at
  // whatever angle the arm stands.
  puppet.rod(plus(pivot, arm, -22), plus(plus(pivot, arm, -22), [0, 0, -9]), 17, '#59606b');
  puppet.ball(plus(pivot, arm, 50), 6, LEATHER);
  // The stone rides just above the cup until the last value of the throw, where 0 leaves it out.
  if (keyed(pose, 1, [1, 1, 1, 1, 1, 0])) puppet.ball(plus(plus(pivot, arm, 50), [0, 0, 6]), 7, palette.rock);
}
