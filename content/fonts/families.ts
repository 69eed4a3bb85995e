import { readFileSync } from 'node:fs';
import fontverter from 'fontverter';
import * as harfbuzz from 'harfbuzzjs';

interface Face {
  folder: string;
  /** The weight as drawn. */
  cut: number;
  /** The range of CSS weights that it serves. */
  weight: string;
}

export interface Family {
  name: string;
  /** The Fontsource package. */
  source: string;
  faces: [Face, ...Face[]];
}

export const TEXT: Family = {
  name: 'Wrenfold Text',
  source: 'noto-serif-sc',
  faces: [
    { folder: 'fonts/text', cut: 500, weight: '100 599' },
    { folder: 'fonts/bold', cut: 700, weight: '600 900' },
  ],
};

/** Its one cut serves every weight: a brush script that the browser thickens turns into blots. */
export const TITLE: Family = {
  name: 'Wrenfold Title',
  source: 'ma-shan-zheng',
  faces: [{ folder: 'fonts/title', cut: 400, weight: '100 900' }],
};

export const FAMILIES = [TEXT, TITLE];

export const PACKAGE_MANIFESTS = FAMILIES.map(({ source }) => `node_modules/@fontsource/${source}/package.json`);

export function packageFile({ source }: Family, file: string): Buffer {
  return readFileSync(`node_modules/@fontsource/${source}/${file}`);
}

/** A font file of the package, unpacked, and the characters that it draws. */
export async function openFont(family: Family, subset: string, cut: number) {
  const font = Buffer.from(await fontverter.convert(fontFile(family, subset, cut, 'woff'), 'sfnt'));
  const drawn = Array.from(new harfbuzz.Face(new harfbuzz.Blob(font)).collectUnicodes(), (code) =>
    String.fromCodePoint(code),
  );
  return { font, drawn: new Set(drawn) };
}

export function fontFile(family: Family, subset: string, cut: number, format: 'woff' | 'woff2'): Buffer {
  return packageFile(family, `files/${family.source}-${subset}-${cut}-normal.${format}`);
}
