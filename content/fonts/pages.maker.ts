import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { listFiles } from '../pipeline/files';
import { maker } from '../pipeline/maker';
import { fontFile, PACKAGE_MANIFESTS, TEXT } from './families';

const PAGES = 'assets/pages';
const REGULAR_CUT = 500;

/** The font of the sample pages, inside its stylesheet: their sandboxed frame may not fetch a font file. */
export default maker(
  async (out) => {
    const text = listFiles(PAGES)
      .map((file) => readFileSync(join(PAGES, file), 'utf8'))
      .join();
    const whole = fontFile(TEXT, 'chinese-simplified', REGULAR_CUT, 'woff');
    const font = await subsetFont(whole, text, { targetFormat: 'woff2' });
    const source = `url("data:font/woff2;base64,${font.toString('base64')}")`;
    out.file('fonts/pages.css', Buffer.from(`@font-face { font-family: "Wrenfold Pages"; src: ${source}; }\n`));
  },
  { inputs: [PAGES, ...PACKAGE_MANIFESTS] },
);
