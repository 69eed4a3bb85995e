import { maker } from '../pipeline/maker';
import { FAMILIES, PACKAGE_MANIFESTS } from './families';
import { charactersIn, makeOwnSlice } from './ownSlice';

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
];

/** The slice for the game's own wording. It arrives with the main scene, so that no screen opens without its text. */
export default maker(
  (out) => {
    const characters = charactersIn(WORDING);
    return makeOwnSlice(
      out,
      'game',
      FAMILIES.map((family) => [family, characters]),
    );
  },
  { inputs: [...WORDING, ...PACKAGE_MANIFESTS] },
);
