/*
 * Builds the people and the horse of the map scenes as `Piece` values, a drawing plus its ground
 * shadow. `person` joins its parts in painting order, from the legs and robe up to the hat and at
 * last the hand, so a later part covers an earlier one. Hats and tools are looked up by key and
 * the option types come from those tables, so a new entry can be used at once.
 */
import { beam, type Piece } from './iso';
import { palette, shaded } from './palette';
import { footShadow, rounded } from './props';
import { circle, group, mirrored, moved, outlined, rect, shape, stroke } from './svg';

const STEEL = '#dfe7ec';

/**
 * Entries are functions because `person` passes the sash colour to whichever is chosen; `scarf` is
 * the one that uses it.
 */
const HATS = {
  knot: () => shape('M-4.4-28A4.4 4.6 0 0 1 4.4-28L0-30Z', palette.ink) + circle([0.5, -34], 2, palette.ink),
  straw: () => rounded('M-9-29L0-36L9-29Q0-26-9-29Z', palette.thatch),
  helmet: () =>
    rounded('M-5-28Q-5-35 0-35Q5-35 5-28L5.5-24L2-29Z', palette.iron) + shape('M0-35Q1-42 6-38Z', palette.lacquer),
  scarf: (color: string) => rounded('M-4.8-28Q-4-35 1-34Q5-33 4.8-29L10-26L8-23L4-28Z', color),
};

/** Each is drawn with the hand at the origin. */
const TOOLS = {
  spear:
    beam([0, 14], [0, -24], palette.wood, 1) +
    shape('M-2-24L0-33L2-24Z', STEEL) +
    circle([0, -23], 1.7, palette.lacquer),
  sabre: shape('M-1 0Q-3-12 2-21Q5-10 2 0Z', STEEL, outlined(palette.iron, 0.6)) + stroke('M-3 0H4', palette.gold, 1.6),
  axe:
    beam([0, 5], [0, -18], palette.wood, 1.4) +
    shape('M1-17L-8-21Q-11-15-8-9L1-13Z', STEEL, outlined(palette.iron, 0.6)),
  hammer: beam([0, 3], [0, -13], palette.wood, 1.2) + rect(-4.5, -17, 9, 5, palette.iron),
  hoe: beam([2, 9], [-3, -19], palette.wood, 1) + stroke('M-3-19l-6 3', palette.iron, 2.2),
};

export interface PersonOptions {
  robe: string;
  hat?: keyof typeof HATS;
  /** The colour of a scarf and of the belt. */
  sash?: string;
  tool?: keyof typeof TOOLS;
  /** Degrees by which the tool is swung forward. */
  swing?: number;
  facing?: 'left' | 'right';
}

/** A townsman, soldier or bandit as seen on a map, about 36 units tall. */
export function person({
  robe,
  hat = 'knot',
  sash = palette.ink,
  tool,
  swing = 0,
  facing = 'left',
}: PersonOptions): Piece {
  // SVG turns clockwise for positive angles, so the minus sends the top of the tool to the left,
  // the way an unmirrored figure faces. With `swing` 30 the spear's point at height 24 moves 12
  // units left.
  const held = tool ? group({ transform: `rotate(${-swing})` }, TOOLS[tool]) : '';
  const body = [
    stroke('M-2.5-6V0h-2M2.5-6V1h-2', palette.ink, 2.6),
    rounded('M-4-23Q-7-14-6.5-5Q0-2 6.5-5Q7-14 4-23Z', robe),
    stroke('M-5.5-14Q0-12 5.5-14', sash, 1.8),
    stroke('M-4-21L-8-16M4-21Q8-17 5-13', shaded(robe, 0.2), 3.4),
    circle([0, -27], 4.3, palette.skin, outlined(shaded(palette.skin, 0.5), 0.5)),
    HATS[hat](sash),
    moved([-9, -15], held + circle([0, 0], 1.7, palette.skin)),
  ].join('');
  // The shadow stays outside the mirroring, so it falls to the same side whichever way the figure
  // faces.
  return { body: facing === 'left' ? body : mirrored(body), shadow: footShadow(7) };
}

export const soldier = (robe: string = palette.lacquer) => person({ robe, hat: 'helmet', tool: 'spear' });

export const horse = (coat = '#8d5433'): Piece => ({
  body: [
    stroke('M-10-14L-11 0M-6-14L-5 2M9-14L8 0M13-15L15 2', shaded(coat), 2.8),
    stroke('M15-22Q22-20 20-8', palette.ink, 3),
    rounded('M-13-14Q-16-22-17-28L-23-25L-26-28L-18-37Q-11-35-7-25Q3-23 11-25Q19-22 15-13Q0-9-13-14Z', coat),
    stroke('M-17-37Q-10-35-6-26', palette.ink, 2.4),
    shape('M-3-25H7V-15H-3Z', palette.lacquer, outlined(palette.gold)),
  ].join(''),
  shadow: footShadow(15),
});
