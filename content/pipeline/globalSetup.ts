import { makeContent } from './makeContent';

/** Tests read the real tables. A maker that fails is reported here, and fails just the tests that need its work. */
export default async function setup(): Promise<void> {
  for (const problem of await makeContent()) console.error(problem);
}
