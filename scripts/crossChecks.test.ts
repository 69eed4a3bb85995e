/*
 * Checks the client's source against the sandbox and the text tables, without running the client.
 * Each source file is parsed once into a summary of its names, calls, imports and tables, and both
 * tests work on these summaries. One compares the requests that are mentioned with those that have
 * a handler; the other follows each written-out text key to its table. What can't be read off the
 * source is passed over, so passing proves nothing about computed keys.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { type ESTree, parseSync, Visitor } from 'vite';
import { expect, test } from 'vitest';
import { requests } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { properties, type Texts, texts } from '@/rules/text';
import { handlersOf } from '../sandbox/core/area';
import { findAreas } from '../sandbox/core/findAreas';

/**
 * Keyed by the name that the source calls, so a reader imported under another name is not
 * recognised.
 */
const READERS = new Map(Object.entries({ texts, properties }));

/** The strings that an expression can be, as far as they are written in it. */
function literalsOf(node: ESTree.Node | undefined): string[] {
  if (node?.type === 'Literal') return typeof node.value === 'string' ? [node.value] : [];
  // Both outcomes count: `ok ? 'a' : 'b'` gives a and b. The condition itself is left out.
  if (node?.type === 'ConditionalExpression') return [node.consequent, node.alternate].flatMap(literalsOf);
  // Only the right side is followed: `open && 'a'` gives a.
  if (node?.type === 'LogicalExpression') return literalsOf(node.right);
  return [];
}

/** The table behind `texts('…')` or `properties('…')`. */
function tableOf(node: ESTree.Node | null): Texts | undefined {
  if (node?.type !== 'CallExpression' || node.callee.type !== 'Identifier') return undefined;
  const [table] = literalsOf(node.arguments[0]);
  return table === undefined ? undefined : READERS.get(node.callee.name)?.(table);
}

/**
 * Goes through a file's syntax tree once. `words` mixes identifiers and literal values, since a
 * request may be named in either way.
 */
function survey(path: string) {
  const words = new Set<unknown>();
  const constructed: string[] = [];
  const tables = new Map<string, Texts | undefined>();
  const imports: ESTree.ImportDeclaration[] = [];
  const calls: ESTree.CallExpression[] = [];
  new Visitor({
    Identifier: ({ name }) => words.add(name),
    Literal: ({ value }) => words.add(value),
    // Remembers variables such as `const words = texts('shop')`, by which later calls reach the
    // table.
    VariableDeclarator: ({ id, init }) =>
      id.type === 'Identifier' && tableOf(init) && tables.set(id.name, tableOf(init)),
    NewExpression: ({ callee }) => callee.type === 'Identifier' && constructed.push(callee.name),
    ImportDeclaration: (node) => imports.push(node),
    CallExpression: (node) => calls.push(node),
  }).visit(parseSync(path, readFileSync(path, 'utf8')).program);
  return { path, words, constructed, tables, imports, calls };
}

type Source = ReturnType<typeof survey>;

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
  .map((file) => survey(join('src', file)));
/**
 * Both are awaited before the tests run. The tables are loaded for their effect only; the result
 * is dropped.
 */
const [areas] = await Promise.all([findAreas(), loadTables()]);

test('the sandbox answers every request that the client can send', () => {
  // Classes that are created somewhere with `new`; a mission's file counts as a sender only if its
  // name is among them.
  const made = new Set(sources.flatMap(({ constructed }) => constructed));
  // The protocol only declares requests, and a mission that no screen sets up sends none.
  const senders = sources
    .filter(({ path }) => !path.startsWith(join('src', 'protocol')))
    .filter(({ path }) => !path.endsWith('Mission.ts') || made.has(basename(path, '.ts')));
  // A mention is enough to count as sent, even where no call can be seen.
  const sent = Object.keys(requests).filter((name) => senders.some(({ words }) => words.has(name)));
  const answered = handlersOf(areas);

  // Two requests that must be found, so that a broken survey can't pass with an empty list.
  expect(sent).toEqual(expect.arrayContaining(['building_upgradeBuilding', 'hero_changeCommission']));
  expect(sent.filter((name) => !answered.has(name))).toEqual([]);
});

/** The table that a file knows by this name, its own or a neighbour's. */
function tableNamed(name: string, { path, tables, imports }: Source): Texts | undefined {
  const from = imports.find(({ specifiers }) => specifiers.some(({ local }) => local.name === name));
  if (!from) return tables.get(name);
  // From src/shop/Page.tsx, './words' leads to src/shop/words.ts. Packages and aliases such as
  // '@/ui' lead to no surveyed file and so to no table.
  const neighbour = join(path, '..', `${from.source.value}.ts`);
  return sources.find((other) => other.path === neighbour)?.tables.get(name);
}

function lookUpsIn(source: Source): { place: string; found: boolean }[] {
  return source.calls.flatMap(({ callee, arguments: [key] }) => {
    const keys = literalsOf(key);
    if (keys.length === 0) return [];
    // `words.rich('key')` reads the same table as `words('key')`, so the object before `.rich` is
    // taken as the reader.
    const isRich = callee.type === 'MemberExpression' && 'name' in callee.property && callee.property.name === 'rich';
    const reader = isRich ? callee.object : callee;
    // A reader is either a variable that holds a table or a direct call, as in
    // `texts('shop')('key')`.
    const table = reader.type === 'Identifier' ? tableNamed(reader.name, source) : tableOf(reader);
    // Calls of other functions end here, as do tables that can't be traced.
    if (!table) return [];
    return keys.map((text) => ({ place: `${source.path}: ${text}`, found: table.maybe(text) !== undefined }));
  });
}

test('every text key that the client spells out is in its table', () => {
  const lookUps = sources.flatMap(lookUpsIn);
  // Guards against a survey that recognises too little, which would leave the next check nothing
  // to refuse.
  expect(lookUps.length, 'the look-ups should be recognised').toBeGreaterThan(300);
  expect(lookUps.filter(({ found }) => !found).map(({ place }) => place)).toEqual([]);
});
