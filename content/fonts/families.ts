import { readFileSync } from 'node:fs';

export interface Family {
  name: string;
  /** The Fontsource package. */
  source: string;
  /** `cut` is the weight as drawn, `weight` the range of CSS weights that it serves. */
  faces: { folder: string; cut: number; weight: string }[];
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

export function fontFile(family: Family, subset: string, cut: number, format: 'woff' | 'woff2'): Buffer {
  return packageFile(family, `files/${family.source}-${subset}-${cut}-normal.${format}`);
}
