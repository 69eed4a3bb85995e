import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { App } from '@/game/App';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { logIn, startTestGame } from '@/game/testing';
import { request } from '@/net';
import { SoundUntils } from '@/platform/SoundUntils';
import { MapCityBean } from '@/protocol';
import { closeView, FixtureConst, MainConst, MainType, screens } from '@/ui';
import { FieldPainter } from './FieldPainter';
import { sampleReport } from './sampleReport';
import { screens as own } from './screens';

const sound = vi.spyOn(SoundUntils, 'playSound').mockReturnValue();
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
  expect(sound).toHaveBeenCalledWith('crit');
  closeView(FixtureConst.Fight);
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
  expect(sound.mock.calls).toEqual([['drum'], ['lose']]);
});

it('asks for the siege map again when it was opened over one', () => {
  const ask = vi.spyOn(request, 'city_getCityMap').mockReturnValue();
  SiegeBattleManager.instance.setCityBean(MapCityBean.create({ cityId: 17 }));
  MainConst.mainType = MainType.SIEGE;
  closeView(FixtureConst.Fight);
  expect(ask).toHaveBeenCalledWith(17);
  expect(music).toHaveBeenLastCalledWith('attackcity');
});
