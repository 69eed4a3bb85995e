import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { type Sandbox, startSandbox } from './index';

/** The running test's sandbox, once its file has called one of the two functions below. */
export let sandbox: Sandbox;

async function start() {
  sandbox = await startSandbox();
}

/** One sandbox for all the tests of a file, which keep apart by playing different lords. */
export function shareSandbox(): void {
  beforeAll(start);
  afterAll(() => sandbox.stop());
}

/** A fresh sandbox for each test, where they change the realm itself. */
export function renewSandbox(): void {
  beforeEach(start);
  afterEach(() => sandbox.stop());
}
