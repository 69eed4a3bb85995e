import { ExceptionCode, type RequestName } from '@/protocol';
import { range } from '@/rules/numbers';
import { cellIndex } from '@/rules/world/MapConst';
import { type Lord, refuse } from '../sandbox/core';
import { buildingAt, guideOf, pay, resourcesOf, TUTORIAL_OVER } from '../sandbox/model';
import { addWounded } from '../sandbox/model/fief/troops';
import { fieldAt, takeField } from '../sandbox/model/world/fields';
import { expect, type Game, test } from './harness';
import { Pupil } from './harness/Pupil';
import { press } from './harness/pointer';

const BUSY = '服务器繁忙';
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

/** Others plunder the field that the tutorial points at until nothing is left. */
async function useUpTarget(game: Game) {
  const [, x = 0, y = 0] = game.sandbox.argsOf('map_getMapData').at(-1) ?? [];
  for (const _ of range(1, fieldAt(game.lord.realm, { x, y })?.max ?? 0)) takeField(game.lord.realm, { x, y });
  await expect(game.anchor('MainMap/field', cellIndex({ x, y }))).toHaveCount(0);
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
  const pupil = new Pupil(game, [0, 1, 3, 4, 5, 34, 57]);
  await pupil.find('MainMap/target');
  await useUpTarget(game);
  await pupil.meet('EnemyInfoResListView');
  await pupil.reach(TUTORIAL_OVER);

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

test('the siege starts over after a lost connection, and is not played again once won', { tag: '@contrary' }, async ({
  game,
}) => {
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
  await pupil.find('FiledMap/building', 1);
  // The phone is held upright and turned back. What was pointed at must come into reach again.
  await game.page.setViewportSize({ width: 390, height: 844 });
  await game.page.setViewportSize({ width: 844, height: 390 });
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
  game.sandbox.refuseNext('building_newBuilding', BUSY, ExceptionCode.BUILDING_REACH_LIMIT);
  game.sandbox.refuseNext('quest_awardMainQuest', BUSY);
  game.sandbox.refuseNext('building_attack', BUSY);
  game.sandbox.site.standIns.set('hero_deCommission', () => {
    // At the next attempt the hero gets his place without his troops.
    game.sandbox.refuseNext('hero_setTroop', BUSY);
    refuse(BUSY);
  });

  await pupil.meet('ConfirmDialog');
  await game.shot('GuideDialog-question');
  await pupil.meet('Fight');
  await pupil.reach(13);
  expect(game.sandbox.argsOf('user_setGuideNum').flat()).toEqual(range(6, 13));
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

  await pupil.reach(36);
  pay(game.lord, { copper: resourcesOf(game.lord).copper });
  await pupil.reach(38);
  expect(game.sandbox.argsOf('hero_persuadeHero')).toEqual([]);
  expect(game.sandbox.argsOf('user_setGuideNum').flat()).toEqual(range(6, 38));
});

test('the question of the hospital goes when the last of the wounded heal before its answer', async ({ game }) => {
  const seed = (lord: Lord) => {
    guideOf(lord).chapter = 34;
    addWounded(lord, 1, 40);
  };
  await game.enter({ ...NOVICE, seed });
  const pupil = new Pupil(game);
  await pupil.meet('ConfirmDialog');
  game.sandbox.answerNext('troop_getInjureTroopsTime', { troops: [] });
  await game.advance(60_000);
  await expect(game.screen('ConfirmDialog')).toHaveCount(0);
  await pupil.reach(36);
  expect(game.sandbox.argsOf('troop_cureAllInjureTroops')).toEqual([]);
});
