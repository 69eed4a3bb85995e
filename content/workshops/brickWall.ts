/*
 * Lays staggered bricks over a dark rectangle that shows between them as mortar. Odd rows shift by
 * 45, half the pitch of 90, and still begin at the left edge, x = -720.
 */
import { rect, repeat } from '../art/svg';
import { random } from '../pipeline/random';

/** The back wall of a workshop, 1440 wide about x = 0. */
export function brickWall(colors: readonly string[], bottom: number): string {
  const chance = random(7);
  const course = (row: number) =>
    repeat(17, (column) =>
      rect(-765 + column * 90 + (row % 2) * 45, row * 34 - 8, 86, 30, chance.pick(colors), { rx: 3 }),
    );
  return rect(-720, 0, 1440, bottom, '#140c08') + repeat(bottom / 34 + 1, course);
}
