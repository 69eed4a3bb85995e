/*
 * Upgrades, speeds up, stops and demolishes buildings through the town's screens, and checks
 * levels, items and gold in the sandbox. Most tests play in a seasoned lord's town, and seeds
 * change only what a case needs. Several also check that the client holds back by itself, by
 * finding that no request was sent.
 */
import { BuildingConstants } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { HOUR_MS } from '@/rules/time';
import {
  buildingAt,
  countItem,
  fiefOf,
  firstBuildings,
  pay,
  putBuilding,
  resourcesOf,
  takeItem,
  updateProfile,
} from '../sandbox/model';
import { expect, test } from './harness';
import type { Game } from './harness/Game';

const BUILDING = 'FiledMap/building';
/** Plots of the seasoned lord's town. */
const [HOUSES, FARM, CAMP, HOSPITAL] = [1, 2, 4, 6];

/**
 * The view closes by itself once the work has begun, so waiting for that keeps the next tap from
 * landing on the old view.
 */
async function upgrade(game: Game, position: number) {
  await game.tap(BUILDING, position);
  await game.tap('BuildingView/btn_up');
  await expect(game.screen('BuildingView')).toHaveCount(0);
}

test('a lord upgrades his hall, finishes it free and unlocks the academy, then builds a farm', async ({ game }) => {
  await game.enter({
    seed: (lord) => {
      // The seasoned town is replaced by a beginner's, where the hall is still below level 2 and
      // the academy locked.
      fiefOf(lord).buildings = firstBuildings();
    },
  });
  await expect(game.screen('FiledMap')).toContainText('官府2级开放');
  await upgrade(game, Plot.hall);
  await expect(game.anchor('MainView/btn', 0)).toHaveText('免  费');
  await game.tap('MainView/btn', 0);
  await game.toast('免费加速成功');
  await expect(game.screen('BuildSuccessDialog')).toContainText('官府2级');
  // The gold is untouched, which shows that finishing cost nothing.
  expect(resourcesOf(game.lord).gold).toBe(20_000);
  await game.tap('BuildSuccessDialog/btn_cancel');
  await expect(game.screen('FiledMap')).not.toContainText('官府2级开放');

  await game.tap(BUILDING, 1);
  await game.tap('BuildView/list', 1);
  await expect(game.anchor('MainView/list', 0)).toContainText('农场等级0');
  // An hour is enough for the farm to be finished without speeding it up.
  await game.advance(HOUR_MS);
  await expect(game.screen('BuildSuccessDialog')).toContainText('农场1级');
  await game.shot('BuildSuccessDialog');
  await game.tap('BuildSuccessDialog/btn_upgrade');
  await game.tap('BuildingView/btn_up');
  await game.tap('MainView/btn', 0);
  await game.tap('BuildSuccessDialog/btn_upgrade');
  // The farm has reached level 2, the level of the hall, so its next upgrade waits for a hall of
  // level 3.
  await expect(game.anchor('BuildingView/txt_status')).toHaveText('官府3级解锁');
});

test('a full queue is extended by item, and its work sped up and stopped', async ({ game }) => {
  await game.enter();
  await game.tap(BUILDING, Plot.hall);
  await game.shot('BuildingView');
  // The hall and the camp fill both places in the queue, so that the hospital finds it full.
  await game.tap('BuildingView/btn_up');
  await upgrade(game, CAMP);
  await game.tap(BUILDING, HOSPITAL);
  await expect(game.anchor('BuildingView/txt_status')).toHaveText('队列已满2/2');
  await expect(game.screen('BuildingView')).toContainText('治疗(分钟)');
  await game.shot('BuildingView-full');
  await game.tap('BuildingView/btn_addQueue');
  await game.tap('ItemListDialog/btn_sure');
  await game.tap('BuildingView/btn_up');
  // Three works are running and two rows are idle, so the list has five rows in all.
  await expect(game.screen('MainView').getByText('建造队列空闲中')).toHaveCount(2);
  expect(countItem(game.lord, BuildingConstants.ADD_BUILDING_LIMIT_ITEM_ID)).toBe(9);

  await game.tap('MainView/btn', 0);
  const time = game.anchor('ItemListTimeDialog/txt_time');
  // The last four characters are cut off, so that a passing second does not count as a change.
  const hoursAndMinutes = async () => (await time.innerText()).slice(0, -4);
  const before = await hoursAndMinutes();
  // The refusal applies to the next call alone: the first tap must show the message and leave the
  // time as it was, while the same tap afterwards succeeds.
  game.sandbox.refuseNext('building_speedUpBuilding', '暂时不能加速');
  await game.tap('ItemListTimeDialog/list', 0);
  await game.toast('暂时不能加速');
  expect(await hoursAndMinutes()).toBe(before);
  // The time is read before the tap, as the speed-up changes the building's own record. One item
  // takes off a quarter of an hour.
  const { finishTime } = buildingAt(game.lord, Plot.hall);
  await game.tap('ItemListTimeDialog/list', 0);
  await game.toast('加速建造');
  expect(buildingAt(game.lord, Plot.hall).finishTime).toBe(finishTime - HOUR_MS / 4);
  await game.shot('ItemListTimeDialog');
  await game.tap('ItemListTimeDialog/btn_gold');
  await game.confirm('立刻完成');
  await game.tap('BuildSuccessDialog/btn_cancel');

  await game.tap('MainView/list', 2);
  await game.tap('AllBuildView/list', 1);
  await game.shot('AllBuildView');
  await game.tap('AllBuildView/list', 4);
  await game.shot('AllBuildView-running');
  await game.tap('AllBuildView/btn_cancel');
  await game.confirm('是否停止建造?');
  const idle = game.screen('MainView').getByText('建造队列空闲中');
  // The hall is finished and another work stopped, so one of the five rows is still busy.
  await expect(idle).toHaveCount(4);

  await game.tap(idle.first());
  await game.tap('AllBuildView/btn_addkong');
  await game.tap('ItemListDialog/btn_sure');
  await expect(game.screen('AllBuildView')).toHaveCount(0);
  expect(countItem(game.lord, BuildingConstants.ADD_BUILDING_LIMIT_ITEM_ID)).toBe(8);
  await game.tap(idle.first());
  await game.tap('AllBuildView/btn_up');
  await expect(idle).toHaveCount(3);
  await game.tap(idle.first());
  await game.tap('AllBuildView/btn_speedup');
  await game.tap('ItemListTimeDialog/btn_cancel');
  await game.confirm();
  // Three idle rows become four again, as this work has given up its place.
  await expect(idle).toHaveCount(4);
});

