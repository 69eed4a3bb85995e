/*
 * Plays the tutorial against imitated events and checks what the overlay shows and which chapter
 * numbers are sent. Server messages are emitted on `gameNet`, and what happens on screens goes
 * through `guide.report`. Each test gets a new Scope, Overlay and Tutorial after a fresh login,
 * and disposing of the scope ends their timers and listeners. Quests are pushed before `enterAt`,
 * since starting the tutorial picks the chapter at once.
 */
import { fireEvent } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { guideOverlay } from '@/game/guide/guideOverlay';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { forgetPlayer } from '@/game/snapshot';
import { logIn, startTestGame, TEST_FIEF_ID, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import { Scope } from '@/platform/Scope';
import {
  BuildingBean,
  BuildingConstants,
  BuildingUpdate,
  GuideResponse,
  MainQuestBean,
  NetConst,
  PlayerExerBean,
  QuestCountUpdate,
} from '@/protocol';
import { range } from '@/rules/numbers';
import { guide, screens } from '@/ui';
import { nameFault } from './nameLord';
import { Overlay } from './Overlay';
import { Tutorial } from './Tutorial';

const { NULL_BUILDING_TYPE, HOUSES_BUILDING_TYPE, NORMAL_BUILDING_STATUS, UPGRADE_BUILDING_STATUS } = BuildingConstants;

let scope: Scope;
let overlay: Overlay;
let tutorial: Tutorial;

/**
 * The spy has no implementation of its own, so the requests still run. Flattening their arguments
 * gives the chapter numbers in the order of sending.
 */
const sent = () => vi.mocked(request.user_setGuideNum).mock.calls.flat();
const showing = () => overlay.cue.value?.kind;
const tapOn = (screen: string, name: string, row?: number) => guide.report(screen, 'tap', { name, row });

/**
 * Answers as the server does once it has saved a number. The millisecond lets the chapter begin,
 * as its start is put off by a timer of 0.
 */
function confirm(guideNum: number) {
  gameNet.emit(NetConst.User_setGuideNum_Reader, GuideResponse.create({ guideNum }));
  vi.advanceTimersByTime(1);
}

function pushQuest(questId: number, finish: boolean) {
  const mainBean = MainQuestBean.create({ questId, finish });
  gameNet.emit(NetConst.QuestCountUpdate, QuestCountUpdate.create({ mainBean }));
  vi.advanceTimersByTime(1);
}

const plot = (position: number, type: number, status: number = NORMAL_BUILDING_STATUS) =>
  BuildingBean.create({ position, type, status });

function pushPlot(...values: Parameters<typeof plot>) {
  gameNet.emit(NetConst.BuildingUpdate, BuildingUpdate.create({ fiefId: TEST_FIEF_ID, building: plot(...values) }));
  vi.advanceTimersByTime(1);
}

/**
 * The saved number has to arrive before `start`, because a chapter is chosen from it.
 */
function enterAt(guideNum: number) {
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({ guideNum }));
  tutorial.start();
  vi.advanceTimersByTime(1);
}

/** The chapter whose step the overlay shows. */
function chapterShown(): number | undefined {
  const cue = overlay.front.value;
  if (!cue || !('step' in cue)) return undefined;
  const { txt } = cue.step;
  // Steps are recognized by their text. One that occurs in several chapters would count for the
  // first of them.
  return range(0, 58).find((chapter) => range(0, 45).some((n) => GuideData.instance.getStep(chapter, n)?.txt === txt));
}

/**
 * A longer text takes two rounds: the first tap completes it, the 500 ms end the pause, and the
 * second tap closes it. A text of a single character closes at the first. The loop ends at the
 * first cue that is no speech.
 */
function readOn() {
  for (let cue = overlay.cue.value; cue?.kind === 'speech'; cue = overlay.cue.value) {
    cue.reveal.tap();
    vi.advanceTimersByTime(500);
  }
}

beforeAll(() => startTestGame(QuestViewManager.instance));
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(request, 'user_setGuideNum');
  // Chapters begin only while a map is open, so one of the two has to seem so.
  vi.spyOn(screens, 'isOpen').mockImplementation((name) => name === 'FiledMap');
  forgetPlayer();
  // All that the chapters up to the last plot have him build and conquer.
  const buildings = [1, 2, 3, 9, 10, 11].map((position) => plot(position, HOUSES_BUILDING_TYPE));
  logIn({ fiefs: [testFief({ buildings })], playerExer: PlayerExerBean.create({ maxExerId: 3 }) });
  scope = new Scope();
  overlay = new Overlay(scope);
  tutorial = new Tutorial(overlay, scope);
  scope.add(guideOverlay.fill(overlay));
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
  // Stubbed, so that the last step leaves a record of the dialog without opening it.
  const open = vi.spyOn(screens, 'open').mockReturnValue();
  enterAt(0);
  readOn();
  // Spied on only after the opening texts, so the step of the first question is missing from the
  // calls. `first` puts it back at the head of the list.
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

// One character is too few and eight are too many for the range of 2 to 7. The last name has a
// fitting length and fails for its comma.
it.each([
  ['', '不能为空'],
  ['云', '2至7'],
  ['云中子云中子云中', '2至7'],
  ['云中，子', '特殊字符'],
])('the name "%s" is refused', (name, fault) => {
  expect(nameFault(name)).toContain(fault);
});

