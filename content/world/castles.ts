/*
 * Builds the towns of the world and the player's manor as isometric drawings. castle turns a plan
 * into walls, corner towers and a gate around a raised hall with houses and trees, paints this
 * over its ground and shrinks the whole; fief does the same with a fixed set of pieces. Positions
 * are ground units about the middle of the place, and in a castle most of them follow from the
 * plan's half.
 */
import { bastion, gate, tower, wall } from '../art/fortification';
import { cottage, hall, terrace } from '../art/hall';
import { arrange, at, onGround, type Piece, paint, stack } from '../art/iso';
import { tree } from '../art/nature';
import { palette } from '../art/palette';
import { banner } from '../art/props';
import { moved, polygon, rect, spread } from '../art/svg';
import { clearing, furrows } from '../art/yard';
import { random } from '../pipeline/random';

interface Plan {
  /** Half the length of a wall. */
  half: number;
  roof: string;
  /** The storeys of the seat of government. */
  storeys: number;
  /** The storeys of the corner towers; 0 for bare bastions. */
  towers: number;
  /**
   * Left out, the town gets a round of cleared ground instead of water and banks.
   */
  moat?: boolean;
}

/** By city type, from the capital down. */
export const CASTLE_PLANS: readonly Plan[] = [
  { half: 270, roof: palette.goldTile, storeys: 3, towers: 2, moat: true },
  { half: 235, roof: palette.jadeTile, storeys: 2, towers: 2, moat: true },
  { half: 205, roof: palette.blueTile, storeys: 2, towers: 1 },
  { half: 180, roof: palette.redTile, storeys: 2, towers: 1 },
  { half: 160, roof: palette.slateTile, storeys: 1, towers: 0 },
  { half: 145, roof: palette.blackTile, storeys: 1, towers: 0 },
];

/** Towns are drawn at the size of the home city's buildings, then shrunk to the world's. */
export const CASTLE_SCALE = 0.44;

function townsfolk({ half }: Plan): Piece[] {
  // The seed is the size of the town, so the plans, whose halves all differ, each get their own
  // mix of houses and trees.
  const dice = random(half);
  // The bounds keep the lots clear of the walls: for a half of 270 they are -195 and 175.
  const lots = spread(75 - half, half - 95, 78);
  // Lots too near (-15, -25) are dropped, because the terrace of the hall stands there. For a half
  // of 270 a lot must be more than 113 away in x or in y. The two places must move together.
  return lots.flatMap((x) =>
    lots
      .filter((y) => Math.max(Math.abs(x + 15), Math.abs(y + 25)) > half * 0.42)
      .map((y) =>
        dice.chance(0.3)
          ? at(x, y, tree(dice.pick(['oak', 'blossom', 'willow']), dice.int(0, 9)))
          : at(x, y, cottage(54, 38, dice.pick([palette.slateTile, palette.slateTile, palette.blackTile]))),
      ),
  );
}

export function castle(plan: Plan): string {
  const { half, roof, storeys, towers, moat } = plan;
  const corner = towers > 0 ? tower(roof, towers) : bastion(64, 64, 72, banner(palette.lacquer, 80));
  const seat = hall({ width: half * 0.62, depth: half * 0.42, height: 50, roof, storeys, lanterns: true });
  // The list runs from the corner (-half, -half) to the corner (half, half): rear walls first,
  // then the town, then the front walls and the gate. The wall on the gate's side comes in two
  // parts to leave room for it; for a half of 270 they reach from -250 to -40 and from 68 to 238.
  const town = stack(
    at(-half, -half, corner),
    at(0, -half, wall('x', 2 * half - 64)),
    at(-half, 0, wall('y', 2 * half - 64)),
    at(half, -half, corner),
    at(-half, half, corner),
    arrange(...townsfolk(plan), at(-15, -25, terrace(half * 0.85, half * 0.68, 30, seat))),
    at(half, 0, wall('y', 2 * half - 64)),
    at(-half / 2 - 10, half, wall('x', half - 60)),
    at(0, half, gate('x', { roof }), half < 190 ? 0.8 : 1),
    at(half / 2 + 18, half, wall('x', half - 100)),
    at(half, half, corner),
  );
  // Widens the town's square by grow on all four sides and rounds its corners by the same amount,
  // so a grow of 0 gives sharp corners.
  const square = (grow: number, fill: string) =>
    rect(-half - grow, -half - grow, 2 * (half + grow), 2 * (half + grow), fill, { rx: grow });
  const road = polygon(
    [
      [-26, half],
      [26, half],
      [20, half + 170],
      [-20, half + 170],
    ],
    '#cdb684',
    { opacity: 0.85 },
  );
  // Three squares on top of each other make the moat: outer bank, water, inner bank. Water shows
  // between 96 and 62, a ring 34 wide. The road comes last and, being 170 long, crosses it and the
  // outer bank at 108.
  const ground = [
    moat ? square(108, '#b3ad78') + square(96, '#58a7ad') + square(62, '#b3ad78') : clearing(half * 1.42, '#b3ad78'),
    square(0, '#d6c8a2'),
    road,
  ];
  return moved([0, 0], paint(town, onGround(ground.join(''))), CASTLE_SCALE);
}

/** The player's own seat, outside its city's walls. */
export function fief(): string {
  const manor = arrange(
    at(
      -20,
      -30,
      terrace(150, 110, 16, hall({ width: 104, depth: 66, roof: palette.goldTile, storeys: 2, lanterns: true })),
    ),
    at(-130, 20, cottage(44, 62)),
    at(105, -50, cottage(44, 62)),
    at(-110, -80, tree('pine')),
    at(30, -120, tree('blossom')),
    at(-75, 70, banner(palette.lacquer, 100)),
    at(35, 70, banner(palette.lacquer, 100)),
  );
  const ground = clearing(165) + furrows(70, 10, 90, 110, palette.soil, palette.wheat);
  // The manor is shrunk less than the towns, so CASTLE_SCALE has no effect on it.
  return moved([0, 0], paint(manor, onGround(ground)), 0.56);
}
