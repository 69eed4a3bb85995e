/*
 * Turns named drawings into one sheet and the data needed to find each frame on it. Every drawing
 * is rasterised to raw RGBA and measured for its visible part; the measured parts are given
 * places, and only then are their pixels copied. Sizes and offsets are all in whole pixels.
 */
import sharp from 'sharp';
import type { AtlasOptions, Drawing } from './maker';
import { rasterise, toWebp } from './raster';

const CHANNELS = 4;
/** Keeps a frame's neighbours from bleeding into it when it is scaled. */
const GAP = 2;
/** The largest texture that every phone can hold. */
const LONGEST_SIDE = 4096;

interface Frame {
  name: string;
  pixels: Buffer;
  size: { w: number; h: number };
  /** The part of the frame that is not transparent. */
  drawn: { x: number; y: number; w: number; h: number };
}

/**
 * Finds the smallest box around all pixels with any alpha, however faint.
 */
function drawnPart(pixels: Buffer, width: number, height: number): Frame['drawn'] {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      // The alpha byte is the last of a pixel's four: for the first pixel, (0 + 1) * 4 - 1 = 3.
      if (pixels[(y * width + x + 1) * CHANNELS - 1] === 0) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = y;
    }
  }
  // `right` is still -1 if nothing was drawn. A blank frame then keeps one transparent pixel, so
  // its size is never zero.
  return right < 0 ? { x: 0, y: 0, w: 1, h: 1 } : { x: left, y: top, w: right - left + 1, h: bottom - top + 1 };
}

async function drawFrame(name: string, drawing: Drawing, options: AtlasOptions): Promise<Frame> {
  const { data, info } = await rasterise(drawing, options).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return {
    name,
    pixels: data,
    size: { w: info.width, h: info.height },
    drawn: drawnPart(data, info.width, info.height),
  };
}

/** Lays the frames out in rows, tallest first, on a sheet that is about square. */
function arrange(frames: Frame[]) {
  const area = frames.reduce((sum, { drawn }) => sum + (drawn.w + GAP) * (drawn.h + GAP), 0);
  // The extra tenth allows for space that rows leave unused.
  const squareSide = Math.min(LONGEST_SIDE, Math.ceil(Math.sqrt(area) * 1.1));
  // No narrower than the widest frame, so a frame at the start of a row always fits.
  const width = Math.max(squareSide, ...frames.map(({ drawn }) => drawn.w));
  let [x, y, height] = [0, 0, 0];
  const placed = frames
    .toSorted((a, b) => b.drawn.h - a.drawn.h)
    .map((frame) => {
      // Parts of 24×40, 30×16 and 1×1 give a width of 46. The second would end at 26 + 30 = 56, so
      // it starts a row at y = 40 + 2 = 42; the third follows it at x = 32, and the sheet is 58
      // high.
      if (x + frame.drawn.w > width) [x, y] = [0, height + GAP];
      const at = { x, y };
      x += frame.drawn.w + GAP;
      height = Math.max(height, y + frame.drawn.h);
      return { ...frame, at };
    });
  return { placed, width, height };
}

/** Packs trimmed frames into one picture, described in Pixi's spritesheet format. */
export async function packAtlas(image: string, drawings: Record<string, Drawing>, options: AtlasOptions) {
  const { animations, anchor } = options;
  // Checked before any drawing, so that a misspelt frame name fails early.
  const unknown = Object.values(animations ?? {})
    .flat()
    .find((name) => !(name in drawings));
  if (unknown) throw new Error(`${image} has no frame "${unknown}" to animate`);

  const frames = await Promise.all(Object.entries(drawings).map(([name, art]) => drawFrame(name, art, options)));
  const { placed, width, height } = arrange(frames);
  if (Math.max(width, height) > LONGEST_SIDE) throw new Error(`${image} is ${width}×${height}: split it`);

  // Zero-filled, so gaps and unused corners stay transparent.
  const sheet = Buffer.alloc(width * height * CHANNELS);
  for (const { pixels, size, drawn, at } of placed) {
    for (let row = 0; row < drawn.h; row++) {
      // Copied row by row because a frame and the sheet differ in width, and so in where each row
      // begins.
      const from = ((drawn.y + row) * size.w + drawn.x) * CHANNELS;
      pixels.copy(sheet, ((at.y + row) * width + at.x) * CHANNELS, from, from + drawn.w * CHANNELS);
    }
  }
  // `at` replaces the x and y of `drawn` but keeps its size. `spriteSourceSize` keeps the old
  // position, which puts the trimmed part back in its place within the full frame.
  const described = placed.map(({ name, size, drawn, at }) => [
    name,
    { frame: { ...drawn, ...at }, trimmed: true, spriteSourceSize: drawn, sourceSize: size, anchor },
  ]);
  return {
    picture: await toWebp(sharp(sheet, { raw: { width, height, channels: CHANNELS } }), options),
    description: {
      frames: Object.fromEntries(described),
      animations,
      meta: { image, size: { w: width, h: height }, scale: 1 },
    },
  };
}