test('with too little copper the lord is shown where to get it, and nothing is sent', async ({ game }) => {
  // He pays away exactly the copper he has, leaving none.
  await game.enter({ seed: (lord) => pay(lord, { copper: resourcesOf(lord).copper }) });
  await game.tap(BUILDING, Plot.hall);
  await game.tap('BuildingView/btn_up');
  await expect(game.screen('GetDialog')).toContainText('铜');
  await game.tap('GetDialog/btn_go', 0);
  await expect(game.screen('BuildingView')).toHaveCount(0);
  // The client notices the lack itself, so no upgrade request may reach the sandbox.
  expect(game.sandbox.argsOf('building_upgradeBuilding')).toEqual([]);
});

test('a building at its last level offers nothing but its demolition', async ({ game }) => {
  await game.enter({ seed: (lord) => void putBuilding(lord, FARM, { level: BuildingConstants.MAX_BUILDING_LEVEL }) });
  await game.tap(BUILDING, FARM);
  await expect(game.anchor('BuildingView/txt_status')).toHaveText('建筑已满级');
  // The pattern covers every button the view might offer here, and the list must come down to the
  // demolition alone.
  await expect(game.screen('BuildingView').getByRole('button', { name: /升 级|增加队列|前往官府|拆除/ })).toHaveText([
    '拆除',
  ]);
  await game.shot('BuildingView-last-level');
});

test('a building is dismantled by a level, or blown up with a bought keg', async ({ game }) => {
  const KEG = BuildingConstants.DESTROY_BUILDING__ITEM_ID;
  await game.enter({
    seed: (lord) => {
      // Without a keg in stock he has to buy one, which brings up the extra dialog on the way.
      takeItem(lord, KEG, countItem(lord, KEG));
      // At this level the town's five houses are all that he may have.
      updateProfile(lord, { level: 30 });
    },
  });
  // The level is noted first, since dismantling changes it. A day later the building must stand
  // one level lower.
  const { level } = buildingAt(game.lord, HOUSES);
  await game.tap(BUILDING, HOUSES);
  await game.tap('BuildingView/btn_dismantle');
  await game.shot('DeleteDialog');
  await game.tap('DeleteDialog/btn_destruct');
  await game.confirm();
  await expect(game.screen('BuildingView')).toHaveCount(0);
  await game.advance(24 * HOUR_MS);
  expect(buildingAt(game.lord, HOUSES).level).toBe(level - 1);

  await game.tap(BUILDING, FARM);
  await game.tap('BuildingView/btn_dismantle');
  await game.tap('DeleteDialog/btn_destroy');
  await game.tap('ItemListDialog/btn_sure');
  await game.tap('SpDialog/btn_sure');
  await expect(game.screen('BuildingView')).toHaveCount(0);
  // Tapping the plot now opens the view for new buildings, which shows that the keg has cleared
  // it.
  await game.tap(BUILDING, FARM);
  await game.shot('BuildView');
  await game.tap('BuildView/list', 0);
  // The houses lost only a level and none of their number, so a sixth is refused on the screen and
  // no request goes out.
  await expect(game.anchor('BuildView/no', 0)).toHaveText('数量上限');
  expect(game.sandbox.argsOf('building_newBuilding')).toEqual([]);
});
