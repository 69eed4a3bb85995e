/*
 * Composes the scenes of the large buildings, each returned as finished markup. A function makes
 * its pieces, sets them at ground coordinates with at, groups them with arrange or stack, and
 * hands the result to paint together with flat ground markup from onGround. The functions share no
 * state and can be called in any order; only palace varies, by tier. Many coordinates are derived
 * from the size of a neighbouring piece, so a changed width or height usually has to be followed
 * elsewhere in the same function.
 */
import { bastion, palisade, wall, watchtower, yardWall } from '../art/fortification';
import { cottage, hall, pavilion, steps, terrace } from '../art/hall';
import { arrange, at, box, masonry, onFront, onGround, paint, raised, stack } from '../art/iso';
import { bush, tree } from '../art/nature';
import { palette } from '../art/palette';
import { horse, person, soldier } from '../art/people';
import {
  banner,
  brazier,
  cart,
  cauldron,
  crate,
  drum,
  jar,
  stall,
  stoneLion,
  stores,
  target,
  tent,
  weaponRack,
} from '../art/props';
import { circle, outlined, rect, shape, spread, stroke } from '../art/svg';
import { beatenEarth, courtyard, furrows, paving } from '../art/yard';
import { anvil, archway, cage, furnace, herbRack, shopSign } from './furnishings';
import type { Tier } from './plots';

// The buildings within the walls.

export function palace(tier: Tier): string {
  const trim = '#ffe08a';
  // The main hall keeps two storeys and grows outward instead: 172 by 92 at tier 0, 200 by 100 at
  // tier 2.
  const main = hall({
    width: 172 + tier * 14,
    depth: 92 + tier * 4,
    height: 54,
    roof: palette.goldTile,
    trim,
    storeys: 2,
    base: 7,
    lanterns: true,
  });
  // The turrets carry the growth in height, with 1, 2 or 3 storeys. One piece is built and placed
  // twice, so both sides stay alike.
  const turret = hall({ width: 36, depth: 36, height: 36, roof: palette.goldTile, trim, storeys: tier + 1, base: 0 });
  // These pieces are handed to the terrace, which is itself set at y -50, so their coordinates are
  // separate from those of the forecourt.
  const upper = arrange(
    at(-136, -10, turret),
    at(0, -18, main),
    at(140, -44, turret),
    at(-52, 72, cauldron()),
    at(52, 72, cauldron()),
  );
  // Mirrors a piece across x = 0. With x at 0 both copies would fall on the same spot.
  const pair = (x: number, y: number, piece: ReturnType<typeof banner>) => [at(-x, y, piece), at(x, y, piece)];
  const forecourt = arrange(
    ...pair(46, 92, stoneLion()),
    ...pair(72, 96, soldier()),
    ...pair(160, 84, banner(palette.lacquer, 86)),
    at(112, 84, bush(1, '#f08aa8')),
    at(-112, 84, bush(2, '#f08aa8')),
  );
  // The terrace gets higher with the tier, 20, 23 or 26, and is listed ahead of the forecourt that
  // stands before it.
  return paint(
    stack(at(0, -50, terrace(340, 200, 20 + tier * 3, upper, 60)), forecourt),
    onGround(rect(-18, 60, 36, 80, palette.lacquer, outlined(palette.gold, 2))),
  );
}

export function greatAcademy(): string {
  const pagoda = hall({
    width: 76,
    depth: 76,
    height: 40,
    roof: palette.blueTile,
    trim: palette.marble,
    storeys: 4,
    lanterns: true,
  });
  const yard = arrange(
    at(10, -36, terrace(140, 130, 14, pagoda, 34)),
    at(-92, -10, hall({ width: 42, depth: 84, height: 34, roof: palette.blueTile, trim: palette.marble })),
    at(100, -70, tree('bamboo')),
    at(102, 10, tree('bamboo', 2), 0.9),
    at(92, 88, tree('maple'), 0.75),
    at(-50, 76, cauldron()),
    at(0, 76, person({ robe: palette.paper, sash: palette.blueTile, facing: 'right' })),
    at(34, 70, person({ robe: '#7fa3c9' })),
  );
  return paint(yard, onGround(courtyard(118, '#cfd2c6')));
}

