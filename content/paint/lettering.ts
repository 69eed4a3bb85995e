// Writing as outlines from the game's own fonts, so that a picture looks the same on every machine.
import fontverter from 'fontverter';
import { Blob, Face, Font } from 'harfbuzzjs';
import { fontFile, TEXT, TITLE } from '../fonts/families';
import { warp } from './curves';
import { flat, gradient, hue, line } from './paint';

async function typeface(file: Buffer) {
  const face = new Face(new Blob(await fontverter.convert(file, 'sfnt')));
  const font = new Font(face);

  return (text: string, x: number, y: number, size: number): string => {
    let advance = 0;
    const outlines = [...text].map((character) => {
      const glyph = font.nominalGlyph(character.codePointAt(0) ?? 0);
      if (!glyph) throw new Error(`The font has no "${character}"`);
      const start = advance;
      advance += font.glyphHAdvance(glyph);
      return warp(font.glyphToPath(glyph), ([u, v]) => [u + start, v]);
    });
    const scale = size / face.upem;
    const baseline = y + size * 0.36;
    return warp(outlines.join(''), ([u, v]) => [x + (u - advance / 2) * scale, baseline - v * scale]);
  };
}

/** The path data of Chinese in brush script, centred on a point. */
export const script = await typeface(fontFile(TITLE, 'chinese-simplified', 400, 'woff'));

/** The path data of Latin letters and figures, centred on a point. */
export const figures = await typeface(fontFile(TEXT, 'latin', 900, 'woff'));

export const inked = (d: string, color: string = hue.ink) => flat(d, color) + line(d, color, 0.7);

const GILT = '#ffe9a0';

export const gilded = (d: string) => line(d, hue.ink, 4, 0.85) + line(d, GILT, 0.8) + flat(d, gradient('matt', GILT));
