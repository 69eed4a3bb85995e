/*
 * Checks the growth of resources between pushes by moving a fake clock and reading the amounts.
 * Expected values follow from the schedule in `Resources`: one addition of a second's production
 * after 1000 ms, then one every 1040 ms.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet } from '@/net';
import { AllTechInfoResponse, NetConst, PlayerInfoBean, ResourceBean, ResourceUpdate } from '@/protocol';
import { Resources } from './Resources';

const store = Resources.instance;
const push = (values: Partial<ResourceBean>) =>
  gameNet.emit(NetConst.ResourceUpdate, ResourceUpdate.create({ resource: ResourceBean.create(values) }));

/**
 * Steps add up: each call moves on from where the last one stopped.
 */
function copperAfter(ms: number): number {
  vi.advanceTimersByTime(ms);
  return store.getResourcesBeanOFid(1);
}

beforeAll(() => startTestGame());
// Faked before any push, since the next growth is reckoned from the date at which a record
// arrives.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('grows one second after each record, and every 1040 ms from then on', () => {
  push({ hourCopper: 3600, copperMax: 100 });
  // An hourly 3600 adds 1 each time. The readings fall at 999, 1000, 2039, 2040 and 2940 ms.
  expect([999, 1, 1039, 1, 900].map(copperAfter)).toEqual([0, 1, 1, 2, 2]);
  // Restarts the schedule: the addition that was due 140 ms later now waits a full second.
  push({ copper: 50, hourCopper: 3600, copperMax: 100 });
  expect([999, 1].map(copperAfter)).toEqual([50, 51]);
});

it('carries fractions, and passes the cap by one addition', () => {
  push({ hourCopper: 1800, copperMax: 100, food: 99, hourFood: 36_000, foodMax: 100 });
  // Copper gains 0.5 each time, so four additions make 2. Food gains 10: 99 is below the cap and
  // becomes 109, then stops.
  expect([1000, 1040, 2080].map(copperAfter)).toEqual([0, 1, 2]);
  expect(store.getResourcesBeanOFid(2)).toBe(109);
});

it('grows technology points at the rate of the academies, and tells them whole', () => {
  gameNet.emit(NetConst.Tech_alltechInfo_Reader, AllTechInfoResponse.create({ everyTechNum: 1800 }));
  push({ techNum: 8, techMax: 10 });
  const points = [1000, 1040, 5200].map((ms) => {
    vi.advanceTimersByTime(ms);
    return store.getResourcesBeanOFid('tech');
  });
  expect(points).toEqual([8, 9, 10]);
});

it('catches up when a timer fires late', () => {
  push({ hourCopper: 3600, copperMax: 1000 });
  // Moves the date without firing timers. The one pending fires 1000 ms later and finds 60
  // additions due.
  vi.setSystemTime(Date.now() + 59 * 1040);
  expect(copperAfter(1000)).toBe(60);
});

it('keeps what grew in a sleep, though pushes of that time arrive after it', () => {
  push({ hourCopper: 3600, copperMax: 10_000 });
  vi.setSystemTime(Date.now() + 5000 * 1040);
  push({ copper: 900, hourCopper: 3600, copperMax: 10_000 });
  // The push first triggers the 5000 overdue additions, and then the larger amount wins over its
  // 900.
  expect(copperAfter(0)).toBe(5000);
  // Leaves the two seconds after waking behind, so the next push counts as it is, even though it
  // is lower.
  vi.advanceTimersByTime(5000);
  push({ copper: 900 });
  expect(copperAfter(0)).toBe(900);
});

it('reads merit and reputation from their crossed fields', () => {
  logIn({ playerInfo: PlayerInfoBean.create({ prestige: 30, honor: 8 }) });
  expect([store.getResourcesBeanOFid('contribution'), store.getResourcesBeanOFid('prestige')]).toEqual([30, 8]);
});
