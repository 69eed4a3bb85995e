/*
 * Checks that the world map and the city and siege screens follow what the player looks at now,
 * and not an answer that comes late or a state that has passed. Most tests open a view, hold or
 * lose one request or change the sandbox behind the client's back, let the player move on, and
 * then read the text on screen. openCity(), besiegeWith() and order() do the walking that several
 * tests share. Changes made in the sandbox are given a second to reach the client.
 */
import { expect, it } from 'vitest';
import { CityDonateBean, FieldConstant } from '@/protocol';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { SECOND_MS } from '@/rules/time';
import { cellIndex } from '@/rules/world/MapConst';
import type { AnchorPath } from '@/ui/anchors';
import { besiege, weakCity } from '../e2e/harness/siege';
import { addItem, heroesOf, locationOf, profileOf } from '../sandbox/model';
import { announceMarch } from '../sandbox/model/siege/siegeRecords';
import { type Field, fieldsAround } from '../sandbox/model/world/fields';
import { setFire } from '../sandbox/model/world/mapTraffic';
import {
  byDistance,
  type City,
  capitalIdOf,
  citiesOf,
  cityById,
  isHostileCity,
  mapCityBean,
  transferCity,
} from '../sandbox/model/world/world';
import { line } from './line';
import {
  anchor,
  closeWindows,
  confirm,
  enter,
  fill,
  giveUp,
  isOpen,
  pass,
  tap,
  tapButton,
  text,
  toast,
  until,
} from './player';
import { sandbox } from './world';

async function openCity({ id, name }: City) {
  await tap('MainView/btn_findbtn');
  await fill('FindDialog/t3', name);
  await tap('FindDialog/btn_searchCity');
  await tap('MainMap/city', id);
  // Waits for the name and not just for the view, since the view may still show another city.
  await until('city', () => text('CityInfoView').includes(name));
}

it('previews the field that was tapped, though the question about the last one was never answered', async () => {
  const lord = await enter();
  const home = locationOf(lord);
  // Sorted by distance from home, so these are the two nearest fields.
  const [first, second] = byDistance(home, fieldsAround(lord.realm, home, 8));
  await tap('MainView/btn_OpenDiTu');
  // The preview of the first field never gets its answer; the second must still open with its own
  // coordinates.
  line.lose('battle_viewMapPointDefends');
  await tap('MainMap/field', first && cellIndex(first));
  await giveUp();
  await pass(SECOND_MS);
  await tap('MainMap/field', second && cellIndex(second));
  await until('preview', () => text('EnemyInfoResListView'));
  expect(text('EnemyInfoResListView')).toContain(`（${second?.x}，${second?.y}）`);
});

it('shows the city that was tapped, though the map is then called to a field', async () => {
  const lord = await enter();
  // The map's call to a field hangs on this request while he taps a city. When the answer is let
  // through below, the city must open all the same.
  line.hold('map_aroundFields');
  await tap('MainView/btn_chuzheng');
  await tapButton('BattleTargetView', /野地/);
  await giveUp();
  await tap('MainMap/city', locationOf(lord).cityId);
  line.letGo();
  await until('city', () => text('CityInfoView'));
  await closeWindows();
  // The map must still close after the late answer, so he is not left stuck on it.
  await tap('MainView/btn_CloseDiTu');
});

