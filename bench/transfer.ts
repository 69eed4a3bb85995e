// What a newcomer downloads before the sign-in form, music aside, from a server that gzips what it can.
import { extname } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Response } from '@playwright/test';
import { report, withGame } from './support/withGame';

const SCRIPT_LIMIT_KB = 150;
const TOTAL_LIMIT_KB = 1500;

await withGame(async (game) => {
  const responses: Response[] = [];
  // Listening starts before the game does, so that the page itself and its first scripts are
  // counted.
  game.page.on('response', (response) => responses.push(response));
  await game.start();
  await game.tap('alert/btn_agree');
  await game.tap('LoginNotice/btn_close');
  await game.anchor('Login/login').waitFor();
  // Fonts can still be loading when the form appears, and waiting for them adds them to the sum.
  await game.page.evaluate(() => document.fonts.ready);

  const kilobytes = new Map<string, number>();
  for (const response of responses) {
    // A path without an extension, such as /, counts as the HTML page.
    const kind = extname(new URL(response.url()).pathname) || '.html';
    if (kind === '.mp3') continue;
    const body = await response.body();
    // Formats that are already compressed can grow under gzip, so the smaller of the two lengths
    // counts. A kilobyte is 1000 bytes here.
    kilobytes.set(kind, (kilobytes.get(kind) ?? 0) + Math.min(body.length, gzipSync(body).length) / 1000);
  }

  const script = kilobytes.get('.js') ?? 0;
  const total = [...kilobytes.values()].reduce((sum, size) => sum + size, 0);
  console.log([...kilobytes].map(([kind, size]) => `${kind} ${size.toFixed(0)} kB`).join(', '));
  report('Script', `${script.toFixed(0)} kB`, `at most ${SCRIPT_LIMIT_KB} kB`, script <= SCRIPT_LIMIT_KB);
  report('In all', `${total.toFixed(0)} kB`, `at most ${TOTAL_LIMIT_KB} kB`, total <= TOTAL_LIMIT_KB);
});
