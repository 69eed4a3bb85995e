/*
 * Runs the Playwright tests that match, and hands them the picture size through the environment;
 * other arguments go on to Playwright.
 */
import { parseArgs } from 'node:util';
import { step } from './run';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { size: { type: 'string', default: '1920x1080' }, grep: { type: 'string', short: 'g', default: '.' } },
});

step(`Screenshots, into screenshots/${values.size}/`, 'playwright', ['test', '--grep', values.grep, ...positionals], {
  WRENFOLD_SHOTS: values.size,
});
