import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { digest, prepared } from './files';

/** The digest of everything that went into a maker's output, by path from the project's root. */
type Stamp = Record<string, string>;

const STAMP_FILE = '.stamp.json';

export function takeStamp(root: string, paths: string[]): Stamp {
  return Object.fromEntries(paths.map((path) => [path, digest(resolve(root, path))]));
}

export function writeStamp(output: string, stamp: Stamp): void {
  writeFileSync(prepared(join(output, STAMP_FILE)), JSON.stringify(stamp));
}

/** A new import changes the file that holds it, so the paths stamped last time are all that need checking. */
export function isFresh(root: string, output: string): boolean {
  const file = join(output, STAMP_FILE);
  if (!existsSync(file)) return false;
  const stamp: Stamp = JSON.parse(readFileSync(file, 'utf8'));
  return Object.entries(stamp).every(([path, known]) => digest(resolve(root, path)) === known);
}
