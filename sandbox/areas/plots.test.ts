/*
 * Checks the land around the home city: when a locked plot opens, when a routed camp comes back,
 * and that the client is told of new camps when the lord changes. Each test starts its own
 * sandbox.
 */
import { expect, onTestFinished, test } from 'vitest';
import { BuildingConstants, OK_DEFAULT, present } from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import type { Lord } from '../core';
import { startSandbox } from '../index';
import {
  addExp,
  buildingAt,
  campAt,
  clearStage,
  lordExpFor,
  profileOf,
  relocateFief,
  routCamp,
  stagesOfPlot,
} from '../model';

async function start() {
  const sandbox = await startSandbox();
  onTestFinished(sandbox.stop);
  return { sandbox, player: sandbox.play('刘备') };
}

test('a plot opens only after its last stage, and can be asked for again', async () => {
  const { player } = await start();
  const open = () => player.ask('building_openBuildingPos', player.lord.id, 36).ok === OK_DEFAULT;
  const results = stagesOfPlot(36).map((stage) => {
    clearStage(player.lord, stage);
    // Asked after each stage in turn: plot 36 has three, so the first two answers are false and
    // the third true. The extra call at the end repeats a request already granted.
    return open();
  });
  expect([...results, open()]).toEqual([false, false, true, true]);
  expect(buildingAt(player.lord, 36).type).toBe(BuildingConstants.NULL_BUILDING_TYPE);
});

test('a routed camp is gone until its bandits return', async () => {
  const { sandbox, player } = await start();
  const { x = 0, y = 0 } = present(player.ask('sweep_getEnemyList').enemyList)[2] ?? {};
  routCamp(player.lord, campAt(player.lord, x, y));
  expect(() => campAt(player.lord, x, y)).toThrow('贼寇已被剿灭');
  sandbox.clock.advance(HOUR_MS);
  // The first push lacks index 2, the routed camp; the second, an hour later, has all five again.
  const spots = player.pushed('FieldEnemyUpdate').map(({ enemyList }) => present(enemyList).map(({ index }) => index));
  expect(spots).toEqual([
    [0, 1, 3, 4],
    [0, 1, 2, 3, 4],
  ]);
});

test.each([
  ['rises', (lord: Lord) => addExp(lord, lordExpFor(profileOf(lord).level))],
  ['moves', (lord: Lord) => relocateFief(lord, { x: 40, y: 50 })],
])('a lord who %s is told of the camps that he would now fight', async (_, change) => {
  const { player } = await start();
  change(player.lord);
  const [camp] = present(player.pushed('FieldEnemyUpdate').at(-1)?.enemyList);
  // campAt returns the camp as it would be fought now, so the pushed level and copper must agree
  // with it.
  const found = campAt(player.lord, camp?.x ?? 0, camp?.y ?? 0);
  expect(camp).toMatchObject({ level: found.level, copper: found.reward.copper });
});
