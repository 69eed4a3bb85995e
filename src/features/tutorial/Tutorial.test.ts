import { fireEvent } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { guideOverlay } from '@/game/guide/guideOverlay';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import { Scope } from '@/platform/Scope';
import {
  BuildingBean,
  GuideResponse,
  MainQuestBean,
  MainQuestResponse,
  NetConst,
  PlayerExerBean,
  PlayerLockExerBean,
  QuestCountUpdate,
} from '@/protocol';
import { guide, screens } from '@/ui';
import { nameFault } from './nameLord';
import { Overlay } from './Overlay';
import { Tutorial } from './Tutorial';

let scope: Scope;
let overlay: Overlay;
let tutorial: Tutorial;

const sent = () => vi.mocked(request.user_setGuideNum).mock.calls.flat();
const showing = () => overlay.cue.value?.kind;
const tapOn = (screen: string, name: string, row?: number) => guide.report(screen, 'tap', { name, row });

function confirm(guideNum: number, ok = 1) {
  gameNet.emit(NetConst.User_setGuideNum_Reader, GuideResponse.create({ guideNum, ok, errorMsg: '繁忙' }));
  vi.advanceTimersByTime(1);
}

function pushQuest(questId: number, finish: boolean) {
  const mainBean = MainQuestBean.create({ questId, finish });
  gameNet.emit(NetConst.QuestCountUpdate, QuestCountUpdate.create({ mainBean }));
}

function loadScene() {
  scope = new Scope();
  overlay = new Overlay(scope);
  tutorial = new Tutorial(overlay, scope);
  scope.add(guideOverlay.fill(overlay));
}

function enterAt(guideNum: number) {
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({ guideNum }));
  tutorial.start();
  guide.report('FiledMap', 'open');
  vi.advanceTimersByTime(1);
}

function readOn() {
  for (let cue = overlay.cue.value; cue?.kind === 'speech'; cue = overlay.cue.value) {
    cue.reveal.tap();
    vi.advanceTimersByTime(500);
  }
}

beforeAll(() => startTestGame(QuestViewManager.instance, PlotUnlockManager.instance));
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(request, 'user_setGuideNum');
  logIn();
  pushQuest(1, false);
  GuideManager.instance.unanswered = undefined;
  loadScene();
});
afterEach(() => {
  scope.dispose();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  { picks: [2], steps: [6] },
  { picks: [0, 0, 1, 0], steps: [6, 7, 13, 8, 16, 9, 19] },
  { picks: [1, 2, 0, 0], steps: [6, 8, 14, 9, 18, 7, 19] },
  { picks: [3, 0, 1], steps: [6, 9, 15, 7, 17] },
])('the opening questions lead through $steps to the name dialog', ({ picks, steps }) => {
  const open = vi.spyOn(screens, 'open').mockReturnValue();
  enterAt(0);
  readOn();
  const entered = vi.spyOn(GuideManager.instance, 'SetGuideIndex');
  const first = GuideManager.instance.GetGuideIndex();
  for (const pick of picks) {
    const cue = overlay.cue.value;
    if (cue?.kind === 'choice') cue.choose(pick);
    readOn();
  }
  expect([first, ...entered.mock.calls.flat()]).toEqual(steps);
  expect(open.mock.calls.map(([name]) => name)).toEqual(['ChangeNameDialog']);
});

it.each([
  ['', '不能为空'],
  ['云', '2至7'],
  ['云中子云中子云中', '2至7'],
  ['云中，子', '特殊字符'],
])('the name "%s" is refused', (name, fault) => {
  expect(nameFault(name)).toContain(fault);
});

it.each([
  ['before', [() => confirm(24), () => guide.report('EquipHandleView', 'close')]],
  ['after', [() => guide.report('EquipHandleView', 'close'), () => confirm(24)]],
])('a held chapter whose number comes %s the last screen closes waits for both', (_, [first, second]) => {
  const step = () => overlay.cue.value?.kind === 'pointer' && overlay.cue.value.step;
  enterAt(23);
  tapOn('EquipHandleView', 'btn_strength');
  first?.();
  vi.advanceTimersByTime(1);
  expect(step()).not.toBe(GuideData.instance.getStep(24, 0));
  expect(showing()).not.toBe('speech');
  second?.();
  vi.advanceTimersByTime(1);
  expect(step()).toBe(GuideData.instance.getStep(24, 0));
});

it('does not take the arrival of a building chapter for its building being finished', () => {
  enterAt(13);
  confirm(14);
  expect(sent()).toEqual([]);
});

it('lets the quest button end chapter 32 only with quest 12', () => {
  enterAt(32);
  tapOn('MainView', 'fastmission');
  expect([sent(), showing()]).toEqual([[], 'pointer']);
  pushQuest(12, true);
  tapOn('MainView', 'fastmission');
  expect([sent(), showing()]).toEqual([[33], 'block']);
});

it('passes over the last plot once its quest is done, but never goes back for it', () => {
  pushQuest(16, true);
  enterAt(40);
  expect([sent(), showing()]).toEqual([[41], 'block']);
  confirm(41);
  pushQuest(16, true);
  expect([sent(), showing()]).toEqual([[41], 'pointer']);
});

