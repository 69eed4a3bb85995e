import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { charactersIn, digest, prepared } from './files';

/** All that went into a maker's output, by path from the project's root: digests, or the characters of mere wording. */
type Stamp = Record<string, string>;

const STAMP_FILE = '.stamp.json';

const WORDING = 'wording of ';

const stampOf = (root: string, entry: string) =>
  entry.startsWith(WORDING)
    ? charactersIn([resolve(root, entry.slice(WORDING.length))]).join('')
    : digest(resolve(root, entry));

export function takeStamp(root: string, paths: string[], wording: string[] = []): Stamp {
  const entries = [...paths, ...wording.map((path) => WORDING + path)];
  return Object.fromEntries(entries.map((entry) => [entry, stampOf(root, entry)]));
}

export function writeStamp(output: string, stamp: Stamp): void {
  writeFileSync(prepared(join(output, STAMP_FILE)), JSON.stringify(stamp));
}

/** A new import changes the file that holds it, so the paths stamped last time are all that need checking. */
export function isFresh(root: string, output: string): boolean {
  const file = join(output, STAMP_FILE);
  if (!existsSync(file)) return false;
  const stamp: Stamp = JSON.parse(readFileSync(file, 'utf8'));
  return Object.entries(stamp).every(([entry, known]) => stampOf(root, entry) === known);
}
