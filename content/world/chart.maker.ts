/*
 * Paints a square map of the world in two layers: pixels coloured by the ornament on the cell
 * beneath them, then the ink signs from chartMarks. Both layers ask the same ornamentAt, so
 * colours and signs agree about a cell. The blur falls on the pixels alone and leaves the ink
 * sharp.
 */
import sharp from 'sharp';
import { cellAt, cellIndex, MapConst } from '@/rules/world/MapConst';
import { svgDocument } from '../art/svg';
import { maker } from '../pipeline/maker';
import { chartMarks } from './chartMarks';
import { hash, noise } from './land';
import { ORNAMENTS } from './terrain';
import { worldLayers } from './worldLayers';

const SIDE = 1203;

type Rgb = readonly [number, number, number];
const PLAIN: Rgb = [226, 211, 168];
const WOODS: Rgb = [205, 203, 154];
const HEIGHTS: Rgb = [203, 186, 144];
const INKS: Readonly<Record<number, Rgb>> = {
  [ORNAMENTS.forest]: WOODS,
  [ORNAMENTS.pineForest]: WOODS,
  [ORNAMENTS.bamboo]: WOODS,
  [ORNAMENTS.hill]: [216, 199, 154],
  [ORNAMENTS.mountain]: HEIGHTS,
  [ORNAMENTS.crag]: HEIGHTS,
  [ORNAMENTS.karst]: HEIGHTS,
  [ORNAMENTS.snowPeak]: [228, 226, 216],
  [ORNAMENTS.water]: [84, 146, 168],
};

/** The lie of the land on old paper: what both mini maps paint the nations over. */
export default maker(async (out) => {
  const { ornaments1, ornaments2 } = worldLayers();
  // The first layer wins; a 0 or a missing entry there falls through to the second layer, and then
  // to 0.
  const ornamentAt = (index: number) => ornaments1[index] || ornaments2[index] || 0;
  const pixels = new Uint8ClampedArray(SIDE * SIDE * 3);
  for (let row = 0; row < SIDE; row++) {
    for (let column = 0; column < SIDE; column++) {
      const x = MapConst.getMapDataX() + (column / SIDE) * MapConst.getMapDataWidth();
      const y = MapConst.getMapDataY() + (row / SIDE) * MapConst.getMapDataHeight() + MapConst.GRID_HEIGHT / 2;
      // The wobble of a brush hides the straight edges of the cells.
      const wobble = (seed: number) => (noise(seed, 14, { x: column, y: row }) - 0.5) * MapConst.GRID_HEIGHT;
      // Seeds 1 and 2 make the two shifts independent, and the sideways one may be twice as large.
      const index = cellIndex(cellAt({ x: x + wobble(1) * 3, y: y + wobble(2) * 1.5 }));
      const [red, green, blue] = INKS[ornamentAt(index)] ?? PLAIN;
      // With hash and noise between 0 and 1, the grain runs from -17 to 17, added equally to the
      // three channels so that the tint holds.
      const grain = hash(0, column, row) * 20 + noise(6, 90, { x: column, y: row }) * 14 - 17;
      // Three bytes belong to a pixel: row 1, column 2 starts at (1203 + 2) * 3 = 3615. The
      // clamped array stops at 0 and 255, where a plain byte array would wrap round.
      pixels.set([red + grain, green + grain, blue + grain], (row * SIDE + column) * 3);
    }
  }
  const marks = svgDocument({ left: 0, top: 0, width: SIDE, height: SIDE }, chartMarks(SIDE, ornamentAt));
  const chart = sharp(pixels, { raw: { width: SIDE, height: SIDE, channels: 3 } })
    .blur(1.1)
    .composite([{ input: Buffer.from(marks) }]);
  await out.picture('map/chart', await chart.png({ compressionLevel: 1 }).toBuffer());
});
