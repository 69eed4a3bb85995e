import { readdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { initRules } from '@/rules/initRules';
import { loadTables } from '@/rules/loadTablesFromDisk';
import type { Area } from './area';

const FOLDER = join(dirname(fileURLToPath(import.meta.url)), '../areas');

/** It seeds the lords, on whom the other areas' hooks build. */
const FIRST = 'lord.ts';

let found: Promise<Area[]> | undefined;

async function load(): Promise<Area[]> {
  await loadTables();
  initRules();
  const files = (await readdir(FOLDER)).filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  const areas: Area[] = [];
  for (const file of new Set([FIRST, ...files.sort()])) {
    const module: { default?: Area } = await import(/* @vite-ignore */ pathToFileURL(join(FOLDER, file)).href);
    if (module.default) areas.push(module.default);
  }
  return areas;
}

/** The default exports of the files in `areas/`, with the rule tables that they read loaded. */
export function findAreas(): Promise<Area[]> {
  found ??= load();
  return found;
}
