import { type Family, TEXT, TITLE } from './families';

const SCREENS = ['index.html', 'src/scenes', 'src/features/login', 'src/widgets/Wordmark.tsx'];
const TABLES = ['sandbox/login/notices.ts', 'assets/lang/cn/ui_login.txt', 'assets/json/loaddialog.json'];

/** Where the wording up to the sign-in form is written. A character missed here only costs the fetch of its slice. */
export const FIRST_WORDING: ReadonlyMap<Family, readonly string[]> = new Map([
  [TEXT, [...SCREENS, ...TABLES]],
  [TITLE, SCREENS],
]);
export const FIRST_INPUTS = [...SCREENS, ...TABLES];
