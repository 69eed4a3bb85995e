/*
 * Finds a Chromium or Chrome to launch, and installs one if the search comes up empty. The search
 * is repeated after each attempt to install, so what is found on disk decides, not the exit status
 * of an installer.
 */
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { succeeds } from './run';

const COMMANDS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'chrome.exe'];

const USUAL_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

const QUIET_FLAGS = ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--mute-audio'];

function findChromium(): string | undefined {
  const chosen = process.env.CHROMIUM_PATH;
  // A wrong path is an error, so that another browser is not used silently in its place.
  if (chosen && !existsSync(chosen)) throw new Error(`CHROMIUM_PATH names ${chosen}, which does not exist.`);
  const folders = (process.env.PATH ?? '').split(delimiter);
  // The command counts before the folder: `chromium` in the last folder of PATH wins over
  // `google-chrome` in the first.
  const onPath = COMMANDS.flatMap((command) => folders.map((folder) => join(folder, command)));
  return chosen || [...onPath, ...USUAL_PLACES, chromium.executablePath()].find((path) => existsSync(path));
}

function installChromium(): string | undefined {
  console.log('No Chromium or Chrome was found; installing one…');
  // `getuid` does not exist on Windows, and apt-get needs root to install; elsewhere this is
  // skipped.
  if (process.getuid?.() === 0 && succeeds('apt-get', ['update'])) {
    succeeds('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], {
      DEBIAN_FRONTEND: 'noninteractive',
    });
  }
  // Playwright's own download is the fallback, also when apt-get ran but left no browser.
  if (!findChromium()) succeeds('playwright', ['install', '--no-shell', 'chromium']);
  return findChromium();
}

/** How to launch this machine's Chromium or Chrome, which is installed first where there is none. */
export function chromiumOptions(): { executablePath: string; args: string[] } {
  const executablePath = findChromium() ?? installChromium();
  if (!executablePath) {
    throw new Error(
      'The journeys need Chromium or Chrome, and none could be installed. Install one (on Debian or Ubuntu: ' +
        '"sudo apt-get install chromium") and put it on PATH, or set CHROMIUM_PATH to its executable.',
    );
  }
  return { executablePath, args: [...QUIET_FLAGS, '--disable-gpu'] };
}
