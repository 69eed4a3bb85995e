import { assets } from './assets';

interface Family {
  name: string;
  /** The folder of each cut of the family, with the range of CSS weights that it serves. */
  faces: { folder: string; weight: string }[];
  /** The characters in each slice, by the slice's name. */
  slices: Record<string, string>;
}

/** The characters of a slice, by the family's name. */
type OwnSlice = Record<string, string | undefined>;

const GAME_SLICES = ['first', 'game', 'latin'];

const gameFaces: FontFace[] = [];
let installed = false;

/** A character that lies in several slices is taken from the earliest. */
function install(family: Family, first = '', game = ''): void {
  const taken = new Set<string>();
  const slices: [string, string][] = [['first', first], ['game', game], ...Object.entries(family.slices)];
  for (const [slice, characters] of slices) {
    const own = [...characters].filter((character) => !taken.has(character));
    for (const character of own) taken.add(character);
    const unicodeRange = own.map((character) => `U+${character.codePointAt(0)?.toString(16)}`).join();
    for (const { folder, weight } of family.faces) {
      const url = assets.url(`${folder}/${slice}`);
      if (!url || !unicodeRange) continue;
      const face = new FontFace(family.name, `url("${url}")`, { weight, unicodeRange, display: 'swap' });
      document.fonts.add(face);
      if (GAME_SLICES.includes(slice)) gameFaces.push(face);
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
    const [families, first, game] = await Promise.all(
      ['families', 'first', 'game'].map((list) => assets.json(`fonts/${list}`)),
    );
    for (const family of families as Family[]) {
      install(family, (first as OwnSlice)[family.name], (game as OwnSlice)[family.name]);
    }
    installed = true;
  } catch (error) {
    console.warn('The fonts could not be installed', error);
  }
}

/** Fetches the slices of the game's own wording. Each slice that arrives later has the whole page laid out again. */
export function preloadGameFonts(): Promise<unknown> {
  return Promise.allSettled(gameFaces.map((face) => face.load()));
}
