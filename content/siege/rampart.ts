/*
 * Draws the stretches of a town wall as named SVG fragments, once for the x axis and once for the
 * y axis, plus one tower that has no axis. Positions are given as a distance along the wall and a
 * distance outward, and `along` turns these into ground coordinates, so one recipe serves both
 * directions. Pieces are composed at full size, then painted and shrunk together by `finished` as
 * the last step, so lengths and heights here are all before SCALE.
 */
import { type Axis, gate, tower, wall } from '../art/fortification';
import { arrange, at, beam, iso, type Piece, paint, raised, stack } from '../art/iso';
import { rock } from '../art/nature';
import { palette } from '../art/palette';
import { soldier } from '../art/people';
import { banner, flame, smoke } from '../art/props';
import { moved, type Point, repeat } from '../art/svg';

/** At this scale a gatehouse is as long as a cell's edge. */
const SCALE = 0.75;
const LENGTH = 172;
const HEIGHT = 58;
export const GARRISON = '#2f5f9e';

const along = (axis: Axis, distance: number, outward = 0): Point =>
  axis === 'x' ? [distance, outward] : [outward, distance];
const finished = (piece: Piece) => moved([0, 0], paint(piece), SCALE);

export const blaze = (): Piece => ({
  body: moved([2, -16], smoke('#3a3438'), 1.7) + moved([-9, 2], flame(0.3), 1.1) + moved([5, 0], flame(), 1.7),
});

function manned(axis: Axis): Piece {
  const watch = [soldier(GARRISON), banner(GARRISON, 62), soldier(GARRISON)];
  const posts = watch.map((piece, index) => at(...along(axis, (index - 1) * 44), piece));
  return stack(wall(axis, LENGTH), raised(HEIGHT, arrange(...posts)));
}

function ladder(axis: Axis, distance: number): Piece {
  // `up` runs from 0 at the foot, 52 out on the ground, to 1 at the tip, 18 out and 72 up. That is
  // 14 above HEIGHT, so the ladder leans in and overtops the wall.
  const point = (side: number, up: number) => iso(...along(axis, distance + side, 52 - 34 * up), up * (HEIGHT + 14));
  const rails = [-7, 7].map((side) => beam(point(side, 0), point(side, 1), palette.timber, 2.6)).join('');
  const rungs = repeat(7, (rung) => beam(point(-7, (rung + 1) / 8), point(7, (rung + 1) / 8), palette.timber, 1.6));
  return { body: rails + rungs + moved(point(0, 0.3), soldier().body) };
}

function breach(axis: Axis): Piece {
  // Offsets across the wall cycle through -24, 0 and 24 while sizes fall from 0.9 to 0.55: index 4
  // lies at -26 along, 0 across, at size 0.62.
  const rubble = [-34, 30, -12, 14, -26, 38].map((distance, index) =>
    at(...along(axis, distance, ((index % 3) - 1) * 24), rock(index, palette.brick), 0.9 - index * 0.07),
  );
  // A stub of 40 centred on 66 reaches 86, half of LENGTH, so the broken stretch ends where a
  // whole one does.
  return stack(
    at(...along(axis, -66), wall(axis, 40)),
    arrange(...rubble, at(...along(axis, -30, 14), blaze())),
    at(...along(axis, 66), wall(axis, 40)),
  );
}

const stretches = (axis: Axis): Record<string, Piece> => ({
  [`wall/${axis}`]: manned(axis),
  [`scaled/${axis}`]: stack(manned(axis), ladder(axis, -34), ladder(axis, 30)),
  [`breach/${axis}`]: breach(axis),
  [`gate/${axis}`]: gate(axis, { flag: GARRISON, open: false }),
  [`forced/${axis}`]: stack(gate(axis), raised(80, at(...along(axis, 52, 26), blaze()))),
});

/** The pieces of the town wall, each of which stands on one edge or corner of a cell. */
export function rampartPictures(): [string, string][] {
  const pieces = { ...stretches('x'), ...stretches('y'), tower: tower() };
  return Object.entries(pieces).map(([name, piece]) => [name, finished(piece)]);
}
