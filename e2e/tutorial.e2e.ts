import type { RequestName } from '@/protocol';
import { range } from '@/rules/numbers';
import type { Lord } from '../sandbox/core';
import { buildingAt, guideOf, TUTORIAL_OVER } from '../sandbox/model';
import { expect, type Game, test } from './harness';
import { Pupil } from './harness/Pupil';
import { press } from './harness/pointer';

const NOVICE = { realm: 'novice', tutorial: true } as const;

async function enterAt(game: Game, chapter: number): Promise<Pupil> {
  const seed = (lord: Lord) => Object.assign(guideOf(lord), { chapter });
  await game.enter({ ...NOVICE, seed });
  return new Pupil(game);
}

async function reconnect(game: Game) {
  game.sandbox.cut(game.lord);
  await game.tap('CloseDialog/btn_sure');
  await expect(game.anchor('GuideDialog/mask')).toBeVisible();
  await game.inMain();
}

async function makeSkipGesture(game: Game) {
  const { width = 0 } = game.page.viewportSize() ?? {};
  for (const tap of range(1, 10)) await press(game.page, { x: tap % 2 === 1 ? 5 : width - 5, y: 5 });
}

async function expectFreePlay(game: Game) {
  await expect(game.screen('GuideDialog')).toBeEmpty();
  await game.tap('FiledMap/building', 0);
  await expect(game.screen('BuildingView')).toBeVisible();
  expect(guideOf(game.lord).chapter).toBe(TUTORIAL_OVER);
}

test('a new lord plays all the chapters, and is left alone afterwards', async ({ game }) => {
  test.setTimeout(900_000);
  await game.enter({ ...NOVICE, unsigned: true });
  await new Pupil(game, [0, 1, 3, 4, 5, 34, 57]).reach(TUTORIAL_OVER);

  expect(game.sandbox.argsOf('user_setGuideNum').flat()).toEqual([...range(1, 58), TUTORIAL_OVER]);
  expect(game.sandbox.argsOf('quest_awardMainQuest').flat()).toEqual(range(1, 23));
  expect(game.lord.name).toBe('云中子');
  await expect(game.anchor('MainView/fastmission')).toContainText('领取');

  await game.enter(NOVICE);
  await expectFreePlay(game);
});

test('a building, a battle and a held chapter go on after a reload or a lost connection', async ({ game }) => {
  test.setTimeout(300_000);
  const pupil = await enterAt(game, 5);

  await pupil.reach(6);
  await game.enter(NOVICE);
  await pupil.reach(8);
  await expect(game.anchor('GuideDialog/hole')).toBeVisible();
  game.sandbox.cut(game.lord);
  await expect(game.screen('CloseDialog')).toBeVisible();
  await game.advance(600_000);
  await game.tap('CloseDialog/btn_sure');

  await pupil.meet('HeroSelectListView');
  await game.enter(NOVICE);
  await pupil.meet('Fight');
  await reconnect(game);

  await pupil.meet('TreasureBoxDialog');
  expect(pupil.chapter).toBe(18);
  await reconnect(game);
  await pupil.reach(19);
  expect(game.sandbox.argsOf('quest_awardMainQuest').flat()).toEqual(range(1, 6));
});

test('the siege starts over after a lost connection, and is not played again once won', async ({ game }) => {
  test.setTimeout(300_000);
  const pupil = await enterAt(game, 2);
  await pupil.meet('SiegeAttackView');
  await reconnect(game);
  await pupil.reach(3);

  await game.enter(NOVICE);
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

test('only the hole takes taps and keys, and a refused number is sent again', async ({ game }) => {
  const pupil = await enterAt(game, 5);
  await pupil.meet('BuildView');
  await expect(game.anchor('GuideDialog/hole')).toBeVisible();
  await game.anchor('BuildView/list', 1).click({ force: true });
  await game.anchor('BuildView/list', 1).press('Enter');
  expect(game.sandbox.argsOf('building_newBuilding')).toEqual([]);

  game.sandbox.refuseNext('user_setGuideNum', '服务器繁忙');
  await game.page.keyboard.press('Tab');
  await game.page.keyboard.press('Enter');
  await game.toast('服务器繁忙');
  await pupil.reach(7);
  expect(buildingAt(game.lord, 1).level).toBe(1);
});

test('a refused building, claim, appointment or attack is led to once more', async ({ game }) => {
  test.setTimeout(300_000);
  const pupil = await enterAt(game, 5);
  const refused = ['building_newBuilding', 'quest_awardMainQuest', 'hero_deCommission', 'building_attack'] as const;
  for (const name of refused) game.sandbox.refuseNext(name, '服务器繁忙');

  await pupil.meet('Fight');
  await pupil.reach(13);
  const numbers = [6, 5, 6, 7, 6, 7, 8, 9, 10, 11, 12, 11, 12, 13];
  expect(game.sandbox.argsOf('user_setGuideNum').flat()).toEqual(numbers);
  await expect(game.anchor('MainView/fastmission')).toContainText('招募乡勇');
});

test('an order that is lost with the connection is led to once more, after a reconnect or a reload', async ({
  game,
}) => {
  test.setTimeout(600_000);
  const pupil = await enterAt(game, 5);
  const lose = async (name: RequestName, comeBack: 'reconnect' | 'reload') => {
    game.sandbox.site.standIns.set(name, () => void game.sandbox.cut(game.lord));
    await pupil.meet('CloseDialog');
    if (comeBack === 'reload') return game.enter(NOVICE);
    await game.tap('CloseDialog/btn_sure');
    await game.inMain();
  };
  await lose('building_newBuilding', 'reconnect');
  await lose('quest_awardMainQuest', 'reload');
  await lose('building_attack', 'reload');
  await pupil.reach(13);
  await lose('building_newBuilding', 'reload');
  await lose('quest_awardMainQuest', 'reconnect');
  await pupil.reach(30);
  await pupil.meet('Fight');
  await lose('exer_attack', 'reconnect');
  await lose('building_attack', 'reload');

  await pupil.reach(37);
  const replayed = [5, 6, 11, 13, 16, 30, 33];
  const numbers = range(5, 36).flatMap((n) => (replayed.includes(n) ? [n + 1, n, n + 1] : [n + 1]));
  expect(game.sandbox.argsOf('user_setGuideNum').flat()).toEqual(numbers);
});
