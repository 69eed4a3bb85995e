import { maker } from '../pipeline/maker';
import { PACKAGE_MANIFESTS } from './families';
import { FIRST_INPUTS, FIRST_WORDING } from './firstWording';
import { charactersIn, makeOwnSlice } from './ownSlice';

/** The small slice for the first screens. */
export default maker(
  (out) =>
    makeOwnSlice(
      out,
      'first',
      [...FIRST_WORDING].map(([family, paths]) => [family, charactersIn(paths)]),
    ),
  { inputs: [...FIRST_INPUTS, ...PACKAGE_MANIFESTS] },
);
