/*
 * Makes the content, runs the matching TypeScript files of `bench` one by one, and fails only at
 * the end, naming all that missed.
 */
import { readdirSync } from 'node:fs';
import { fail, makeContent, succeeds } from './run';

const [filter = ''] = process.argv.slice(2);
const figures = readdirSync('bench').filter((file) => file.endsWith('.ts') && file.includes(filter));

makeContent();
const missed = figures.filter((file) => {
  console.log(`\n== ${file}`);
  return !succeeds('tsx', [`bench/${file}`]);
});
if (missed.length > 0) fail(`Missed their targets: ${missed.join(', ')}`);
