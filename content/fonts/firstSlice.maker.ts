import { maker } from '../pipeline/maker';
import { PACKAGE_MANIFESTS, TEXT, TITLE } from './families';
import { charactersIn, makeOwnSlice } from './ownSlice';

/** Where the wording up to the sign-in form is written. A character missed here only costs the fetch of its slice. */
const SCREENS = ['index.html', 'src/scenes', 'src/features/login', 'src/widgets/Wordmark.tsx'];
const TABLES = [
  'sandbox/login/notices.ts',
  'assets/lang/cn/ui_login.txt',
  'assets/properties/properties_login.txt',
  'assets/json/loaddialog.json',
];

/** The small slice for the first screens. */
export default maker(
  (out) =>
    makeOwnSlice(out, 'first', [
      [TEXT, charactersIn([...SCREENS, ...TABLES])],
      [TITLE, charactersIn(SCREENS)],
    ]),
  { inputs: [...SCREENS, ...TABLES, ...PACKAGE_MANIFESTS] },
);
