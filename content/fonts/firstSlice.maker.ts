import { charactersIn } from '../pipeline/files';
import { maker } from '../pipeline/maker';
import { PACKAGE_MANIFESTS } from './families';
import { FIRST_INPUTS, FIRST_WORDING } from './firstWording';
import { makeOwnSlice } from './ownSlice';

/** The small slice for the first screens. */
export default maker(
  (out) =>
    makeOwnSlice(
      out,
      'first',
      [...FIRST_WORDING].map(([family, paths]) => [family, charactersIn(paths)]),
    ),
  { inputs: PACKAGE_MANIFESTS, wording: FIRST_INPUTS },
);
