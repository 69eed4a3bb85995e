/*
 * Gives each test an empty storage, phone and world, and afterwards closes the page before it
 * demands that the console and the sandbox have recorded no errors.
 */
import { afterEach, beforeAll, beforeEach, expect } from 'vitest';
import { closePage, errors, listenToPage } from './page';
import { phone } from './phone';
import { seen } from './player';
import { installStandIns } from './standIns';
import { makeWorld, sandbox } from './world';

beforeAll(async () => {
  await installStandIns();
  listenToPage();
});

beforeEach(async () => {
  localStorage.clear();
  phone.remove();
  // Emptied in place, because an imported binding cannot be reassigned.
  errors.length = 0;
  await makeWorld();
});

afterEach(({ task }) => {
  for (const error of task.result?.errors ?? []) error.message += `\n${seen()}`;
  closePage();
  expect(errors, 'errors on the console').toEqual([]);
  expect(sandbox.errors, 'errors in the sandbox').toEqual([]);
  expect(sandbox.unanswered, 'requests that nobody answers').toEqual([]);
});
