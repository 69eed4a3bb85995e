import { maker } from '../pipeline/maker';
import { FAMILIES, type Family, fontFile, openFont, PACKAGE_MANIFESTS, packageFile } from './families';

/** "U+41-43,U+4e00" gives A, B, C and 一. */
function charactersIn(unicodeRange: string): string[] {
  return unicodeRange.split(',').flatMap((range) => {
    const [from = 0, to = from] = range
      .slice('U+'.length)
      .split('-')
      .map((hex) => Number.parseInt(hex, 16));
    return Array.from({ length: to - from + 1 }, (_, offset) => String.fromCodePoint(from + offset));
  });
}

/**
 * The characters of each slice, written out: that is shorter than their ranges. Where two overlap, the later has them.
 * Those that the font promises but does not draw are left out, lest the browser fetch a slice in vain.
 */
async function slicesOf(family: Family, cut: number): Promise<Record<string, string>> {
  const ranges: Record<string, string> = JSON.parse(packageFile(family, 'unicode.json').toString());
  const homes = new Map<string, string>();
  for (const [name, range] of Object.entries(ranges)) {
    const slice = name.replace(/[[\]]/g, '');
    const { drawn } = await openFont(family, slice, cut);
    for (const character of charactersIn(range)) if (drawn.has(character)) homes.set(character, slice);
  }
  const slices: Record<string, string> = {};
  for (const [character, slice] of homes) slices[slice] = (slices[slice] ?? '') + character;
  return slices;
}

/** The whole of each font, in slices that the browser fetches as it meets their characters. */
export default maker(
  async (out) => {
    const describe = async (family: Family) => {
      const slices = await slicesOf(family, family.faces[0].cut);
      for (const { folder, cut } of family.faces) {
        for (const slice of Object.keys(slices)) {
          out.file(`${folder}/${slice}.woff2`, fontFile(family, slice, cut, 'woff2'));
        }
      }
      out.file(`fonts/${family.source}-licence.txt`, packageFile(family, 'LICENSE'));
      return { name: family.name, faces: family.faces, slices };
    };
    out.json('fonts/families', await Promise.all(FAMILIES.map(describe)));
  },
  { inputs: PACKAGE_MANIFESTS },
);
