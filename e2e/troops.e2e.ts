/*
 * Three tests follow troops through recruiting, dismissal and healing, comparing what the screens
 * say with the counts in the sandbox model. Counts are read before an action and compared
 * afterwards, with room left where healing goes on in the meantime. Two of the tests have the
 * server refuse a request once, to see that the client reports it and carries on.
 */
import { Plot, Portal } from '@/rules/buildings/places';
import { sumBy } from '@/rules/numbers';
import { countItem, countTroops, resourcesOf, woundedTroops } from '../sandbox/model';
import { expect, test } from './harness';

test('a lord recruits a batch, and hurries it with an item and then with gold', async ({ game }) => {
  await game.enter();
  const before = countTroops(game.lord, 8);
  await game.tap('FiledMap/building', Plot.barracks);
  await game.shot('BarracksListView');
  await game.tap('BarracksListView/btn_troop_2');
  await game.shot('BarracksListView-locked');
  await game.tap('BarracksListView/list', 3);
  await game.screen('RecruitView').getByLabel('输入数量').fill('1000');
  await game.shot('RecruitView');

  // Only the next request is refused. The view has to stay open with the number still in it, as
  // the second tap sends the order again without filling anything in.
  game.sandbox.refuseNext('troop_produceTroop', '兵营整修中');
  await game.tap('RecruitView/btn_recruit');
  await game.toast('兵营整修中');
  await game.tap('RecruitView/btn_recruit');
  await expect(game.screen('RecruitView')).toHaveCount(0);
  await expect(game.screen('BarracksListView')).toHaveCount(0);

  const orders = countItem(game.lord, 'zhaomuling');
  await game.tap('FiledMap/building', Plot.barracks);
  await game.tap('ItemListTimeDialog/list', 0);
  await game.toast('加速招募');
  expect(countItem(game.lord, 'zhaomuling')).toBe(orders - 1);
  await game.tap('ItemListTimeDialog/btn_gold');
  await game.confirm();
  await game.toast('成功使用黄金加速招募');
  // A few wounded may have recovered meanwhile.
  expect(countTroops(game.lord, 8)).toBeGreaterThanOrEqual(before + 1000);
});

test('a dismissal counts only those who really left', async ({ game }) => {
  await game.enter();
  await game.tap('FiledMap/portal', Portal.drillGround);
  await game.shot('HeroInjureView');
  await game.tap(game.anchor('HeroInjureView/list', 1).getByRole('button'));
  await game.screen('DissTroopDialog').getByLabel('输入闲兵').fill('500');
  await game.shot('DissTroopDialog');

  // One tap dismisses idle and wounded troops alike, but the request for the wounded is refused.
  // The closing toast must therefore count the 500 idle ones alone, and the wounded of type 2 must
  // still be there.
  game.sandbox.refuseNext('troop_dismissInjureTroops', '伤兵正在换药');
  await game.tap('DissTroopDialog/btn_dissTroop');
  await game.toast('伤兵正在换药');
  await game.toast('500！');
  expect(woundedTroops(game.lord).map(({ troopId }) => troopId)).toContain(2);
});

test('the wounded heal step by step, and the rest at once for gold', async ({ game }) => {
  await game.enter();
  const hospital = game.screen('GodView');
  const woundedNow = () => sumBy(woundedTroops(game.lord), ({ count }) => count);
  // Text and model are both read anew at each try, since healing may change the number between the
  // two readings.
  const showsAllWounded = () =>
    expect(async () => expect(await hospital.textContent()).toContain(`${woundedNow()}/`)).toPass();
  await game.tap('FiledMap/building', Plot.hospital);
  await showsAllWounded();
  const before = woundedNow();
  await game.advance(90_000);
  expect(woundedNow()).toBeLessThan(before);
  await showsAllWounded();
  await game.shot('GodView');

  // Read just before paying, so that the last check sees the cost of this cure.
  const { gold } = resourcesOf(game.lord);
  await game.tap('GodView/btn_cureInjureAllTroops');
  await game.confirm('全部治疗需要消耗黄金');
  await expect(hospital).toHaveCount(0);
  expect(woundedNow()).toBe(0);
  expect(resourcesOf(game.lord).gold).toBeLessThan(gold);
});
