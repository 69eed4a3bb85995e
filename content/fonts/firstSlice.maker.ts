import { existsSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { listFiles } from '../pipeline/files';
import { maker } from '../pipeline/maker';
import { fontFile, PACKAGE_MANIFESTS, TEXT, TITLE } from './families';

/** Where the wording up to the sign-in form is written. A character missed here only costs the fetch of its slice. */
const SCREENS = ['index.html', 'src/scenes', 'src/features/login'];
const TABLES = [
  'sandbox/login/notices.ts',
  'assets/lang/cn/ui_login.txt',
  'assets/properties/properties_login.txt',
  'assets/json/loaddialog.json',
];

const PUNCTUATION = '、。《》！（），：；？';

function charactersIn(paths: string[]): string {
  const text = paths
    .filter((path) => existsSync(path))
    .flatMap((path) => (statSync(path).isDirectory() ? listFiles(path).map((file) => join(path, file)) : [path]))
    .filter((file) => !file.includes('.test.'))
    .map((file) => readFileSync(file, 'utf8'))
    .join();
  return PUNCTUATION + [...new Set(text.match(/\p{Script=Han}/gu))].sort().join('');
}

/** One small slice of each font for the first screens, whose characters are otherwise spread over dozens. */
export default maker(
  async (out) => {
    const cuts = [
      { family: TEXT, characters: charactersIn([...SCREENS, ...TABLES]) },
      { family: TITLE, characters: charactersIn(SCREENS) },
    ];
    for (const { family, characters } of cuts) {
      for (const { folder, cut } of family.faces) {
        const whole = fontFile(family, 'chinese-simplified', cut, 'woff');
        out.file(`${folder}/first.woff2`, await subsetFont(whole, characters, { targetFormat: 'woff2' }));
      }
    }
    out.json('fonts/first', Object.fromEntries(cuts.map(({ family, characters }) => [family.name, characters])));
  },
  { inputs: [...SCREENS, ...TABLES, ...PACKAGE_MANIFESTS] },
);