export function garrison(): string {
  // Two soldiers per column, at y 48 and 76; flatMap keeps the list flat so that it can be spread
  // into arrange.
  const ranks = spread(-24, 48, 24).flatMap((x) => [48, 76].map((y) => at(x, y, soldier())));
  const yard = arrange(
    at(
      -10,
      -50,
      hall({
        width: 124,
        depth: 62,
        height: 44,
        roof: palette.blackTile,
        trim: palette.lacquer,
        storeys: 2,
        base: 9,
        lanterns: true,
      }),
    ),
    at(88, -78, watchtower(palette.blackTile)),
    at(82, 8, tent()),
    at(-76, 20, drum()),
    at(-70, 62, weaponRack()),
    at(-100, 100, banner(palette.lacquer)),
    at(100, 100, banner(palette.lacquer)),
    ...ranks,
  );
  // The fence runs along three sides and leaves the front open. The side runs are 196 long around
  // y -10, so they start at -108, exactly where the back run lies. The right-hand run is nearer
  // than the yard and therefore comes after it.
  return paint(
    stack(
      at(0, -108, palisade('x', 216)),
      at(-108, -10, palisade('y', 196)),
      yard,
      at(108, -10, palisade('y', 196, 20)),
    ),
    onGround(beatenEarth(110) + paving(-36, -10, 96, 104)),
  );
}

export function infirmary(): string {
  const yard = arrange(
    at(-20, -52, hall({ width: 116, depth: 62, height: 44, roof: palette.jadeTile, storeys: 2, lanterns: true })),
    at(78, -20, tent(palette.paper, palette.jadeTile), 0.9),
    at(84, -84, tree('blossom', 5), 0.9),
    at(-96, 84, shopSign()),
    at(-66, 40, herbRack()),
    at(-58, 80, herbRack()),
    at(-12, 54, person({ robe: '#e9efe2', sash: palette.jadeTile })),
    at(14, 16, jar()),
    at(26, 20, jar('#5f8c73')),
  );
  // The side wall is 172 long around y -20, so it begins at -106, on the line of the back wall,
  // and stops at 66. The furrows follow the courtyard in the string because they would otherwise
  // be painted over.
  return paint(
    stack(at(0, -106, yardWall('x', 212, palette.jadeTile)), at(-106, -20, yardWall('y', 172, palette.jadeTile)), yard),
    onGround(
      courtyard(108) +
        furrows(30, 36, 70, 28, palette.soil, '#b58ad6') +
        furrows(30, 72, 70, 28, palette.soil, '#7cc24f'),
    ),
  );
}

export function market(): string {
  // The archway's span of 54 puts its posts at x -27 and 27, either side of the way in at the
  // front.
  const yard = arrange(
    at(-40, -68, hall({ width: 100, depth: 54, roof: palette.redTile, storeys: 2, lanterns: true })),
    at(70, -70, cottage(56, 46, palette.redTile)),
    at(-80, 22, stall('#3d70a6', palette.gold)),
    at(72, -4, stall('#d9822b')),
    at(76, 66, stall('#3c9482', '#c8402e')),
    at(-78, 78, stall('#c8402e', '#f0e0b0')),
    at(10, -14, stores()),
    at(-14, 36, person({ robe: '#c86a8a', facing: 'right' })),
    at(22, 44, person({ robe: '#5b86b5' })),
    at(0, 104, archway(palette.redTile, 54)),
  );
  return paint(yard, onGround(courtyard(112, '#dcc9a5')));
}

export function drillGround(): string {
  // Rows start at y 14 and step by 26, so the fourth stands at 14 + 3 * 26 = 92. The blocks start
  // at -84 and 26 and are 66 wide, which leaves a lane from -18 to 26 between them.
  const block = (left: number, robe: string) =>
    spread(left, left + 66, 22).flatMap((x) => spread(14, 92, 26).map((y) => at(x, y, soldier(robe))));
  const stand = terrace(
    120,
    76,
    18,
    pavilion(70, 40, palette.blackTile, person({ robe: palette.gold, hat: 'helmet', tool: 'sabre' })),
    30,
  );
  const flags = spread(-130, 130, 86).map((y) => at(138, y, banner(palette.blueTile, 64)));
  const yard = arrange(
    at(0, -88, stand),
    at(-84, -60, drum()),
    at(84, -60, drum()),
    at(-116, -108, tent()),
    at(108, -112, horse('#e8e0d0')),
    at(-124, 20, target()),
    at(-124, 62, target()),
    at(-124, 104, target()),
    ...block(-84, palette.lacquer),
    ...block(26, palette.blueTile),
    ...flags,
  );
  // Both palisades are 284 long, twice 142, so they meet in the corner at -142, -142. The dashed
  // marking has no fill, letting the earth show inside it, and encloses both blocks of soldiers.
  return paint(
    stack(at(0, -142, palisade('x', 284)), at(-142, 0, palisade('y', 284)), yard),
    onGround(
      beatenEarth(144, '#d6bb86') +
        rect(-100, -6, 210, 120, 'none', { ...outlined(palette.paper, 2), 'stroke-dasharray': '10 8' }),
    ),
  );
}