it('keeps to the city in view when a donation to another is answered late, and moves the fief there', async () => {
  // The item that he uses at the end to move his fief.
  const lord = await enter({ seed: (lord) => addItem(lord, 'gaojiqianfengling') });
  const home = cityById(lord.realm, locationOf(lord).cityId) as City;
  // The nearest city to home is home itself, so the first entry is skipped.
  const [, other] = byDistance(home, citiesOf(lord.realm)).filter((city) => !isHostileCity(lord, city));
  await tap('MainView/btn_OpenDiTu');
  await openCity(home);
  await tap('CityInfoView/btn_donate');
  line.hold('city_donate');
  await tap('CityDonateView/btn_Donate');
  await confirm();
  await giveUp();
  await closeWindows();
  await openCity(other as City);
  // By now the other city is in view, and the answer about the donation to the first arrives.
  line.letGo();
  // The toast proves that the late answer has been handled; without it the next check could pass
  // too early.
  await toast('捐献成功');
  expect(text('CityInfoView')).toContain(other?.name);
  await tap('CityInfoView/btn_movefief');
  await tapButton('ItemListDialog', '使用');
  // The order must name the city in view, not the one he donated to.
  expect(sandbox.argsOf('fief_advMoveFief')).toEqual([[lord.id, other?.id]]);
});

// Each row gives the button that opens the page, the button that gives the order, and the window
// that shows it was accepted.
it.each<[string, AnchorPath, AnchorPath, string]>([
  ['donations', 'CityInfoView/btn_donate', 'CityDonateView/btn_Donate', 'ConfirmDialog'],
  ['visits', 'CityInfoView/btn_Visit', 'CityVisitView/btn_visit', 'VisitHeroSeletecdView'],
])("lets him begin the day's %s, though the city has been open since yesterday", async (_, door, order, next) => {
  const lord = await enter();
  const capital = cityById(lord.realm, capitalIdOf(profileOf(lord).nationId)) as City;
  await tap('MainView/btn_OpenDiTu');
  await openCity(capital);
  await pass(SECOND_MS);
  // An answer with yesterday's count of visits, so the client holds a stale number for the city.
  sandbox.answerNext('map_getMapData', { citys: [{ ...mapCityBean(capital, lord), visitNum: 2 }] });
  // The city is handed over with its own data, so its nation stays the same.
  transferCity(lord.realm, capital.id, capital);
  // Yesterday's donations are full, 3 of 3. The button must lead on nevertheless, since a new day
  // has begun.
  sandbox.answerNext('city_getCityDonate', { cityDonateList: [CityDonateBean.create({ curNum: 3, curMax: 3 })] });
  await pass(SECOND_MS);
  await tap(door);
  await tap(order);
  await until('next step', () => isOpen(next));
});

it.each(['map', 'page'])(
  'offers to attack a city that was lost to another nation while its %s lay open',
  async (open) => {
    const lord = await enter();
    const { id, nationId } = cityById(lord.realm, locationOf(lord).cityId) as City;
    const visit = async () => {
      await tap('MainMap/city', id);
      await until('city', () => anchor('CityInfoView/btn_movefief'));
    };
    await tap('MainView/btn_OpenDiTu');
    // The map must have drawn the city before it is lost, or it would simply load the new state.
    await until('city', () => anchor('MainMap/city', id));
    // With "page" the city's page is open when the loss comes; with "map" he opens it only
    // afterwards.
    if (open === 'page') await visit();
    // Nation 1 gives way to 2 and any other to 1, so the owner always changes.
    transferCity(lord.realm, id, { nationId: nationId === 1 ? 2 : 1 });
    await pass(SECOND_MS);
    if (open === 'map') await visit();
    expect(anchor('CityInfoView/btn_attack')).toBeDefined();
  },
);

it('offers to attack a camp whose last battle ended while the map lay open', async () => {
  const lord = await enter();
  const camps = fieldsAround(lord.realm, locationOf(lord), 40).filter(({ kind }) => kind.type === FieldConstant.TENT1);
  const [camp] = byDistance(locationOf(lord), camps) as [Field];
  // The camp is in battle when the map loads, and ceases to be so while the map lies open.
  setFire(lord.realm, camp, true);
  await tap('MainView/btn_OpenDiTu');
  await tap('MainView/btn_findbtn');
  await fill('FindDialog/t1', `${camp.x}`);
  await fill('FindDialog/t2', `${camp.y}`);
  await tap('FindDialog/btn_searchXY');
  await closeWindows();
  // Waits until the camp is drawn, so that the map has seen it in battle before the battle ends.
  await until('camp', () => anchor('MainMap/field', cellIndex(camp)));
  setFire(lord.realm, camp, false);
  await tap('MainMap/field', cellIndex(camp));
  await until('preview', () => text('EnemyInfoResListView'));
  await pass(SECOND_MS);
  // The offer to join a battle must be gone.
  expect(text('EnemyInfoResListView')).not.toContain('加入战局');
});

