import { charactersIn } from '../pipeline/files';
import { maker } from '../pipeline/maker';
import { FAMILIES, PACKAGE_MANIFESTS } from './families';
import { FIRST_INPUTS, FIRST_WORDING } from './firstWording';
import { makeOwnSlice } from './ownSlice';

const WORDING = [
  'src/features',
  'src/widgets',
  'src/ui',
  'assets/lang',
  'assets/properties',
  'assets/json',
  'content/tables',
  'content/tutorial',
  'content/world',
  // A server's own words are much like these.
  'sandbox',
];

/** The slice for the rest of the game's own wording. It arrives with the main scene, so that no screen opens without. */
export default maker(
  (out) => {
    const characters = charactersIn(WORDING);
    return makeOwnSlice(
      out,
      'game',
      FAMILIES.map((family) => {
        const known = new Set(charactersIn(FIRST_WORDING.get(family) ?? []));
        return [family, characters.filter((character) => !known.has(character))];
      }),
    );
  },
  { inputs: PACKAGE_MANIFESTS, wording: [...WORDING, ...FIRST_INPUTS] },
);
