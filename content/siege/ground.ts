/*
 * Draws the flat parts of the siege map as SVG text: the ground of the town, a stretch of road,
 * and the marks that show whose a cell is. Shapes are laid out around an origin in their middle
 * and then go through `onGround`. What appears on several sides is drawn for one side and brought
 * to the others by quarter turns.
 */
import { Relation } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { GRID_HEIGHT as CELL } from '@/rules/siege/SiegeGrid';
import type { Axis } from '../art/fortification';
import { at, onGround } from '../art/iso';
import { blot } from '../art/land';
import { palette } from '../art/palette';
import { banner } from '../art/props';
import { group, line, outlined, polygon, rect, repeat } from '../art/svg';
import { paving } from '../art/yard';
import { random } from '../pipeline/random';

const HALF = CELL / 2;
/**
 * Half the side of the town: its reach in cells, plus half of the middle cell. A reach of 1 would
 * give 1.5 cells.
 */
const RAMPART = (SiegeConst.TOWN_REACH + 0.5) * CELL;
const ROAD = '#c9b283';

const square = (half: number, fill: string, more = {}) => rect(-half, -half, 2 * half, 2 * half, fill, more);
const turned = (quarters: number, content: string) => group({ transform: `rotate(${quarters * 90})` }, content);

/** The streets, the moat with its bridges, and the earth that the siege has trodden bare. */
export function townGround(): string {
  // The fixed seed makes each run draw the same patches. All four sides draw from this one source
  // in turn, so an extra roll anywhere changes every patch after it.
  const dice = random('trodden');
  const trodden = (side: number) =>
    repeat(16, () => {
      const patch = blot([dice.range(-RAMPART, RAMPART), RAMPART + dice.range(50, 120)], dice.range(40, 80));
      return turned(side, polygon(patch, dice.pick(['#a8966a', '#96835c']), { opacity: 0.4 }));
    });
  // The corner radius equals the growth, so the rim stays equally wide around the corners.
  const ring = (grow: number, fill: string) => square(RAMPART + grow, fill, { rx: grow });
  // Six planks of 7 reach from 22 to 64 beyond the rampart, which spans all the rings, the widest
  // of which ends at 58.
  const planks = repeat(6, (plank) =>
    rect(-24, RAMPART + 22 + plank * 7, 48, 7, palette.timber, outlined(palette.wood)),
  );
  // SVG paints later shapes over earlier ones. The rings therefore go from large to small, each
  // leaving just the rim of the one before, and the bridges follow them, or the water would cover
  // the planks.
  return onGround(
    repeat(4, trodden) +
      repeat(4, (side) => turned(side, rect(-22, RAMPART, 44, CELL, ROAD, { opacity: 0.9 }))) +
      ring(58, '#8d7c55') +
      ring(53, '#3f8793') +
      ring(45, '#58a7ad') +
      ring(27, '#a8966a') +
      square(RAMPART, '#c8b68c') +
      repeat(4, (side) => turned(side, paving(-26, 0, 52, RAMPART + 24) + planks)) +
      paving(-100, -100, 200, 200),
  );
}

export function road(axis: Axis): string {
  // Two bands of one colour overlap: the faint one is 6 wider on each side and softens the edge of
  // the road.
  const band = (half: number, opacity: number) => rect(-HALF, -half, CELL, 2 * half, ROAD, { opacity });
  const ruts = [-8, 8].map((y) => rect(-HALF, y - 1, CELL, 2, palette.soil, { opacity: 0.25 })).join('');
  return onGround(turned(axis === 'x' ? 0 : 1, band(28, 0.3) + band(22, 0.85) + ruts));
}

/**
 * The `Record` type makes a new relation a compile error until it has a colour here.
 */
const COLORS: Record<Relation, string> = {
  [Relation.ENEMY]: '#e5372b',
  [Relation.ALLY]: '#2f8bff',
  [Relation.OWN]: '#27e04a',
  [Relation.SPAWN]: '#ffd23a',
};

/** The edge towards y - 1, glowing inward. */
const border = (color: string) =>
  repeat(4, (band) => rect(-HALF, -HALF, CELL, 7 + band * 5, color, { opacity: 0.1 })) +
  line(
    [
      [2 - HALF, 2.5 - HALF],
      [HALF - 2, 2.5 - HALF],
    ],
    color,
    3,
  );

/** A mask for each relation, its four borders, and the frame of the tapped cell. */
export function maskPictures(): [string, string][] {
  const masks = Object.values(Relation).flatMap((type): [string, string][] => {
    const color = COLORS[type];
    // Nearly all the land begins as the enemy's: a wash over that would only muddy the map.
    const wash = type === Relation.ENEMY ? '' : onGround(square(HALF - 1, color, { opacity: 0.24 }));
    // Side 0 is the edge towards y - 1, and each further quarter turn moves it on: 1 is x + 1, 2
    // is y + 1 and 3 is x - 1.
    return [
      [`mask/${type}`, wash + at(48, 48, banner(color, 56), 0.5).body],
      ...[0, 1, 2, 3].map((side): [string, string] => [`edge/${type}/${side}`, onGround(turned(side, border(color)))]),
    ];
  });
  return [
    ...masks,
    [
      'cursor',
      onGround(square(HALF - 4, '#fff6c8', { opacity: 0.3 }) + square(HALF - 4, 'none', outlined('#fff6c8', 4))),
    ],
  ];
}