/**
 * Three events that have to come together before chapter 24 may be shown, in whatever order they
 * arrive.
 */
const NUMBER = () => confirm(24);
const CLOSING = () => guide.report('EquipHandleView', 'close');
const SUCCESS = () => pushQuest(9, true);

it.each([
  ['number, closing and success', [NUMBER, CLOSING, SUCCESS]],
  ['number, success and closing', [NUMBER, SUCCESS, CLOSING]],
  ['closing, success and number', [CLOSING, SUCCESS, NUMBER]],
  ['success, closing and number', [SUCCESS, CLOSING, NUMBER]],
])('praises a strengthening once it is saved, its screen closed and its quest fulfilled: %s', (_, events) => {
  pushQuest(9, false);
  enterAt(23);
  tapOn('EquipHandleView', 'btn_strength');
  const shown = events.map((event) => {
    event();
    vi.advanceTimersByTime(1);
    return chapterShown();
  });
  // After the first two events any other chapter may be showing, but not yet 24. The third must
  // bring it.
  expect([shown.slice(0, 2).includes(24), shown[2]]).toEqual([false, 24]);
});

it('begins a building chapter when its building is begun, and ends it when that stands', () => {
  pushPlot(9, NULL_BUILDING_TYPE);
  pushQuest(5, false);
  enterAt(13);
  tapOn('BuildView', 'list');
  confirm(14);
  // The tap on the list has already asked for 14. The push of the begun building, next, must send
  // nothing more.
  expect(sent()).toEqual([14]);
  pushPlot(9, HOUSES_BUILDING_TYPE, UPGRADE_BUILDING_STATUS);
  expect(sent()).toEqual([14]);
  guide.report('FiledMap', 'building', plot(9, HOUSES_BUILDING_TYPE));
  pushPlot(9, HOUSES_BUILDING_TYPE);
  guide.report('FiledMap', 'building', plot(9, HOUSES_BUILDING_TYPE));
  // Two reports of the building, one while its upgrade is the last thing pushed and one when it
  // stands, send 15 just once.
  expect(sent()).toEqual([14, 15]);
});

// The chapter shown may lie one before the saved number: with 24 saved, an undone deed of 23 leads
// back to 23. As it never lies beyond the saved number here, nothing is sent.
it.each([
  ['its reward waits', 12, true, 32, 32],
  ['the reward before has not been claimed', 11, true, 32, 31],
  ['the deed has not been done', 900, false, 24, 23],
  ['the deed has been done', 900, true, 24, 24],
])('takes up the tutorial where %s, whatever number the quest has', (_, questId, finish, saved, chapter) => {
  pushQuest(questId, finish);
  enterAt(saved);
  expect([sent(), chapterShown()]).toEqual([[], chapter]);
});

it.each([37, 40])(
  'passes from chapter %i over the last plot once that is won, but never goes back for it',
  (chapter) => {
    pushQuest(16, true);
    enterAt(chapter);
    // 41 is beyond the saved number, so it is sent first and not yet played. The overlay stays
    // blocked until the answer comes.
    expect([sent(), showing()]).toEqual([[41], 'block']);
    confirm(41);
    pushQuest(16, true);
    // Only a chapter higher than the one in play can begin, so the same quest, pushed again,
    // changes nothing.
    expect([sent(), chapterShown()]).toEqual([[41], 41]);
  },
);

// The tap asks for 13, but the answer is 999. The tutorial then takes down its cue instead of
// playing on.
it('ends when the server says that it is over', () => {
  pushQuest(4, true);
  enterAt(12);
  tapOn('MainView', 'fastmission');
  confirm(999);
  expect([sent(), showing(), tutorial.skippable.value]).toEqual([[13], undefined, false]);
});

it.each([
  ['ten taps from side to side', 'LRLRLRLRLR', true],
  ['taps elsewhere in between', 'LRLMMRRLRLRLR', true],
  ['a start on the right', 'RLRLRLRLRL', false],
  ['a pause', 'LRLR-LRLRLR', false],
])('the skip gesture meets %s', (_, taps, made) => {
  enterAt(4);
  // Taps 900 ms apart stay within the patience of 1000, while a dash uses it up. L and R fall on
  // the edges and anything else at 960, between them. In the third row the first R misses, so its
  // ten taps count only nine.
  for (const side of taps) {
    if (side !== '-') fireEvent.pointerUp(document.body, { clientX: { L: 200, R: 1720 }[side] ?? 960 });
    vi.advanceTimersByTime(side === '-' ? 1000 : 900);
  }
  expect(tutorial.skippable.value).toBe(made);
});

it('keeps its place in the tavern when the offer is renewed', () => {
  pushQuest(22, false);
  enterAt(53);
  readOn();
  guide.report('HeroClassifyView', 'open');
  guide.report('HeroIncludingView', 'open');
  tapOn('HeroIncludingView', 'list', 0);
  // The same screen opening a second time must leave the step at 4, where he already was.
  guide.report('HeroIncludingView', 'open');
  expect(GuideManager.instance.GetGuideIndex()).toBe(4);
});
