import { parseArgs } from 'node:util';
import { step } from './run';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { seed: { type: 'string', default: String(Date.now()) }, taps: { type: 'string', default: '2000' } },
});

step(`Fuzzing, with the seed ${values.seed}`, 'playwright', ['test', 'fuzz', '--grep', positionals.join('|') || '.'], {
  WRENFOLD_FUZZ_SEED: values.seed,
  WRENFOLD_FUZZ_TAPS: values.taps,
});
