/*
 * Logs a name when its load starts, and the same with a minus when its scope ends, so that each
 * step reads as one string.
 */
import { expect, it } from 'vitest';
import { holdBack, inAdvance } from './inAdvance';
import { Scope } from './Scope';

it('fetches a few things at a time, and none while the player waits; those then start over', async () => {
  const [owner, log] = [new Scope(), [] as string[]];
  const arrive = new Map<string, () => void>();
  const later = (name: string) =>
    inAdvance(owner, (scope) => {
      log.push(name);
      scope.add(() => log.push(`-${name}`));
      return new Promise<void>((resolve) => arrive.set(name, resolve));
    });
  // A timer's turn lets pending promise callbacks run first; `splice` empties the log for the next
  // step.
  const told = async () => {
    await new Promise((resolve) => setTimeout(resolve));
    return log.splice(0).join(' ');
  };

  for (const name of ['a', 'b', 'c', 'd', 'e', 'f']) later(name);
  expect(await told()).toBe('a b c d');
  arrive.get('b')?.();
  expect(await told()).toBe('e');

  const [first, second] = [holdBack(), holdBack()];
  expect(await told()).toBe('-a -c -d -e');
  first();
  expect(await told()).toBe('');
  second();
  // `b` had finished, so it is not started over, and `f` still waits behind these four.
  expect(await told()).toBe('a c d e');

  owner.dispose();
  expect((await told()).split(' ').sort()).toEqual(['-a', '-b', '-c', '-d', '-e']);
});
