import { assets } from './assets';

interface Family {
  name: string;
  /** The folder of each cut of the family, with the range of CSS weights that it serves. */
  faces: { folder: string; weight: string }[];
  /** The characters in each slice, by the slice's name. */
  slices: Record<string, string>;
}

const FIRST_SLICE = 'first';

let installed = false;

function install(family: Family, firstCharacters: string): void {
  const first = new Set(firstCharacters);
  for (const [slice, characters] of Object.entries({ ...family.slices, [FIRST_SLICE]: firstCharacters })) {
    const unicodeRange = [...characters]
      .filter((character) => slice === FIRST_SLICE || !first.has(character))
      .map((character) => `U+${character.codePointAt(0)?.toString(16)}`)
      .join();
    for (const { folder, weight } of family.faces) {
      const url = assets.url(`${folder}/${slice}`);
      if (!url || !unicodeRange) continue;
      document.fonts.add(new FontFace(family.name, `url("${url}")`, { weight, unicodeRange, display: 'swap' }));
    }
  }
}

/**
 * Installs "Wrenfold Text" and "Wrenfold Title" once the asset index has loaded. The browser fetches a slice when
 * one of its characters is first shown. Never rejects: without the fonts the game is still readable.
 */
export async function loadFonts(): Promise<void> {
  if (installed) return;
  try {
    const [families, first] = await Promise.all([assets.json('fonts/families'), assets.json('fonts/first')]);
    for (const family of families as Family[]) install(family, (first as Record<string, string>)[family.name] ?? '');
    installed = true;
  } catch (error) {
    console.warn('The fonts could not be installed', error);
  }
}
