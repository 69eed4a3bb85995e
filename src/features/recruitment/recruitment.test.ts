/*
 * Plays through the tavern and the prison on their screens, feeding in server replies and pushes
 * as events and watching the requests with spies. Each test logs in with its own heroes before it
 * opens a view, and moves a fake clock by hand.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, expect, it, vi } from 'vitest';
import { HeroViewManager } from '@/game/heroes/HeroViewManager';
import { TimeManager } from '@/game/TimeManager';
import { logIn, TEST_FIEF_ID, testFief } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  CommonResponse,
  GeneralConstants,
  HeroBean,
  HeroConstants,
  HeroUpdate,
  HireHerosResponse,
  NetConst,
  ServerTimeResponse,
} from '@/protocol';
import { HOUR_MS, MINUTE_MS } from '@/rules/time';
import { closeView, openView, PanelConst } from '@/ui';
import * as screens from './screens';

const { HERO_STATUS_MY_CAPTIVE, HERO_STATUS_LEGEION_CAPTIVE } = HeroConstants;
/** What a lord of level 1 can keep. */
const PLACES = 5;

stageScreens(screens);
beforeAll(() => HeroViewManager.instance.init());

const hero = (id: number, values: Partial<HeroBean> = {}) =>
  HeroBean.create({ id, name: `将${id}`, quality: 1, ...values });
const serving = (count: number) => Array.from({ length: count }, (_, index) => hero(index + 1));
const offer = (...heros: HeroBean[]) =>
  act(() => {
    gameNet.emit(NetConst.Hero_getHireHeros_Reader, HireHerosResponse.create({ heros }));
    openView(PanelConst.HeroIncludingView);
  });
const wait = (ms: number) => act(() => void vi.advanceTimersByTime(ms));

function logInWith(heros: HeroBean[]) {
  logIn({ fiefs: [testFief({ heros })] });
  // Ties the game's time to Date.now, so advancing the fake timers also moves the times that the
  // game compares.
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(Date.now);
}

it('hires the hero whom the confirmation named, though the offer has changed since', () => {
  const hire = vi.spyOn(request, 'hero_hireHero');
  // Four serve and one is a captive, so the fifth place is still free.
  logInWith([...serving(PLACES - 1), hero(9, { status: HERO_STATUS_MY_CAPTIVE })]);
  // Hero 22 has the higher growth and so stands first, where the selection starts.
  offer(hero(21, { growth: 50 }), hero(22, { growth: 60 }));
  tap('立即招募');
  offer(hero(23));
  tap(/确\s*[定认]/);
  expect(hire).toHaveBeenCalledExactlyOnceWith(TEST_FIEF_ID, 22);
});

it('refuses to hire from an empty offer or into a full roster', () => {
  logInWith(serving(PLACES));
  // The empty offer causes the first refusal and the full roster the second; neither may reach a
  // confirmation.
  offer();
  tap('立即招募');
  offer(hero(21));
  tap('立即招募');
  expect(shown('Toasts')).toMatch(/请选择招募的将领.*武将的名额已满/);
  expect(shown('ConfirmDialog')).toBeUndefined();
});

it('asks again a second after an offer that has already run out, and only once', () => {
  const ask = vi.spyOn(request, 'hero_getHireHeros');
  logInWith([]);
  // Neither offer names any seconds, so both have run out on arrival, yet together they may cause
  // only one request.
  offer();
  offer();
  wait(999);
  expect(ask).not.toHaveBeenCalled();
  // No answer is given during this minute, and the request must not be repeated meanwhile.
  wait(MINUTE_MS);
  expect(ask).toHaveBeenCalledOnce();
});

it('renews its offer as soon as the phone wakes, and does not open by that answer', () => {
  const renew = vi.spyOn(request, 'hero_getHireHeros');
  const answer = (id: number) =>
    act(() => {
      const reply = HireHerosResponse.create({ heros: [hero(id)], seconds: 3600 });
      gameNet.emit(NetConst.Hero_getHireHeros_Reader, reply);
    });
  logInWith([]);
  act(() => HeroViewManager.instance.openTavern());
  answer(21);
  // Moves the clock without firing any timer, as when a phone sleeps; the next second's tick has
  // to notice the lost hour.
  vi.setSystemTime(Date.now() + HOUR_MS);
  wait(1000);
  // One request came from opening the tavern, the other from the renewal.
  expect(renew).toHaveBeenCalledTimes(2);
  answer(22);
  expect(shown('HeroIncludingView')).toContain('将22');

  wait(HOUR_MS);
  expect(renew).toHaveBeenCalledTimes(3);
  // The view closes while the third request is still unanswered, so that answer must not bring it
  // back.
  act(() => closeView(PanelConst.HeroIncludingView));
  answer(23);
  expect(shown('HeroIncludingView')).toBeUndefined();
});