export function smithy(): string {
  const yard = arrange(
    at(
      -32,
      -44,
      hall({
        width: 84,
        depth: 54,
        roof: palette.blackTile,
        style: 'gable',
        pillar: palette.wood,
        wall: palette.mud,
        lanterns: true,
      }),
    ),
    at(54, -34, furnace()),
    at(26, 42, anvil()),
    at(52, 34, person({ robe: '#8a4a32', tool: 'hammer', swing: 25 })),
    at(-50, 48, weaponRack()),
    at(70, 68, jar(palette.iron)),
    at(-4, 74, crate()),
  );
  return paint(yard, onGround(courtyard(86, '#a9a294')));
}

export function arena(): string {
  // The dark half runs down the right side of the circle on radius 44 and returns through the
  // centre on two arcs of 22. The small radius has to stay half of the large one for the S curve
  // to keep its shape.
  const ring = onGround(
    rect(-62, -62, 124, 124, palette.lacquer, outlined(palette.gold, 3)) +
      circle([0, 0], 44, '#e9d3a0', outlined(palette.gold, 3)) +
      shape('M0-44A44 44 0 0 1 0 44A22 22 0 0 1 0 0A22 22 0 0 0 0-44Z', '#7c1d14'),
  );
  const bout = arrange(
    at(-22, 18, person({ robe: palette.blueTile, hat: 'helmet', tool: 'spear', swing: 60, facing: 'right' }), 1.15),
    at(22, -14, person({ robe: '#3f7f55', hat: 'helmet', tool: 'sabre', swing: 20 }), 1.15),
  );
  // Corners whose signs agree get gold and the other two lacquer, so matching banners face each
  // other diagonally. At 70 they stand 5 inside the platform's edge.
  const corners = [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ].map(([x = 0, y = 0]) => at(x * 70, y * 70, banner(x === y ? palette.goldTile : palette.lacquer, 66)));
  // The height 22 appears three times, for the box, for what is raised onto it and for the steps,
  // and must change together. The steps lie at y 75, half the box's depth. The ring comes before
  // the fighters so that they stand on it.
  const stage = stack(
    box(150, 150, 22, palette.stone, { facing: masonry }),
    raised(22, stack({ body: ring }, arrange(bout, ...corners))),
    at(0, 75, steps(46, 22)),
  );
  const yard = stack(
    at(
      0,
      -96,
      hall({ width: 130, depth: 36, height: 46, roof: '#7a4f94', trim: palette.gold, base: 16, lanterns: true }),
    ),
    at(0, 14, stage),
    at(104, -30, drum()),
    at(-52, 108, brazier()),
    at(52, 108, brazier()),
  );
  return paint(yard, onGround(courtyard(120)));
}

export function prison(): string {
  const bars = spread(-12, 12, 6)
    .map((x) => `M${x} 0V-32`)
    .join('');
  // The 41 is half of the bastion's depth of 82, which puts the door on its front face. The arch
  // peaks at -24 - 14 = -38 and is still near -34 above the outermost bars at x 12, so bars ending
  // at -32 stay inside the opening.
  const door = onFront(
    41,
    shape('M-17 0V-24A17 14 0 0 1 17-24V0Z', '#16121a', outlined(palette.iron, 3)) +
      stroke(`${bars}M-16-10H16M-16-22H16`, '#8d96a0', 1.6) +
      circle([0, -45], 6, '#b08a3a', outlined(palette.ink)),
  );
  const keep = stack(
    bastion(
      116,
      82,
      56,
      hall({ width: 72, depth: 42, height: 32, roof: palette.blackTile, pillar: '#3c3540', wall: '#a09a94', base: 0 }),
    ),
    { body: door },
  );
  // The keep's front face lies at -34 + 41 = 7, so the braziers at y 28 stand clear before it.
  const yard = arrange(
    at(0, -34, keep),
    at(-32, 28, brazier()),
    at(32, 28, brazier()),
    at(-62, 58, cage(person({ robe: palette.paper }))),
    at(10, 60, soldier(palette.blackTile)),
    at(50, 62, cart(crate()), 0.8),
  );
  return paint(
    stack(at(0, -88, wall('x', 180, 30, 12)), at(-88, -30, wall('y', 104, 30, 12)), yard),
    onGround(courtyard(92, '#98968f')),
  );
}
