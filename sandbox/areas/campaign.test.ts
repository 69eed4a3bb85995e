/*
 * Tests the ladder of stages, the placing of heroes on the board, and the stewards of resource
 * points. State is partly changed through requests and partly read straight from the model.
 */
import { expect, it } from 'vitest';
import { OK_DEFAULT } from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import { LADDER_ATTEMPTS, ladderOf, placedHeroIds, placeHero, rosterOf } from '../model';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('lets the ladder be climbed in order, and gives attempts back with time', () => {
  const player = sandbox.play('刘备');
  const { lord } = player;
  const ladder = ladderOf(lord);
  const next = ladder.nextStage;
  const attack = (stage: number) =>
    player.ask('exer_attack', lord.id, placedHeroIds(lord).slice(0, 5).join(','), stage);

  expect(attack(next + 1).errorMsg).toBe('请先通过前面的关卡');
  expect(attack(next).ok).toBe(OK_DEFAULT);
  // Attacking a stage already passed uses an attempt but does not advance the ladder. With the win
  // before it, that makes two attempts spent; the refused attack cost none.
  attack(1);
  expect(ladder).toMatchObject({ nextStage: next + 1, attempts: LADDER_ATTEMPTS - 2 });
  sandbox.clock.advance(2 * HOUR_MS);
  expect(ladder).toMatchObject({ attempts: LADDER_ATTEMPTS, recoveryTime: 0 });

  // The second claim for stage 5 fails as a repeat.
  const claims = [5, 5, 80].map((stage) => player.ask('exer_finishExerId', stage).ok === OK_DEFAULT);
  expect(claims).toEqual([true, false, false]);
});

it('swaps placed heroes, and takes off the board one whom a newcomer displaces', () => {
  const { lord } = sandbox.play('孙权');
  const [first = 0, second = 0] = placedHeroIds(lord);
  // Moving a hero within the board sends the other to his old place, so nobody is displaced and
  // nothing is returned.
  expect(placeHero(lord, 1, 2, first)).toBeUndefined();
  expect(placedHeroIds(lord).slice(0, 2)).toEqual([second, first]);
  // Place 1 now holds `second`, so the newcomer pushes him off and his id comes back.
  expect(placeHero(lord, 1, 1, rosterOf(lord).at(-1)?.id ?? 0)).toBe(second);
});

it('moves a steward from one resource point to another, whose output he raises', () => {
  const player = sandbox.play('曹操');
  const [mint, farm] = player.ask('hero_getMypInfoAll').list ?? [];
  const [left, staffed] = player.ask('hero_mypFightCommission', 2, mint?.lockHeroId ?? 0).list ?? [];
  // The steward has left the first point, shown by 0, and stands at the second: he is moved, not
  // copied.
  expect([left?.lockHeroId, staffed?.lockHeroId]).toEqual([0, mint?.lockHeroId]);
  expect(staffed?.speedCur).toBeGreaterThan(farm?.speedCur ?? 0);
});
