// A labelled contact sheet of made pictures: npx tsx content/preview.ts <folder or prefix>... [sheet.png]
import { tmpdir } from 'node:os';
import { join, posix } from 'node:path';
import sharp from 'sharp';
import { listFiles } from './pipeline/files';
import { el, svg } from './pipeline/svg';
import { Workspace } from './pipeline/Workspace';

const SHEET_WIDTH = 1800;
const SMALLEST_CELL = 112;
const LABEL_HEIGHT = 20;
const MARGIN = 4;

const { published } = new Workspace();
const words = process.argv.slice(2);
/**
 * The word for the sheet may stand anywhere among the prefixes, since it is known by its ending
 * alone.
 */
const target = words.find((word) => word.endsWith('.png')) ?? join(tmpdir(), 'preview.png');
const files = listFiles(published).filter(
  (file) => /\.(webp|png|jpg|gif|svg)$/.test(file) && words.some((prefix) => file.startsWith(prefix)),
);
if (files.length === 0) throw new Error(`No made picture starts with: ${words.join(', ')}`);

/**
 * The grid is close to square, with at most floor(1800 / 112) = 16 columns. Ten pictures give
 * ceil(3.16) = 4 columns, and each picture then has 1800 / 4 - 8 = 442 pixels of room.
 */
const columns = Math.min(Math.ceil(Math.sqrt(files.length)), Math.floor(SHEET_WIDTH / SMALLEST_CELL));
const room = Math.floor(SHEET_WIDTH / columns) - 2 * MARGIN;
const pictures = await Promise.all(
  files.map(async (file) => ({
    label: posix.parse(file).name,
    ...(await sharp(join(published, file))
      .resize(room, room, { fit: 'inside', withoutEnlargement: true })
      .png()
      .toBuffer({ resolveWithObject: true })),
  })),
);

/**
 * Cells close up around the widest picture, but keep a least width so that small icons leave space
 * for their labels.
 */
const cellWidth = Math.max(SMALLEST_CELL, ...pictures.map(({ info }) => info.width + 2 * MARGIN));
const cellHeight = Math.max(...pictures.map(({ info }) => info.height)) + LABEL_HEIGHT + 2 * MARGIN;
/**
 * The label strip lies above each picture, so `top` skips it. With 4 columns, index 5 falls in
 * column 1 of row 1.
 */
const cells = pictures.map(({ label, data }, index) => ({
  label,
  input: data,
  left: (index % columns) * cellWidth + MARGIN,
  top: Math.floor(index / columns) * cellHeight + LABEL_HEIGHT,
}));
/**
 * The labels are part of the backdrop, at the same `left` and `top` as the pictures that are laid
 * over it afterwards.
 */
const backdrop = svg(
  columns * cellWidth,
  Math.ceil(files.length / columns) * cellHeight,
  el('rect', { width: '100%', height: '100%', fill: '#5b5750' }),
  cells.map(({ label, left, top }) =>
    el('text', { x: left, y: top - MARGIN, fill: '#fff', 'font-size': 13, 'font-family': 'sans-serif' }, label),
  ),
);
await sharp(Buffer.from(backdrop)).composite(cells).toFile(target);
console.log(`${files.length} pictures in ${target}`);