it("lets nobody release a legion's captive, nor persuade him while he is on display", () => {
  const persuade = vi.spyOn(request, 'hero_persuadeLegionHero');
  // Ten minutes have passed and 20:00 is shown as left, so a display lasts thirty minutes.
  logInWith([hero(1), hero(2, { status: HERO_STATUS_LEGEION_CAPTIVE, inLegionTime: Date.now() - 10 * MINUTE_MS })]);
  act(() => openView(PanelConst.HeroCaptureView, { heroType: HERO_STATUS_LEGEION_CAPTIVE }));
  expect(shown('HeroCaptureView')).toContain('20:00');
  expect(shown('HeroCaptureView')).not.toContain('释 放');
  tap('执 行');
  expect(shown('Toasts')).toContain('展示期结束后可劝降');

  wait(20 * MINUTE_MS);
  tap('执 行');
  tap('劝 降');
  // The loop only counts: two replies with the server's time are needed before the price appears.
  for (const _ of ['asked after the long wait', 'asked before the price'])
    act(() => gameNet.emit(NetConst.User_serverTime_Reader, ServerTimeResponse.create()));
  expect(shown('HeroMoneyDialog')).toContain('1000军团币');
  tap('立刻劝降');
  expect(persuade).toHaveBeenCalledExactlyOnceWith(TEST_FIEF_ID, 2, 1);
});

it('tells how each release went, though the prison has closed ahead of the replies', () => {
  const captives = [2, 3].map((id) => hero(id, { status: HERO_STATUS_MY_CAPTIVE }));
  vi.spyOn(request, 'hero_release');
  logInWith(captives);
  act(() => openView(PanelConst.HeroCaptureView, { heroType: HERO_STATUS_MY_CAPTIVE }));
  // Both releases are confirmed before any reply, and both captives stay listed because only a
  // push removes them.
  for (const { id } of captives) {
    fireEvent.click(screen.getAllByText(`将${id}`)[0] as Element);
    tap('释 放');
    tap(/确\s*[定认]/);
  }
  // The removals empty the list, which closes the prison before either reply arrives.
  for (const herBean of captives) {
    const push = HeroUpdate.create({ herBean, updateType: GeneralConstants.REMOVE_CHANGE_TYPE });
    act(() => gameNet.emit(NetConst.HeroUpdate, push));
  }
  expect(shown('HeroCaptureView')).toBeUndefined();
  // Replies are matched to requests in order: the error belongs to hero 2, and the empty reply, a
  // success, to hero 3.
  for (const reply of [{ ok: 0, errorMsg: '看守不放人' }, {}]) {
    act(() => gameNet.emit(NetConst.Hero_release_Reader, CommonResponse.create(reply)));
  }
  expect(shown('Toasts')).toContain('看守不放人');
  expect(shown('Toasts')).toContain('你已成功将将3释放');
  expect(shown('Toasts')).not.toContain('将2释放');
});

it('keeps its captive, and its persuader until he leaves, and then takes the first who is at hand', () => {
  const away = { status: HeroConstants.HERO_STATUS_MAP_SEND };
  const update = (id: number, values: Partial<HeroBean> = {}) => {
    const herBean = hero(id, { fiefId: TEST_FIEF_ID, ...values });
    const push = HeroUpdate.create({ herBean, fiefId: TEST_FIEF_ID, updateType: GeneralConstants.UPDATE_CHANGE_TYPE });
    act(() => gameNet.emit(NetConst.HeroUpdate, push));
    return shown('HeroCaptureView');
  };
  const captives = [3, 4].map((id) => hero(id, { status: HERO_STATUS_MY_CAPTIVE }));
  // Both possible persuaders are away, so the prison opens without one.
  logInWith([hero(1, away), hero(2, away), ...captives]);
  act(() => openView(PanelConst.HeroCaptureView, { heroType: HERO_STATUS_MY_CAPTIVE }));
  expect(shown('HeroCaptureView')).toContain('没有劝降的武将');
  fireEvent.click(screen.getByText('将4'));

  expect(update(2)).toContain('将2');
  // Hero 1 comes back into a row ahead of hero 2, but the choice stays with hero 2 and not with
  // the row.
  expect(update(1)).toContain('将2');
  // When the chosen persuader leaves, the first one at hand takes over, here hero 1.
  expect(update(2, away)).toContain('将1');
  tap('执 行');
  // The captive picked at the start, hero 4, has outlasted all the updates.
  expect(shown('HeroCapitulateView')).toMatch(/将4.*将1/);
});
