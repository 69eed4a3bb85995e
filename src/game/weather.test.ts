/*
 * Checks under a fake clock that the weather request follows the latest login, not the schedule of
 * the one before.
 */
import { expect, it, vi } from 'vitest';
import { forgetPlayer } from '@/game/snapshot';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet, NetConst, request } from '@/net';
import { ServerTimeResponse, WeatherResponse } from '@/protocol';

it('asks for the weather when the present server said it would change', async () => {
  vi.useFakeTimers();
  vi.setSystemTime(1_000_000_000);
  await startTestGame();
  const ask = vi.spyOn(request, 'weather_getWeather');
  const enter = (minutes: number) => {
    forgetPlayer();
    logIn();
    // Puts server time on the fake clock, so that `nextTime` is measured from the same moment.
    gameNet.emit(NetConst.User_serverTime_Reader, ServerTimeResponse.create({ serverTime: Date.now() }));
    gameNet.emit(
      NetConst.Weather_getWeather_Reader,
      WeatherResponse.create({ nextTime: Date.now() + minutes * 60_000 }),
    );
  };
  // The first login puts the change 600 minutes off, the second 10. Only the second falls within
  // the 20 minutes that follow, hence one request.
  enter(600);
  vi.advanceTimersByTime(30_000);
  enter(10);
  vi.advanceTimersByTime(20 * 60_000);
  expect(ask).toHaveBeenCalledTimes(1);
});
