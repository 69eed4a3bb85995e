import { fireEvent } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { guideOverlay } from '@/game/guide/guideOverlay';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet, request } from '@/net';
import { Scope } from '@/platform/Scope';
import {
  CommonResponse,
  GuideResponse,
  type LoginInfoResponse,
  MainQuestBean,
  MainQuestResponse,
  NetConst,
  PlayerEquipBean,
  QuestCountUpdate,
} from '@/protocol';
import { range } from '@/rules/numbers';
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

/** The page is opened again, or the connection is. */
function reload(guideNum: number) {
  scope.dispose();
  loadScene();
  enterAt(guideNum);
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({ guideNum }));
  vi.advanceTimersByTime(1);
}

/** The chapter whose step the overlay shows. */
function chapterShown(): number | undefined {
  const cue = overlay.front.value;
  if (!cue || !('step' in cue)) return undefined;
  return range(0, 58).find((chapter) => range(0, 45).some((n) => GuideData.instance.getStep(chapter, n) === cue.step));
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
  GuideManager.instance.order = undefined;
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

it('plays a chapter again when its order is refused, says nothing to the server, and offers to skip the second time', () => {
  const claimInVain = () => {
    tapOn('MainView', 'fastmission');
    confirm(13);
    gameNet.emit(NetConst.Quest_awardMainQuest_Reader, MainQuestResponse.create({ ok: 0 }));
    vi.advanceTimersByTime(1);
  };
  enterAt(12);
  claimInVain();
  expect([sent(), chapterShown(), tutorial.skippable.value]).toEqual([[13], 12, false]);
  claimInVain();
  expect([sent(), chapterShown(), tutorial.skippable.value]).toEqual([[13], 12, true]);
  reload(13);
  expect([sent(), chapterShown()]).toEqual([[13], 12]);
  tapOn('MainView', 'fastmission');
  gameNet.emit(NetConst.Quest_awardMainQuest_Reader, MainQuestResponse.create({}));
  vi.advanceTimersByTime(1);
  expect([sent(), chapterShown()]).toEqual([[13], 13]);
});

const claim = () => tapOn('MainView', 'fastmission');
const forge = () => tapOn('EquipHandleView', 'btn_compose');
const strengthen = () => tapOn('EquipHandleView', 'btn_strength');
const attack = () => tapOn('HeroSelectListView', 'btn_attack');
const replaceGear = () => tapOn('HeroEquipReplaceView', 'btn_replace');
const piece = PlayerEquipBean.create({ id: 1 });
const wearing = (worn: number) => ({
  equips: [1, 2].map((id) => PlayerEquipBean.create({ id, heroId: id === worn ? 7 : 0 })),
});

interface Lost {
  order: string;
  chapter: number;
  give(): void;
  before?: Partial<LoginInfoResponse>;
  /** What the next login finds. */
  quest?: number;
  state?: Partial<LoginInfoResponse>;
  resumes: number;
}

it.each<Lost>([
  { order: 'a claim that left its quest', chapter: 12, give: claim, resumes: 12 },
  { order: 'a claim that removed its quest', chapter: 12, give: claim, quest: 2, resumes: 13 },
  { order: 'a forging without a piece', chapter: 17, give: forge, resumes: 17 },
  { order: 'a forging that gave a piece', chapter: 17, give: forge, state: { equips: [piece] }, resumes: 18 },
  {
    order: 'gear that took the place of other gear',
    chapter: 19,
    give: replaceGear,
    before: wearing(1),
    state: wearing(2),
    resumes: 20,
  },
  { order: 'an attack that took no stage', chapter: 29, give: attack, resumes: 29 },
  { order: 'a strengthening, which may fail without a trace,', chapter: 23, give: strengthen, resumes: 24 },
])(
  'after a lost connection, $order leads to chapter $resumes',
  ({ chapter, give, before, quest = 1, state, resumes }) => {
    logIn(before);
    pushQuest(1, true);
    enterAt(chapter);
    give();
    confirm(chapter + 1);
    logIn(state);
    pushQuest(quest, true);
    reload(chapter + 1);
    expect([sent(), chapterShown()]).toEqual([[chapter + 1], resumes]);
  },
);

it('never leads again to an order that was accepted, whatever was tapped since', () => {
  enterAt(17);
  forge();
  confirm(18);
  gameNet.emit(NetConst.Mall_exchangeMallItem_Reader, CommonResponse.create({}));
  guide.report('TreasureBoxDialog', 'close');
  tapOn('EquipHandleView', 'btn_close');
  reload(18);
  expect(chapterShown()).toBe(18);
});

it('goes on from the last plot at the start of the scene, and from any chapter before', () => {
  pushQuest(16, true);
  enterAt(37);
  confirm(41);
  expect([sent(), chapterShown()]).toEqual([[41], 41]);
});

it('ends when the server says that it is over', () => {
  enterAt(12);
  tapOn('MainView', 'fastmission');
  confirm(999);
  expect([sent(), showing(), tutorial.skippable.value]).toEqual([[13], undefined, false]);
});

it('lets the question of a refusal be answered, and plays the chapter again afterwards', () => {
  enterAt(12);
  tapOn('MainView', 'fastmission');
  confirm(13);
  gameNet.emit(NetConst.Quest_awardMainQuest_Reader, MainQuestResponse.create({ ok: 30 }));
  guide.report('ConfirmDialog', 'open');
  vi.advanceTimersByTime(1000);
  expect([overlay.front.value?.kind, chapterShown()]).toEqual(['pointer', undefined]);
  guide.report('ConfirmDialog', 'close');
  vi.advanceTimersByTime(1);
  expect([sent(), chapterShown()]).toEqual([[13], 12]);
});

it('does not take a hero for appointed whose troops have just been refused', () => {
  enterAt(9);
  readOn();
  guide.report('HeroTroopView', 'rows', []);
  tapOn('HeroTroopView', 'list', 0);
  tapOn('HeroTroopView', 'btn_sure');
  gameNet.emit(NetConst.Hero_setTroop_Reader, CommonResponse.create({ ok: 0 }));
  guide.report('FormationManager', 'placed');
  vi.advanceTimersByTime(2);
  expect([sent(), chapterShown()]).toEqual([[], 9]);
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
