/*
 * Runs the content pipeline on throwaway workspaces in the system's temporary folder, with real
 * files and real worker processes. A test writes small makers as source text, calls `make`, and
 * then looks at the problems it resolves to, at the published files, or at the `runs` file, where
 * a maker records its name as it starts. The helpers share one `workspace`, which is replaced
 * before each test and deleted after it, so they work only inside a test.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { listFiles, prepared } from './files';
import { makeContent } from './makeContent';
import { Workspace } from './Workspace';

let workspace: Workspace;

const write = (file: string, text: string) => writeFileSync(prepared(join(workspace.root, file)), text);
const published = (file: string) => readFileSync(join(workspace.published, file), 'utf8');
const make = (...filters: string[]) => makeContent({ workspace, filters, log: () => {} });

function writeMaker(
  name: string,
  body: string,
  { imports = '', inputs = [] as string[], wording = [] as string[] } = {},
) {
  // `JSON.stringify` also escapes the backslashes of a Windows path, which has to survive as a
  // string in the generated source. The record comes before the body, so a maker that throws is
  // counted too.
  const countRun = `appendFileSync(${JSON.stringify(join(workspace.root, 'runs'))}, '${name} ')`;
  write(
    `content/${name}.maker.ts`,
    `import { appendFileSync } from 'node:fs'; ${imports}
     export default { ...${JSON.stringify({ inputs, wording })}, make(out) { ${countRun}; ${body} } };`,
  );
}

/** The makers that ran since the last call. */
function takeRuns(): string[] {
  const runs = readFileSync(join(workspace.root, 'runs'), 'utf8').match(/\S+/g) ?? [];
  write('runs', '');
  return runs.toSorted();
}

beforeEach(() => {
  workspace = new Workspace(mkdtempSync(join(tmpdir(), 'content-')));
  write('package.json', '{ "type": "module" }');
  // `takeRuns` reads this file even when no maker has run, so it has to exist from the start.
  write('runs', '');
});
afterEach(() => rmSync(workspace.root, { recursive: true }));

test('a maker runs again only when something that it imports or declares has changed', async () => {
  write('content/near.ts', `export { word } from './far';`);
  write('content/far.ts', `export const word = 'one';`);
  writeMaker('a', `out.text('t/a', word)`, { imports: `import { word } from './near';` });
  writeMaker('b', `out.json('t/b', 1)`, { inputs: ['data'], wording: ['texts'] });
  expect(await make()).toEqual([]);
  expect(takeRuns()).toEqual(['a', 'b']);

  // `a` reaches this file only through `near.ts`, so the stamp must cover indirect imports for it
  // to run again.
  write('content/far.ts', `export const word = 'two';`);
  await make();
  expect(takeRuns()).toEqual(['a']);
  expect(published('t/a.txt')).toBe('two');

  // The filter keeps `b` out of the next run, so its changed input waits for the run without
  // filters.
  write('data/new.txt', '');
  await make('a');
  expect(takeRuns()).toEqual([]);
  await make();
  expect(takeRuns()).toEqual(['b']);

  const runsAfter = async (text: string) => {
    write('texts/a.txt', text);
    await make();
    return takeRuns();
  };
  // The second text only repeats the same two characters and adds punctuation, so the wording in
  // the stamp of `b` stays equal.
  expect([await runsAfter('天下'), await runsAfter('天下: 天下')]).toEqual([['b'], []]);
});

test('the public folder and its index follow what is still made or written by hand', async () => {
  write('assets/ip.txt', 'old');
  writeMaker('a', `out.text('t/old', '')`);
  writeMaker('b', `out.text('t/b', '')`);
  await make();

  // Both texts are three bytes long, so `copyIfChanged` can tell them apart only by their
  // modification times.
  write('assets/ip.txt', 'new');
  writeMaker('a', `out.text('t/new', '')`);
  rmSync(workspace.sourceOf('b'));
  await make();
  expect(listFiles(workspace.published)).toEqual(['assets.json', 'ip.txt', 't/new.txt']);
  expect(published('ip.txt')).toBe('new');
  expect(JSON.parse(published('assets.json'))).toEqual({ '': ['ip.txt'], t: ['new.txt'] });
});

test('a failing maker and a path claimed twice are reported, and spoil nothing else', async () => {
  writeMaker('a', `out.text('a', 'good')`);
  await make();

  // 'half' lands in a draft folder that is dropped after the error, so the output of the first run
  // stays published.
  writeMaker('a', `out.text('a', 'half'); throw new Error('out of ink')`);
  writeMaker('b', `out.text('b', 'made')`);
  writeMaker('c', `out.text('b', 'made again')`);
  expect(await make()).toEqual([expect.stringContaining('out of ink'), 'b comes from both b and c']);
  expect([published('a.txt'), published('b.txt')]).toEqual(['good', 'made']);
});

test('a file written by hand takes the place of a made one, whatever its format', async () => {
  writeMaker('a', `out.text('t/a', 'made'); out.text('t/b', 'made')`);
  write('assets/t/a.csv', 'own');
  expect(await make()).toEqual([]);
  expect(listFiles(workspace.published)).toEqual(['assets.json', 't/a.csv', 't/b.txt']);

  write('assets/t/a.txt', 'own too');
  expect(await make()).toEqual(['t/a comes from both assets/ and assets/']);
});

test('runs at the same time share the work, even after a run was killed while it held a lock', async () => {
  writeMaker('a', `out.text('a', 'made')`);
  // `spawnSync` returns once the process has ended, so the lock names a holder that is gone and
  // can be taken over.
  writeFileSync(prepared(workspace.lockOf('a')), String(spawnSync(process.execPath, ['-v']).pid));
  // Whichever run gets the maker's lock first does the work; the others wait, find a fresh stamp
  // and skip it.
  expect(await Promise.all([make(), make(), make()])).toEqual([[], [], []]);
  expect(takeRuns()).toEqual(['a']);
});
