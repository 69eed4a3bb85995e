/*
 * Drives `GuideManager` through emitted replies and real pointer events, with a stub in place of
 * the overlay. The first tests follow three things that can differ: the number the server
 * confirmed, the last one requested, and whether the tutorial runs. The last one covers the go-to
 * hints.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { forgetPlayer } from '@/game/snapshot';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet, request } from '@/net';
import { GuideResponse, NetConst } from '@/protocol';
import { guide } from '@/ui';
import { GuideManager } from './GuideManager';
import { guideOverlay } from './guideOverlay';

const manager = GuideManager.instance;
const overlay = {
  setClose: vi.fn(),
  setActive: vi.fn(),
  openClick: vi.fn(),
  openClickParallelogram: vi.fn(),
  openClickArrow: vi.fn(),
  OpenDialogue: vi.fn(),
  OpenScroll: vi.fn(),
  OpenTap: vi.fn(),
};
/**
 * The confirmed chapter, then whether the tutorial runs.
 */
const state = () => [manager.GetGuideNum(), guide.running];
const fetched = (guideNum: number) =>
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({ guideNum }));
const saved = (guideNum: number, ok = 1) =>
  gameNet.emit(NetConst.User_setGuideNum_Reader, GuideResponse.create({ guideNum, ok }));

beforeAll(async () => {
  await startTestGame();
  guideOverlay.fill(overlay);
});
beforeEach(() => logIn());
afterEach(() => vi.restoreAllMocks());

it('moves on only when the server agrees, blocking touches meanwhile', () => {
  fetched(3);
  manager.user_setGuideNum(4);
  // Refused, so the number stays at 3 although 4 was requested.
  saved(4, 0);
  expect(overlay.setClose).toHaveBeenCalledWith(false);
  expect(state()).toEqual([3, true]);
  saved(4);
  expect(state()).toEqual([4, true]);
  saved(999);
  expect(state()).toEqual([999, false]);
});

it('repeats a number until the server has it, and never sends a lower one', () => {
  const save = vi.spyOn(request, 'user_setGuideNum');
  fetched(3);
  // The 4 is dropped because 5 has already been requested.
  for (const number of [5, 4]) manager.user_setGuideNum(number);
  saved(5, 0);
  manager.save();
  saved(5);
  manager.save();
  manager.user_setGuideNum(5);
  expect(save.mock.calls.flat()).toEqual([5, 5]);
});

it('tells the server after a reload what it has not heard', () => {
  const save = vi.spyOn(request, 'user_setGuideNum');
  fetched(3);
  manager.user_setGuideNum(4);
  forgetPlayer();
  // The server still says 3, but the device remembers 4, and the higher number wins.
  fetched(3);
  manager.save();
  saved(4);
  manager.save();
  expect(save.mock.calls.flat()).toEqual([4, 4]);
});

it('stays finished when the reply for an earlier chapter arrives late, and after a reload that came too soon', () => {
  const save = vi.spyOn(request, 'user_setGuideNum');
  fetched(3);
  manager.finish();
  // Confirms 4 while 999 is still requested, which must not start the tutorial again.
  saved(4);
  expect(overlay.setActive).toHaveBeenLastCalledWith(false);
  expect(guide.running).toBe(false);

  forgetPlayer();
  fetched(4);
  manager.save();
  expect([save.mock.calls.flat(), guide.running]).toEqual([[999, 999], false]);
  saved(999);
  forgetPlayer();
  // The confirmed 999 has cleared the device's copy, so the server's 4 now counts alone and the
  // tutorial runs.
  fetched(4);
  expect(guide.running).toBe(true);
});

// The box spans 100 to 200, so 99 is just outside. Moving 8 pixels counts as a drag for the mouse
// but not for a finger.
it.each([
  ['a press on the control', 'mouse', 150, 152, true],
  ['a finger that trembles on it', 'touch', 150, 158, true],
  ['a press beside it', 'mouse', 99, 99, false],
  ['a drag that starts on it', 'mouse', 150, 158, false],
])('a go-to hint meets %s', (_, pointerType, pressX, moveX, stays) => {
  manager.openGuideOFCanvas({ x: 0, y: 0, width: 10, height: 10 });
  // Replaces the first hint, whose watch must end, or a press at 150 would fall outside its box
  // and close the new one.
  manager.openGuideOFCanvas({ x: 100, y: 100, width: 100, height: 100 });
  // Hovering far away with no button down must not close the hint.
  document.body.dispatchEvent(new PointerEvent('pointermove', { clientX: 900, buttons: 0 }));
  document.body.dispatchEvent(new PointerEvent('pointerdown', { pointerType, clientX: pressX, clientY: 150 }));
  document.body.dispatchEvent(new PointerEvent('pointermove', { clientX: moveX, clientY: 150, buttons: 1 }));
  expect(guide.hinting).toBe(stays);
});
