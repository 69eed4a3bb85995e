/*
 * Files the script's real attacks on a mock battle, with a fake board and fake timers, and checks
 * the resulting points, relations and marches. No Director takes part, so each test names the
 * steps whose attacks it wants.
 */
import { afterEach, beforeAll, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { startTestGame } from '@/game/testing';
import { Scope } from '@/platform/Scope';
import { countPoints, Relation } from '@/rules/siege/cells';
import { startOf } from '@/rules/siege/marches';
import { cellKey } from '@/rules/world/MapConst';
import { MockBattle } from './MockBattle';
import { SCRIPT } from './script';

function besiege() {
  const scope = new Scope();
  onTestFinished(() => scope.dispose());
  const board = { showCells: vi.fn(), showMarch: vi.fn(), showResult: vi.fn(), showGain: vi.fn() };
  const battle = new MockBattle(scope, board, { playerId: 7, playerName: '刘备' });
  // Files one step's attacks, lets the time pass and returns the defenders' points.
  const play = (step: number, waitMs = 10_000) => {
    for (const attack of SCRIPT[step]?.attacks ?? []) battle.attackFiled(attack);
    vi.advanceTimersByTime(waitMs);
    return countPoints(battle.cells.value).defend;
  };
  return { board, battle, play };
}

beforeAll(() => startTestGame());
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('wears the defenders down to one point, and lets no superseded fight end', () => {
  const { battle, board, play } = besiege();
  expect(countPoints(battle.cells.value)).toEqual({ attack: 84, defend: 9 });
  // Step 7 takes one of 9 points and step 11 is still fighting, hence 8 twice. Step 19 takes four,
  // leaving 4; step 24 loses one cell and takes three, leaving 2. Steps 33 and 38 fight on, and 43
  // takes the city, leaving 1.
  expect([7, 11, 19, 24, 33, 38, 43].map((step) => play(step))).toEqual([8, 8, 4, 2, 2, 2, 1]);

  board.showResult.mockClear();
  // Long enough for the replaced fights in place to have ended, had their timers not been
  // cancelled.
  vi.advanceTimersByTime(100_000);
  expect(board.showResult).not.toHaveBeenCalled();
});

it("shows the enemy's sally as a loss without a gain, and never lists his march", () => {
  const { battle, board, play } = besiege();
  play(24);
  const relationAt = (x: number, y: number) => battle.relations.value.get(cellKey({ x, y }))?.type;
  expect([relationAt(6, 5), relationAt(6, 6)]).toEqual([Relation.ENEMY, Relation.ALLY]);
  expect(board.showResult).toHaveBeenCalledWith({ x: 6, y: 5 }, false);
  expect(board.showGain).toHaveBeenCalledTimes(3);
  expect(battle.marches.value.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5, 6, 7]);
});

it('completes a fight in place that the player waits out', () => {
  const { battle, play } = besiege();
  // The wait equals the length of a fight in place, so the capture falls due exactly at its end.
  expect(play(11, 100_000)).toBe(8);
  expect(startOf(battle.marchOf(3))).toEqual({ x: 7, y: 5 });
});
