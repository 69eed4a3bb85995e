/*
 * Fuzzes the game in Playwright and then the tutorial in Vitest, with the same seed and number of
 * taps, so that a run can be repeated by passing its seed.
 */
import { parseArgs } from 'node:util';
import { step } from './run';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { seed: { type: 'string', default: String(Date.now()) }, taps: { type: 'string', default: '2000' } },
});
/**
 * Several names become alternatives of one pattern: `shop hero` gives shop|hero.
 */
const kinds = positionals.join('|') || '.';
const env = { WRENFOLD_FUZZ_SEED: values.seed, WRENFOLD_FUZZ_TAPS: values.taps };

step(`Fuzzing, with the seed ${values.seed}`, 'playwright', ['test', 'fuzz', '-g', kinds, '--pass-with-no-tests'], env);
step('Fuzzing the tutorial', 'vitest', ['run', '--project', 'lab', '-t', kinds], env);
