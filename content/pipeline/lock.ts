import { readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import { prepared } from './files';

const RETRY_MS = 40;
/** A process id can be given out again, so even a holder that seems alive is not waited for without end. */
const LONGEST_HOLD_MS = 10 * 60_000;

const failedWith = (error: unknown, code: string) => error instanceof Error && 'code' in error && error.code === code;

function isAbandoned(file: string): boolean {
  try {
    const holder = Number(readFileSync(file, 'utf8'));
    if (holder) process.kill(holder, 0);
    return Date.now() - statSync(file).mtimeMs > LONGEST_HOLD_MS;
  } catch (error) {
    return failedWith(error, 'ESRCH');
  }
}

function tryToTake(file: string): boolean {
  try {
    writeFileSync(prepared(file), String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (!failedWith(error, 'EEXIST')) throw error;
    if (isAbandoned(file)) rmSync(file, { force: true });
    return false;
  }
}

/** Does the work while nobody else, in any process, holds the same lock file. */
export async function withLock<T>(file: string, work: () => T | Promise<T>): Promise<T> {
  while (!tryToTake(file)) await sleep(RETRY_MS);
  try {
    return await work();
  } finally {
    rmSync(file, { force: true });
  }
}
