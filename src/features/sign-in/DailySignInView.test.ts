/*
 * Drives the sign-in calendar by emitting server replies by hand, and checks the day count and the
 * sign request.
 */
import { act } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { DailySignInManager } from '@/game/activities/DailySignInManager';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { NetConst, OK_DEFAULT, SignDayBean, SignResponse, SignResultResponse, signinStatus } from '@/protocol';
import * as screens from './screens';

stageScreens(screens);

it('counts the signed days anew when a chest is refused: a new month may have begun', () => {
  // Replies with a calendar of a single day, which is also today.
  const tellDay = (isget: number) => {
    const daylist = [SignDayBean.create({ id: 1, isget })];
    gameNet.emit(NetConst.Quest_getSignRes_Reader, SignResponse.create({ nowDay: 1, daylist }));
  };
  logIn();
  DailySignInManager.instance.openCalendar();
  act(() => tellDay(signinStatus.yes));
  expect(shown('DailySignInView')).toContain('1 天');
  // The refusal must come first: it makes the view ask for the calendar, and the second reply is
  // then taken as the answer.
  act(() => {
    gameNet.emit(NetConst.Quest_signBao_Reader, SignResultResponse.create({ ok: OK_DEFAULT + 1 }));
    tellDay(signinStatus.no);
  });
  expect(shown('DailySignInView')).toContain('0 天');
});

it('signs today for whoever closes the calendar at once', () => {
  const sign = vi.spyOn(request, 'quest_sign');
  logIn();
  DailySignInManager.instance.openCalendar();
  const daylist = [SignDayBean.create({ id: 1, isget: signinStatus.no })];
  act(() => gameNet.emit(NetConst.Quest_getSignRes_Reader, SignResponse.create({ nowDay: 1, daylist })));
  // Closes the view before the delay of the automatic sign-in has passed.
  tap('关闭');
  // Exactly once: closing signs and also cancels the timer, which would otherwise sign again.
  expect(sign).toHaveBeenCalledOnce();
});
