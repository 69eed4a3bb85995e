import subsetFont from 'subset-font';
import type { Output } from '../pipeline/maker';
import { type Family, openFont } from './families';

async function cut(out: Output, slice: string, family: Family, wanted: readonly string[]): Promise<string> {
  let characters = '';
  for (const face of family.faces) {
    const { font, drawn } = await openFont(family, 'chinese-simplified', face.cut);
    // The few rare characters that this file lacks stay with the font's ready-made slices.
    characters = wanted.filter((character) => drawn.has(character)).join('');
    out.file(`${face.folder}/${slice}.woff2`, await subsetFont(font, characters, { targetFormat: 'woff2' }));
  }
  return characters;
}

/** Cuts one slice of each family for characters that are otherwise spread over dozens, and lists them beside it. */
export async function makeOwnSlice(out: Output, slice: string, wanted: [Family, readonly string[]][]): Promise<void> {
  const listed: Record<string, string> = {};
  for (const [family, characters] of wanted) listed[family.name] = await cut(out, slice, family, characters);
  out.json(`fonts/${slice}`, listed);
}