/** From the home city to a siege, where he has several marches. */
async function besiegeWith(...sizes: number[]) {
  const lord = await enter();
  // One march for each size, so (3, 2) gives two, which order() picks by their index, 0 or 1.
  const marches = besiege({ lord }, weakCity({ lord }), ...sizes);
  await tap('MainView/btn_OpenDiTu');
  await tap('MainView/right_list', 0);
  return { lord, marches };
}

async function order(button: 'btn_attack' | 'btn_join', march: number) {
  // Cells are tapped by their index in the grid, which is looked up from the coordinates.
  await tap('SiegeBattle/cell', SiegeConst.grid.indexOf({ x: 9, y: 14 }));
  await tap(`SiegeBattle/${button}`);
  await tap('SiegeBattle/mytroops', march);
}

it('shows the soldiers that a march has left by the time it is sent', async () => {
  const { lord, marches } = await besiegeWith(3);
  await order('btn_attack', 0);
  await until('question', () => text('SiegeAttackView'));
  // Changed only once the question is open, so the number on screen must be renewed rather than
  // read at opening.
  for (const hero of heroesOf(lord)) hero.currTroop = 777;
  // Setting the troops above touches just the model; announcing the marches is what tells the
  // client.
  for (const march of marches) announceMarch(lord.realm, march);
  await pass(SECOND_MS);
  expect(text('SiegeAttackView')).toContain('777');
});

it('says so when the battle that a march is to join is over', async () => {
  await besiegeWith(3, 2);
  await order('btn_attack', 0);
  await tap('SiegeAttackView/btn');
  // The first march has begun a battle, but the next query is told that there is none left to
  // join.
  sandbox.answerNext('battle_getMapPointCityBattles', { battleStations: [] });
  await order('btn_join', 1);
  await toast('此处的战斗已经结束');
});

it('leaves a player alone who has gone on to another cell before he hears of the battle for the last', async () => {
  await besiegeWith(3, 2);
  await order('btn_attack', 0);
  await tap('SiegeAttackView/btn');
  line.hold('battle_getMapPointCityBattles');
  await order('btn_join', 1);
  await giveUp();
  // He moves from row 14 to row 13 while the answer is held. Once it comes, it must not open the
  // battle of the cell he has left.
  await tap('SiegeBattle/cell', SiegeConst.grid.indexOf({ x: 9, y: 13 }));
  line.letGo();
  await pass(SECOND_MS);
  expect(text('BattleInfoView')).toBe('');
});

it('comes back from a replay to the siege as it is by then, without a mark that still flies', async () => {
  await besiegeWith(3);
  await order('btn_attack', 0);
  await tap('SiegeAttackView/btn');
  const walls = () => /城池城防\d+/.exec(text('SiegeBattle'))?.[0];
  // Taken before the replay, for comparison with the siege he comes back to.
  const before = walls();
  await tap('SiegeBattle/btn_nation');
  await tap('NationView/btn_status');
  await tapButton('NationStatusView', '回放');
  await toast('成功攻占');
  await tap('Fight/fightB1');
  await tap('BattleResult/btn_destroy');
  await closeWindows();
  // Without this check a missing number would pass, since undefined also differs from the value
  // before.
  expect(walls()).toBeDefined();
  expect(walls()).not.toBe(before);
  expect(anchor('SiegeBattle/HP')?.innerHTML).not.toContain('gain');
});