it('sends a refused number once more, and then offers to skip', () => {
  enterAt(3);
  confirm(4, 0);
  expect([sent(), tutorial.skippable.value]).toEqual([[4, 4], false]);
  confirm(4, 0);
  expect([sent(), tutorial.skippable.value]).toEqual([[4, 4], true]);
});

it('plays a chapter again when its order is refused, and offers to skip at the second refusal', () => {
  const claimInVain = () => {
    tapOn('MainView', 'fastmission');
    confirm(13);
    gameNet.emit(NetConst.Quest_awardMainQuest_Reader, MainQuestResponse.create({ ok: 0 }));
    vi.advanceTimersByTime(1);
    confirm(12);
  };
  enterAt(12);
  claimInVain();
  expect([sent(), showing(), tutorial.skippable.value]).toEqual([[13, 12], 'pointer', false]);
  claimInVain();
  expect([sent(), showing(), tutorial.skippable.value]).toEqual([[13, 12, 13, 12], 'pointer', true]);
});

it.each([
  { order: 'a claim that was lost', chapter: 12, questId: 1, finish: true, numbers: [13, 12] },
  { order: 'a claim that arrived', chapter: 12, questId: 2, finish: false, numbers: [13] },
  { order: 'a strengthening that was lost', chapter: 23, questId: 1, finish: false, numbers: [24, 23] },
  { order: 'a strengthening that arrived', chapter: 23, questId: 1, finish: true, numbers: [24] },
])('after a lost connection, $order leads to the numbers $numbers', ({ chapter, questId, finish, numbers }) => {
  enterAt(chapter);
  if (chapter === 12) tapOn('MainView', 'fastmission');
  else {
    guide.report('EquipHandleView', 'open');
    tapOn('EquipHandleView', 'toggle1');
    tapOn('EquipHandleView', 'list', 0);
    const cue = overlay.cue.value;
    if (cue?.kind === 'pointer') cue.tapped?.();
    tapOn('EquipHandleView', 'btn_strength');
  }
  confirm(chapter + 1);
  scope.dispose();
  loadScene();
  enterAt(chapter + 1);
  pushQuest(questId, finish);
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({ guideNum: chapter + 1 }));
  expect(sent()).toEqual(numbers);
});

it.each([
  { battle: 'an exercise that never began', chapter: 30, nextStage: 2, numbers: [30] },
  { battle: 'an exercise that was won', chapter: 30, nextStage: 3, numbers: [] },
  { battle: 'an attack that never began', chapter: 33, t8: '3003', beaten: 3002, numbers: [33] },
  { battle: 'an attack that opened its plot', chapter: 33, beaten: 3003, numbers: [] },
  { battle: 'an attack that won one stage of two', chapter: 33, t8: '3003,3004', beaten: 3003, numbers: [] },
])('at the next login, $battle leads to the numbers $numbers', ({ chapter, nextStage, t8, beaten, numbers }) => {
  GuideManager.instance.unanswered = { chapter, questId: undefined };
  logIn({
    playerExer: PlayerExerBean.create({ maxExerId: nextStage }),
    playerLockExer: PlayerLockExerBean.create({ maxExerId: beaten }),
    fiefs: [testFief({ buildings: [BuildingBean.create({ position: 11, t8 })] })],
  });
  enterAt(chapter + 1);
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({ guideNum: chapter + 1 }));
  expect(sent()).toEqual(numbers);
});

it('offers to skip while there has long been nothing to tap', () => {
  enterAt(12);
  tapOn('MainView', 'fastmission');
  vi.advanceTimersByTime(14_000);
  expect(tutorial.skippable.value).toBe(false);
  vi.advanceTimersByTime(1000);
  expect(tutorial.skippable.value).toBe(true);
  confirm(13);
  expect([showing(), tutorial.skippable.value]).toEqual(['speech', false]);
});

it('asks for the saved number before going on, if the last one was never confirmed', () => {
  const ask = vi.spyOn(request, 'user_getGuideNum');
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({ guideNum: 12 }));
  GuideManager.instance.user_setGuideNum(13);
  tutorial.start();
  guide.report('FiledMap', 'open');
  vi.advanceTimersByTime(1);
  expect([ask.mock.calls.length, showing()]).toEqual([1, 'block']);
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({ guideNum: 13 }));
  vi.advanceTimersByTime(1);
  expect(showing()).toBe('speech');
});

it.each([
  ['ten taps from side to side', 'LRLRLRLRLR', true],
  ['taps elsewhere in between', 'LRLMMRRLRLRLR', true],
  ['a start on the right', 'RLRLRLRLRL', false],
  ['a pause', 'LRLR-LRLRLR', false],
])('the skip gesture meets %s', (_, taps, made) => {
  enterAt(4);
  for (const side of taps) {
    if (side !== '-') fireEvent.pointerUp(document.body, { clientX: { L: 200, R: 1720 }[side] ?? 960 });
    vi.advanceTimersByTime(side === '-' ? 1000 : 900);
  }
  expect(tutorial.skippable.value).toBe(made);
});

it('keeps its place in the tavern when the offer is renewed', () => {
  enterAt(53);
  readOn();
  guide.report('HeroClassifyView', 'open');
  guide.report('HeroIncludingView', 'open');
  tapOn('HeroIncludingView', 'list', 0);
  guide.report('HeroIncludingView', 'open');
  expect(GuideManager.instance.GetGuideIndex()).toBe(4);
});
