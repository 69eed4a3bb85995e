/*
 * Decodes a drawing with sharp, sizes it and encodes it as WebP; the pixels are worked out only at
 * `toBuffer`.
 */
import sharp, { type Sharp } from 'sharp';
import type { Drawing, PictureOptions } from './maker';

const DEFAULT_QUALITY = 82;

export function rasterise(drawing: Drawing, { width, height }: PictureOptions): Sharp {
  const picture = sharp(typeof drawing === 'string' ? Buffer.from(drawing) : drawing);
  // With both sides given the picture is stretched to fit exactly; with one, sharp derives the
  // other from the proportions.
  return width || height ? picture.resize({ width, height, fit: width && height ? 'fill' : 'cover' }) : picture;
}

export function toWebp(picture: Sharp, { quality = DEFAULT_QUALITY }: PictureOptions): Promise<Buffer> {
  return picture.webp({ quality, effort: 3, smartSubsample: true }).toBuffer();
}
