import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { type ESTree, parseSync, Visitor } from 'vite';
import { expect, test } from 'vitest';
import { requests } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { properties, type Texts, texts } from '@/rules/text';
import { handlersOf } from '../sandbox/core/area';
import { findAreas } from '../sandbox/core/findAreas';

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
  .map((file) => join('src', file))
  .map((path) => ({ path, program: parseSync(path, readFileSync(path, 'utf8')).program }));

/** The strings that an expression can be, as far as they are written in it. */
function literalsOf(node: ESTree.Node | undefined): string[] {
  if (node?.type === 'Literal') return typeof node.value === 'string' ? [node.value] : [];
  if (node?.type === 'ConditionalExpression') return [node.consequent, node.alternate].flatMap(literalsOf);
  if (node?.type === 'LogicalExpression') return literalsOf(node.right);
  return [];
}

const imported = new Set(
  sources.flatMap(({ program }) =>
    program.body.flatMap((node) => (node.type === 'ImportDeclaration' ? [basename(node.source.value)] : [])),
  ),
);

/** The protocol only declares requests, and a mission that no screen sets up sends none. */
const canSend = (path: string) =>
  !path.startsWith(join('src', 'protocol')) && (!path.endsWith('Mission.ts') || imported.has(basename(path, '.ts')));

test('the sandbox answers every request that the client can send', async () => {
  const named = new Set<string>();
  for (const { program } of sources.filter(({ path }) => canSend(path))) {
    new Visitor({
      Identifier: ({ name }) => void named.add(name),
      Literal: ({ value }) => void named.add(String(value)),
    }).visit(program);
  }
  const sent = Object.keys(requests).filter((name) => named.has(name));
  const answered = handlersOf(await findAreas());

  expect(sent).toEqual(expect.arrayContaining(['building_upgradeBuilding', 'hero_changeCommission']));
  expect(sent.filter((name) => !answered.has(name))).toEqual([]);
});

const READERS: Record<string, (table: string) => Texts> = { texts, properties };

/** The table behind `texts('…')` or `properties('…')`. */
function tableOf(node: ESTree.Node | null): Texts | undefined {
  if (node?.type !== 'CallExpression' || node.callee.type !== 'Identifier') return undefined;
  const [table] = literalsOf(node.arguments[0]);
  return table && Object.hasOwn(READERS, node.callee.name) ? READERS[node.callee.name]?.(table) : undefined;
}

/** The tables that a file has under a name, its own or a neighbour's. */
function tablesIn({ path, program }: (typeof sources)[number], withImports = true): Map<string, Texts> {
  const tables = new Map<string, Texts>();
  new Visitor({
    VariableDeclarator({ id, init }) {
      const table = tableOf(init);
      if (table && id.type === 'Identifier') tables.set(id.name, table);
    },
    ImportDeclaration({ source, specifiers }) {
      const neighbour = withImports && sources.find((other) => other.path === join(path, '..', `${source.value}.ts`));
      if (!neighbour) return;
      const theirs = tablesIn(neighbour, false);
      for (const { local } of specifiers) {
        const table = theirs.get(local.name);
        if (table) tables.set(local.name, table);
      }
    },
  }).visit(program);
  return tables;
}

test('every text key that the client spells out is in its table', async () => {
  await loadTables();
  const lookUps: { place: string; found: boolean }[] = [];
  for (const source of sources) {
    const tables = tablesIn(source);
    new Visitor({
      CallExpression({ callee, arguments: [key] }) {
        const isRich =
          callee.type === 'MemberExpression' && 'name' in callee.property && callee.property.name === 'rich';
        const reader = isRich ? callee.object : callee;
        const table = reader.type === 'Identifier' ? tables.get(reader.name) : tableOf(reader);
        if (!table) return;
        for (const literal of literalsOf(key)) {
          lookUps.push({ place: `${basename(source.path)}: ${literal}`, found: table.maybe(literal) !== undefined });
        }
      },
    }).visit(source.program);
  }

  expect(lookUps.length, 'the look-ups should be recognised').toBeGreaterThan(300);
  expect(lookUps.filter(({ found }) => !found).map(({ place }) => place)).toEqual([]);
});
