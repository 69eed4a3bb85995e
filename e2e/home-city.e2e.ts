import { BuildingConstants, HeroConstants } from '@/protocol';
import { Plot, Portal } from '@/rules/buildings/places';
import type { Lord } from '../sandbox/core';
import {
  campsOf,
  clearStage,
  fiefOf,
  firstBuildings,
  heroesOf,
  ladderOf,
  NO_PLOT_STAGE,
  putBuilding,
  removeHero,
  routCamp,
} from '../sandbox/model';
import { expect, test } from './harness';
import type { Game } from './harness/Game';
import { bringIntoView, centreOf } from './harness/pointer';

const BUILDING = 'FiledMap/building';

/** A new lord's fief, without the tutorial that would hold the map still. */
function startOver(lord: Lord) {
  fiefOf(lord).buildings = firstBuildings();
  Object.assign(ladderOf(lord), { nextStage: 1, clearedPlotStage: NO_PLOT_STAGE });
}

const placeOf = (game: Game, position: number) => centreOf(game.anchor(BUILDING, position));

test('the map follows a drag, stops at its edge, and takes a shaky press for a tap', async ({ game }) => {
  await game.enter();
  await game.shot('home-town');
  const { mouse } = game.page;

  const before = await placeOf(game, Plot.hospital);
  await game.drag({ x: -60, y: -40 });
  const at = await placeOf(game, Plot.hospital);
  expect([Math.round(at.x - before.x), Math.round(at.y - before.y)]).toEqual([-60, -40]);

  const shake = async (by: number) => {
    const { x, y } = await centreOf(game.anchor('FiledMap/portal', Portal.prison));
    await mouse.move(x, y);
    await mouse.down();
    await mouse.move(x + by, y + by);
    await mouse.move(x, y);
    await mouse.up();
  };
  for (const captive of heroesOf(game.lord).filter(({ status }) => status === HeroConstants.HERO_STATUS_MY_CAPTIVE))
    removeHero(game.lord, captive);
  await bringIntoView(game.anchor('FiledMap/portal', Portal.prison));
  await shake(20);
  await expect(game.page.getByText('天牢无俘虏武将')).toHaveCount(0);
  await shake(1);
  await game.toast('天牢无俘虏武将');

  for (let drags = 0; drags < 16; drags++) await game.drag({ x: 300, y: -150 });
  const atEdge = await placeOf(game, 25);
  await game.drag({ x: 300, y: -150 });
  expect(await placeOf(game, 25)).toEqual(atEdge);
  await game.shot('home-countryside');
});

test('a city whose pictures are lost can be ruled all the same, and fetches them when it is next shown', async ({
  game,
}) => {
  const pictures = '**/home/**/*.webp';
  await game.page.route(pictures, (route) => route.abort());
  await game.enter();
  await game.toast('加载失败');
  await game.tap(BUILDING, Plot.hall);
  await game.tap('BuildingView/btn_close');

  await game.page.unroute(pictures);
  game.forgive(/ERR_FAILED/);
  await game.tap('MainView/btn_OpenDiTu');
  const fetched = ['buildings.sheet', 'ground/0_0'].map((name) => game.page.waitForResponse(`**/home/${name}.webp`));
  await game.tap('MainView/btn_CloseDiTu');
  await Promise.all(fetched);
});

test('the market and the academy stay locked until the hall is high enough', async ({ game }) => {
  await game.enter({ seed: startOver });
  const map = game.screen('FiledMap');
  await expect(map).toContainText('官府2级开放');
  await game.shot('home-novice');

  await game.tap('FiledMap/portal', Portal.market);
  await game.toast('官府15级开放市场');
  await expect(game.screen('GoDialog')).toBeVisible();

  putBuilding(game.lord, Plot.hall, { level: 2 });
  await expect(map).not.toContainText('官府2级开放');
  await expect(map).toContainText('官府15级开放');
});

test('work shows its countdown, and the free badge for the last ten minutes', async ({ game }) => {
  await game.enter();
  const upgrade = { status: BuildingConstants.UPGRADE_BUILDING_STATUS, finishTime: game.lord.realm.now + 900_000 };
  for (const position of [Plot.hall, 9]) putBuilding(game.lord, position, upgrade);
  const map = game.screen('FiledMap');
  await expect(map.getByRole('progressbar')).toHaveCount(2);
  await expect(map).not.toContainText('免费');
  await game.advance(301_000);
  await expect(map.getByText('免费')).toHaveCount(2);
  await game.shot('home-hall-at-work');
  await game.drag({ x: 300, y: -180 });
  await game.drag({ x: 300, y: -180 });
  await game.shot('home-scaffolding');
});

test('plots open in turn as their bandits are beaten, and the clouds lift', async ({ game }) => {
  await game.enter({
    seed: (lord) => {
      startOver(lord);
      putBuilding(lord, Plot.hall, { level: 15 });
      ladderOf(lord).nextStage = 20;
    },
  });
  const map = game.screen('FiledMap');
  await game.tap(BUILDING, 11);
  await game.toast('请开拓前一个土地');
  await bringIntoView(game.anchor(BUILDING, 12));
  await game.shot('home-bandits');
  await expect(map).not.toContainText('开拓封地5');

  await game.tap(BUILDING, 9);
  await expect(game.screen('EnemyInfoResListView')).toContainText('开拓封地1');
  await game.tap('EnemyInfoResListView/btn_close');

  clearStage(game.lord, 3004);
  await expect(game.anchor(BUILDING, 12)).toHaveAccessibleName('空地');
  await expect(map).toContainText('开拓封地5');
  await game.shot('home-plots-opened');

  const [camp] = campsOf(game.lord);
  await game.tap('FiledMap/camp', 0);
  await expect(game.screen('EnemyInfoResListView')).toContainText('扫荡黄巾军');
  await game.tap('EnemyInfoResListView/btn_close');
  if (camp) routCamp(game.lord, camp);
  await expect(game.anchor('FiledMap/camp', 0)).toHaveCount(0);

  // The news of a victory can be lost with the connection.
  game.sandbox.cut(game.lord);
  clearStage(game.lord, 3006);
  await game.tap('CloseDialog/btn_sure');
  await expect(game.anchor(BUILDING, 13)).toHaveAccessibleName('空地');
});
