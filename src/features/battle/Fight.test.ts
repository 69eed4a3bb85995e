/*
 * Plays the battle screen under fake timers, with sounds and music stubbed and picture loading
 * resolved at once. Each test begins with a sample report opened over the home map, and judges the
 * replay mainly by the names of the sounds and music asked for.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { App } from '@/game/App';
import { logIn, startTestGame } from '@/game/testing';
import { SoundUntils } from '@/platform/SoundUntils';
import { closeView, FixtureConst, MainConst, MainType, screens } from '@/ui';
import { FieldPainter } from './FieldPainter';
import { sampleReport } from './sampleReport';
import * as own from './screens';

const sound = vi.spyOn(SoundUntils, 'playSound').mockReturnValue();
const heard = () => sound.mock.calls.map(([name]) => name);
/**
 * Has no stub, so the real method still runs when the view closes.
 */
const hush = vi.spyOn(SoundUntils, 'stopEffects');
const music = vi.spyOn(SoundUntils, 'playMusic').mockReturnValue();
vi.spyOn(FieldPainter.prototype, 'load').mockResolvedValue();

beforeAll(async () => {
  await startTestGame();
  screens.register(own);
});

beforeEach(() => {
  vi.useFakeTimers();
  logIn();
  MainConst.mainType = MainType.HOME;
  App.instance.showFight(sampleReport());
});

afterEach(() => {
  screens.clear();
  vi.useRealTimers();
});

it('falls silent when it is left in mid-blow', async () => {
  await vi.advanceTimersByTimeAsync(3400);
  expect(heard()).toContain('crit');
  expect(hush).not.toHaveBeenCalled();
  closeView(FixtureConst.Fight);
  expect(hush).toHaveBeenCalled();
  // Drops the earlier calls, so that the check below covers only the twenty seconds after closing.
  // A timer still playing blows would show up there.
  sound.mockClear();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(sound).not.toHaveBeenCalled();
  expect(MainConst.isJoinBattleView).toBe(false);
  expect(music).toHaveBeenLastCalledWith('town');
});

it('gives way to a second report', async () => {
  await vi.advanceTimersByTimeAsync(3400);
  sound.mockClear();
  App.instance.showFight('');
  await vi.advanceTimersByTimeAsync(20_000);
  // The exact list also shows that the first replay adds no sound once the second has taken over.
  expect(heard()).toEqual(['drum', 'lose']);
});

it('leaves the player on the siege map over which it was opened', () => {
  // Changed after the fight has opened, which works because the music is looked up on closing.
  MainConst.mainType = MainType.SIEGE;
  closeView(FixtureConst.Fight);
  expect(music).toHaveBeenLastCalledWith('attackcity');
  expect(MainConst.mainType).toBe(MainType.SIEGE);
});
