import { createHash, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** Every file under a folder, sorted, as paths from that folder with forward slashes. Hidden files are left out. */
export function listFiles(folder: string): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true })
    .filter(({ name }) => !name.startsWith('.'))
    .flatMap((entry) =>
      entry.isDirectory() ? listFiles(join(folder, entry.name)).map((file) => `${entry.name}/${file}`) : [entry.name],
    )
    .sort();
}

/** A digest of a file's bytes, or of a folder's names and bytes. */
export function digest(path: string): string {
  const stats = statSync(path, { throwIfNoEntry: false });
  if (!stats) return 'missing';
  const content = stats.isDirectory()
    ? listFiles(path)
        .map((file) => `${file}:${digest(join(path, file))}`)
        .join()
    : readFileSync(path);
  return createHash('sha1').update(content).digest('hex');
}

/** The same path, once the folder that holds it exists. */
export function prepared(path: string): string {
  mkdirSync(dirname(path), { recursive: true });
  return path;
}

export function uniquePathIn(folder: string): string {
  return prepared(join(folder, randomUUID()));
}

const WORDING_FILE = /(?<!\.test)\.(tsx?|json|txt|html)$/;
const CHINESE = /[\p{Script=Han}\u3000、。《》「」【】！（），：；？￥∞]/gu;

/** The Chinese characters and punctuation in these files and folders. */
export function charactersIn(paths: readonly string[]): string[] {
  const text = paths
    .filter((path) => existsSync(path))
    .flatMap((path) => (statSync(path).isDirectory() ? listFiles(path).map((file) => join(path, file)) : [path]))
    .filter((file) => WORDING_FILE.test(file))
    .map((file) => readFileSync(file, 'utf8'))
    .join();
  return [...new Set(text.match(CHINESE))].sort();
}
