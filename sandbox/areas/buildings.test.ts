/*
 * Tests the limits on starting building work, and that work sped up with gold is completed and
 * rewarded once.
 */
import { expect, it } from 'vitest';
import { ExceptionCode, OK_DEFAULT } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { DAY_MS } from '@/rules/time';
import { buildingAt, hallLevel, profileOf, resourcesOf } from '../model';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it("refuses a level above the hall's, and a third build until the queue is extended", () => {
  const player = sandbox.play('刘备');
  const { lord } = player;
  const upgrade = (position: number) => player.ask('building_upgradeBuilding', lord.id, position).ok;
  // At the hall's own level, the next upgrade would pass it.
  buildingAt(lord, 4).level = hallLevel(lord);
  // The order matters: plot 4 is refused before it takes a place in the queue, 1 and 2 fill it,
  // and 3 is the one too many.
  expect([4, 1, 2, 3].map(upgrade)).toEqual([
    ExceptionCode.BUILDING_LV_GT_HALL,
    OK_DEFAULT,
    OK_DEFAULT,
    ExceptionCode.BUILDING_REACH_LIMIT,
  ]);
  player.ask('building_addBuildingLimit', lord.id);
  expect(upgrade(3)).toBe(OK_DEFAULT);
});

it('charges gold for a long wait, and neither finishes nor rewards the same work twice', () => {
  const player = sandbox.play('曹操');
  const { lord } = player;
  const [level, { gold }, { currExp }] = [hallLevel(lord), resourcesOf(lord), profileOf(lord)];
  player.ask('building_upgradeBuilding', lord.id, Plot.hall);
  player.ask('building_speedUpBuilding', lord.id, Plot.hall, true, '', 0);
  // Runs past the original finish time, whose job is still scheduled and must find nothing to do.
  sandbox.clock.advance(DAY_MS);
  expect(hallLevel(lord)).toBe(level + 1);
  expect(profileOf(lord).currExp).toBe(currExp + 20 * (level + 1));
  expect(resourcesOf(lord).gold).toBeLessThan(gold);
});
