/*
 * These tests play the tutorial as a whole and then the ways in which it can be disturbed: a lost
 * connection, the skip gesture, a turned phone, taps beside the hole and a refused request. Apart
 * from the full run, each starts at a chapter written into the lord's guide. A Pupil then does
 * what the guide asks until a screen or chapter is reached, and the sandbox's record of requests
 * tells what the client really sent.
 */
import { ExceptionCode } from '@/protocol';
import { range } from '@/rules/numbers';
import { cellIndex } from '@/rules/world/MapConst';
import type { Lord } from '../sandbox/core';
import { buildingAt, guideOf, TUTORIAL_OVER } from '../sandbox/model';
import { fieldAt, takeField } from '../sandbox/model/world/fields';
import { expect, type Game, test } from './harness';
import { Pupil } from './harness/Pupil';
import { press } from './harness/pointer';

const NOVICE = { realm: 'novice', tutorial: true } as const;

async function enterAt(game: Game, chapter: number): Promise<Pupil> {
  const seed = (lord: Lord) => Object.assign(guideOf(lord), { chapter });
  await game.enter({ ...NOVICE, seed });
  return new Pupil(game);
}

/**
 * The mask is awaited before the main view, so that the caller goes on only when the guide is
 * running again.
 */
async function reconnect(game: Game) {
  game.sandbox.cut(game.lord);
  await game.tap('CloseDialog/btn_sure');
  await expect(game.anchor('GuideDialog/mask')).toBeVisible();
  await game.inMain();
}

/**
 * Taps the upper corners in turn, the odd ones on the left and the even ones on the right. In a
 * window 844 wide that is x = 5, 839, 5, 839 and so on.
 */
async function makeSkipGesture(game: Game) {
  const { width = 0 } = game.page.viewportSize() ?? {};
  for (const tap of range(1, 10)) await press(game.page, { x: tap % 2 === 1 ? 5 : width - 5, y: 5 });
}

/** Others plunder the field that the tutorial points at until nothing is left. */
async function useUpTarget(game: Game) {
  // The second and third arguments of the latest map request are taken as the target's place, so
  // the map must have been opened before.
  const [, x = 0, y = 0] = game.sandbox.argsOf('map_getMapData').at(-1) ?? [];
  for (const _ of range(1, fieldAt(game.lord.realm, { x, y })?.max ?? 0)) takeField(game.lord.realm, { x, y });
  await expect(game.anchor('MainMap/field', cellIndex({ x, y }))).toHaveCount(0);
}

/**
 * An empty guide could still cover the page, so a building is tapped as well: its view opens only
 * if nothing catches the tap.
 */
async function expectFreePlay(game: Game) {
  await expect(game.screen('GuideDialog')).toBeEmpty();
  await game.tap('FiledMap/building', 0);
  await expect(game.screen('BuildingView')).toBeVisible();
  expect(guideOf(game.lord).chapter).toBe(TUTORIAL_OVER);
}

test('a new lord plays all the chapters, and is left alone afterwards', async ({ game }) => {
  test.setTimeout(900_000);
  await game.enter({ ...NOVICE, unsigned: true });
  const pupil = new Pupil(game, [0, 1, 3, 4, 5, 34, 57]);
  await pupil.find('MainMap/target');
  // With its field gone, the guide has to find another target, or the pupil never gets to the next
  // screen.
  await useUpTarget(game);
  await pupil.meet('EnemyInfoResListView');
  await pupil.reach(TUTORIAL_OVER);

  // On a busy machine a number may be sent again before its answer has come.
  const saved = new Set(game.sandbox.argsOf('user_setGuideNum').flat());
  // A set keeps the order of first appearance. Repeats are forgiven, but a chapter that is left
  // out or comes too early still fails.
  expect([...saved]).toEqual([...range(1, 58), TUTORIAL_OVER]);
  // No set here: each quest must be claimed exactly once and in order.
  expect(game.sandbox.argsOf('quest_awardMainQuest').flat()).toEqual(range(1, 23));
  expect(game.lord.name).toBe('云中子');
  await expect(game.anchor('MainView/fastmission')).toContainText('领取');

  await game.enter(NOVICE);
  await expectFreePlay(game);
});

test('the siege starts over after a lost connection, and is not played again once won', { tag: '@contrary' }, async ({
  game,
}) => {
  test.setTimeout(300_000);
  const pupil = await enterAt(game, 2);
  await pupil.meet('SiegeAttackView');
  await reconnect(game);
  await pupil.reach(3);

  await game.enter(NOVICE);
  // The siege was won at chapter 3, so entering again moves the lord on without another battle.
  await expect.poll(() => pupil.chapter).toBe(4);
  await pupil.reach(6);
});

for (const [chapter, screen] of [
  [0, 'ChangeNameDialog'],
  [2, 'SiegeAttackView'],
] as const) {
  test(`the skip gesture leaves the game playable from ${screen}`, async ({ game }) => {
    const pupil = await enterAt(game, chapter);
    await pupil.meet(screen);
    await makeSkipGesture(game);
    await game.shot(`GuideDialog-skip-${chapter}`);
    await game.tapButton('GuideDialog', '跳过引导');
    await expectFreePlay(game);
  });
}

test('only the hole takes taps and keys, and the question of a refusal can be answered', async ({ game }) => {
  const pupil = await enterAt(game, 5);
  await pupil.find('FiledMap/building', 1);
  // The phone is held upright and turned back. What was pointed at must come into reach again.
  await game.page.setViewportSize({ width: 390, height: 844 });
  await game.page.setViewportSize({ width: 844, height: 390 });
  await pupil.meet('BuildView');
  await expect(game.anchor('GuideDialog/hole')).toBeVisible();
  // A forced click skips Playwright's own checks and lands on whatever covers the spot. Neither it
  // nor the key may reach the second entry.
  await game.anchor('BuildView/list', 1).click({ force: true });
  await game.anchor('BuildView/list', 1).press('Enter');
  expect(game.sandbox.argsOf('building_newBuilding')).toEqual([]);

  // Tab and Enter alone reach the building inside the hole. The refusal then opens a question,
  // which the pupil must be able to answer to get to chapter 7.
  game.sandbox.refuseNext('building_newBuilding', '工匠不足', ExceptionCode.BUILDING_REACH_LIMIT);
  await game.page.keyboard.press('Tab');
  await game.page.keyboard.press('Enter');
  await expect(game.screen('ConfirmDialog')).toBeVisible();
  await game.shot('GuideDialog-question');
  await pupil.reach(7);
  expect(buildingAt(game.lord, 1).level).toBe(1);
});
