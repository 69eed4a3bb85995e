/*
 * Draws eight small squares of country and writes each out as a numbered icon. The drawings are
 * built once, when the module loads, and the maker only wraps them in the shared frame and hands
 * them on. Their order in the list fixes their numbers, so a new terrain belongs at the end.
 */
import { gate } from '../art/fortification';
import { arrange, at, box, onGround, type Piece, paint } from '../art/iso';
import { blot } from '../art/land';
import { bush, lotus, mountain, rock, tree } from '../art/nature';
import { palette } from '../art/palette';
import { boat, haystack } from '../art/props';
import { outlined, polygon, rect, svgDocument } from '../art/svg';
import { furrows } from '../art/yard';
import { maker } from '../pipeline/maker';

/**
 * The soil and the river both take this length, so the river runs from edge to edge.
 */
const SIDE = 104;
const FRAME = { left: -110, top: -140, width: 220, height: 220 };
const SHORE = outlined('#d8f3e2', 3);

/** A square of country, cut out with its soil. */
function diorama(color: string, floor: string, ...pieces: Piece[]): string {
  const soil = box(SIDE, SIDE, 14, palette.soil, { top: color });
  // The shift of 14 matches the height of the soil block: it lowers the block in the picture so
  // that its top carries the floor and the pieces.
  return paint(arrange(...pieces), at(14, 14, soil).body + onGround(floor));
}

const pool = (x: number, y: number, radius: number, color: string = palette.water) =>
  polygon(blot([x, y], radius), color, SHORE);

/** By terrain number, from 1: plain, forest, hills, desert, snow, town, river, marsh. */
const TERRAINS = [
  diorama(
    palette.grass,
    furrows(-44, -4, 88, 48, palette.soil, palette.wheat),
    at(-24, -28, tree('elm')),
    at(26, -28, haystack()),
  ),
  diorama(
    '#5f9648',
    '',
    at(-24, -24, tree('fir')),
    at(26, -22, tree('oak')),
    at(-24, 26, tree('pine')),
    at(26, 20, bush()),
  ),
  diorama('#93ad62', '', at(8, 8, mountain(1, 170, 130))),
  diorama('#e6c984', '', at(-14, -16, rock(1, '#c98f56'), 2), at(24, 22, rock(2, '#c98f56'))),
  diorama(
    '#eef4f8',
    pool(16, 20, 22, '#b9dcec'),
    at(-28, 4, tree('fir')),
    at(4, -30, tree('fir', 1), 0.8),
    at(34, -22, rock(3, '#c9d4de')),
  ),
  diorama(palette.stone, '', at(0, 0, gate('x'), 0.56)),
  diorama(
    palette.grass,
    rect(-SIDE / 2, -22, SIDE, 56, palette.water, SHORE),
    at(-24, -38, tree('willow'), 0.9),
    at(10, 8, boat(), 0.8),
  ),
  diorama(
    '#74894a',
    pool(-16, 18, 26, '#4f8577') + pool(24, -14, 20, '#4f8577'),
    at(-28, -28, tree('bamboo'), 0.8),
    at(-16, 18, { body: lotus(1) }),
  ),
];

/**
 * Numbers start at 1, so the first drawing becomes icon/fief/1.
 */
export default maker(async (out) => {
  await Promise.all(
    TERRAINS.map((drawing, index) => out.picture(`icon/fief/${index + 1}`, svgDocument(FRAME, drawing))),
  );
});
