/*
 * Three browser tests play a city siege from the attacker's and the defender's side against a
 * sandboxed server. Each test enters the game, sets the realm up through the sandbox model, taps
 * its way through the client, and then checks both the screens and the model. Two clocks matter,
 * the page's and the sandbox's: marches, rests and returns end only when time is moved, so every
 * order is followed by the time it takes. The helpers at the top chain the usual steps: choose a
 * cell, choose an order, choose a march, confirm, rest.
 */
import { isPoint } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { cellKey } from '@/rules/world/MapConst';
import { profileOf } from '../sandbox/model';
import { sendHome } from '../sandbox/model/marches/marches';
import { marchesBy, marchesStationedIn, ownerOf } from '../sandbox/model/marches/marchState';
import { leaveLegion } from '../sandbox/model/nations/legions';
import { changeAllegiance } from '../sandbox/model/nations/nations';
import { halt } from '../sandbox/model/siege/siegeBattles';
import { cellOf, siegeOf } from '../sandbox/model/siege/siegeMap';
import { cityById, nationTitle, transferCity } from '../sandbox/model/world/world';
import { expect, test } from './harness';
import type { Game } from './harness/Game';
import { skipBattle } from './harness/ladder';
import { centreOf } from './harness/pointer';
import { besiege, enterSiege, weakCity } from './harness/siege';

const { grid, STEP_MS, REST_MS, RETURN_MS } = SiegeConst;

/**
 * The last cell of the grid in both directions. The defender's test uses it to bring the map to
 * the end of its scrolling.
 */
const CORNER = { x: grid.size - 1, y: grid.size - 1 };

/**
 * Cells are anchored by their index in the grid, so the coordinates have to go through
 * grid.indexOf first.
 */
const tapCell = (game: Game, x: number, y: number) => game.tap('SiegeBattle/cell', grid.indexOf({ x, y }));

const cards = (game: Game, hasText: string) =>
  game.screen('SiegeBattle').locator('[data-anchor="herotitle"][data-state="0"]', { hasText });

/** Taps a cell, its order and a march of the chooser. */
async function order(game: Game, [x, y]: [number, number], button: string, march = 0) {
  await tapCell(game, x, y);
  await game.tap(`SiegeBattle/${button}`);
  await game.tap('SiegeBattle/mytroops', march);
}

/**
 * Waiting for the chooser to vanish matters: the next order taps an entry of the same chooser, and
 * could otherwise hit the one that is still closing.
 */
async function confirmAttack(game: Game) {
  await game.tap('SiegeAttackView/btn');
  await expect(game.anchor('SiegeBattle/mytroops')).toHaveCount(0);
}

/** Until the page agrees that the rest is over. Its clock stands still while it is moved, and so falls behind. */
async function rest(game: Game) {
  await game.advance(REST_MS);
  await expect(cards(game, '驻守中')).toHaveCount(1);
}

/**
 * Sends home the marches in the city whose owner has no account. Marches of lords who do have one
 * stay, so the test's own players are not touched.
 */
function dismissRivals({ lord: { realm } }: Game, cityId: number) {
  for (const march of marchesStationedIn(realm, cityId)) if (!ownerOf(realm, march).account) sendHome(realm, march);
}

test('a lord marches on a city, fights his way up its road and takes it', async ({ game }) => {
  test.slow();
  await game.enter();
  const { lord } = game;
  const city = weakCity(game);
  // Starts from the main view with the map closed, so the second call below works only after the
  // siege and its dialogs have been left.
  const findCity = async () => {
    await game.tap('MainView/btn_OpenDiTu');
    await game.tap('MainView/btn_findbtn');
    await game.fill('FindDialog/t3', city.name);
    await game.tap('FindDialog/btn_searchCity');
    await expect(game.anchor('MainMap/city', city.id)).toBeInViewport({ timeout: 15_000 });
    await game.advance(10_000);
    await game.tap('MainMap/city', city.id);
  };
  await findCity();
  await game.tap('CityInfoView/btn_attack');
  await game.tap('HeroSelectListView/btn_formation1');
  await game.tap('HeroSelectListView/btn_attack');
  await expect(game.screen('HeroSelectListView')).toHaveCount(0);
  // Moves time by exactly what is left of the march, its end less the realm's present, so that the
  // city offers the battle at the next tap.
  await game.advance((marchesBy(lord)[0]?.endTime ?? 0) - lord.realm.now);
  await game.tap('MainMap/city', city.id);
  await game.tap('CityInfoView/btn_battle');
  await expect(game.anchor('SiegeBattle/txt_addrule')).toContainText('%');
  await expect(game.anchor('MainView/btn_hero')).toHaveCount(0);
  await game.shot('SiegeBattle-camp');

  await order(game, [9, 14], 'btn_attack');
  await expect(game.screen('SiegeAttackView')).toContainText('00:00:10');
  await game.shot('SiegeAttackView');
  await confirmAttack(game);
  // The page's clock follows only afterwards, or it would skip the toast.
  game.sandbox.clock.advance(STEP_MS);
  await game.toast('阵地战斗胜利，成功攻占阵地');
  // The page now catches up by the same step, which leaves both clocks equally far on for the
  // orders that follow.
  await game.page.clock.fastForward(STEP_MS);
  // The clocks run on, and on a busy machine three taps can outlast the real rest.
  const haltFor = (ms: number) => {
    for (const march of marchesBy(lord)) halt(lord.realm, march, { x: 9, y: 14 }, ms);
  };
  // Ten rests are far more than the taps below can use up, so the order is sure to meet a march
  // that still has to rest. Afterwards the halt is cut to a single rest, which is what rest()
  // waits out at the start of the loop.
  haltFor(10 * REST_MS);
  await order(game, [9, 13], 'btn_attack');
  await game.toast('秒后修整完毕，才可行动。');
  haltFor(REST_MS);

  // Five attacks, at y = 13, 12, 11, 10 and 9, each a single step beyond the cell just taken. The
  // rest comes first, because a march that has just fought refuses orders. The last victory takes
  // the city.
  for (let y = 13; y >= 9; y--) {
    await rest(game);
    await game.drag({ x: -120, y: 60 });
    await order(game, [9, y], 'btn_attack');
    await confirmAttack(game);
    // The step is passed in two halves so that the picture at y = 10 shows a march still under
    // way. The one at y = 11 is taken after arrival.
    await game.advance(STEP_MS / 2);
    if (y === 10) await game.shot('SiegeBattle');
    await game.advance(STEP_MS / 2);
    if (y === 11) await game.shot('SiegeBattle-gate');
  }
  await expect(game.screen('WinDialog')).toContainText(`${lord.name} 率军攻克${city.name}`);
  await expect(game.screen('TopDialog')).toContainText(`捷报：${lord.name}率军攻克${city.name}`);
  await game.shot('WinDialog');
  await game.tap('WinDialog/bg_canvas');
  await expect(game.screen('SiegeBattle')).toContainText(`蜀${city.name}`);
  await game.tap('SiegeBattle/btn_nation');
  await game.tap('NationView/btn_status');
  const tidings = new RegExp(`${city.name}被蜀国的【${profileOf(lord).legionName}】带队攻占！成功`);
  await expect(game.anchor('NationStatusView/list', 0)).toContainText(tidings);
  await game.tap('NationStatusView/btn', 0);
  await skipBattle(game);
  await game.tap('NationStatusView/btn_close');
  await game.tap('NationView/btn_close');
  await game.tap('SiegeBattle/btn_closeditu');

  const { nationId } = profileOf(lord);
  expect(cityById(lord.realm, city.id)?.nationId).toBe(nationId);
  // The model has already changed hands. Looking the city up again shows that the client has heard
  // of it too, and offers defence where it offered attack before.
  await findCity();
  await expect(game.screen('CityInfoView')).toContainText(`${nationTitle(lord.realm, nationId)?.name}`);
  await expect(game.anchor('CityInfoView/btn_defend')).toBeVisible();
});

test('orders are refused, a second march joins a battle, and both move on or break out', async ({ game }) => {
  test.slow();
  await game.enter();
  const { lord } = game;
  const city = weakCity(game);
  besiege(game, city, 4, 3);
  await game.advance(2000);
  // With the road in hand and nobody else about, the battle lies four steps off and leaves time to join it.
  dismissRivals(game, city.id);
  // Cells of the road count as the lord's own once his id stands in holders. From the camp at (9,
  // 15) the way then runs over (9, 14), (9, 13) and (9, 12) to (8, 12): four steps of ten seconds,
  // hence 00:00:40 below.
  for (const y of [12, 13, 14]) siegeOf(lord.realm, city.id).holders[cellKey({ x: 9, y })] = lord.id;
  await enterSiege(game);
  await expect(game.anchor('SiegeBattle/herogroup')).toHaveText('队 ×2');

  await tapCell(game, 7, 14);
  await game.tap('SiegeBattle/btn_attack');
  await game.toast('无法到达');
  // The client turns an unreachable cell down by itself, so no request may have gone out.
  expect(game.sandbox.argsOf('battle_moveCityMapPoint')).toEqual([]);
  await order(game, [8, 12], 'btn_attack');
  await expect(game.screen('SiegeAttackView')).toContainText('00:00:40');
  await confirmAttack(game);
  await expect(game.anchor('SiegeBattle/herogroup')).toHaveCount(0);

  // The default march 0 is the one already under way, so the chooser refuses it and stays open.
  // The tap that follows picks march 1 from that same chooser.
  await order(game, [8, 12], 'btn_join');
  await game.toast('部队行军中，不能选择该部队');
  await game.shot('SiegeBattle-chooser');
  await game.tap('SiegeBattle/mytroops', 1);
  // The lord is the attacker here, so he may join only that side. The defender's test checks the
  // opposite button.
  await expect(game.anchor('BattleInfoView/btn_join_defend')).toBeDisabled();
  await game.shot('BattleInfoView-siege');
  await game.tap('BattleInfoView/btn_join_attack');
  await confirmAttack(game);
  await game.advance(4 * STEP_MS);
  await game.drag({ x: -300, y: 250 });
  await expect(game.anchor('SiegeBattle/herogroup')).toHaveText('队 ×2');
  await rest(game);
  await tapCell(game, 8, 12);
  await expect(game.anchor('SiegeBattle/siegefunction')).toContainText(lord.name);
  await game.shot('SiegeBattle-popup');

  await order(game, [10, 13], 'btn_move');
  await expect(cards(game, '移防中')).toHaveCount(1);
  // Ordering march 1 to the camp's cell calls it back. Once RETURN_MS has passed only one entry is
  // left in the list of troops.
  await order(game, [9, 15], 'btn_sally', 1);
  await game.confirm('确定要召回');
  await expect(cards(game, '返回中')).toHaveCount(1);
  await game.drag({ x: 100, y: -50 });
  await game.advance(RETURN_MS);
  await expect(game.anchor('SiegeBattle/alltroops', 0)).toBeVisible();
  await expect(game.anchor('SiegeBattle/alltroops', 1)).toHaveCount(0);
  await expect(cards(game, '返回中')).toHaveCount(0);
});

test('a defender beats off an attack, wins back lost ground and leaves for a city of his legion', async ({ game }) => {
  test.slow();
  await game.enter();
  const { lord } = game;
  const foe = game.sandbox.play('曹孟德');
  // Only a city whose map has a point in the far corner will do, since that cell is tapped below
  // and must offer an order.
  const prize = weakCity(game, (site) => isPoint(cellOf(lord.realm, site, CORNER)));
  leaveLegion(foe.lord);
  // The foe joins the nation that holds the city before the city is handed to the lord's own. That
  // makes the foe the attacker and the lord the defender.
  changeAllegiance(foe.lord, prize.nationId);
  // A copy that names the new owner, for the siege helpers to work with. The realm itself is
  // changed by transferCity.
  const city = { ...prize, nationId: profileOf(lord).nationId };
  transferCity(lord.realm, city.id, { nationId: city.nationId });
  besiege(game, city, 5);
  // The second stays in the camp, so that the siege outlasts the first.
  const [assault] = besiege(foe, city, 1, 1);
  await game.advance(2000);
  dismissRivals(game, city.id);
  // Kept for the whole test: the foe's cells are written into this record, and later checks read
  // from it what the battles have changed.
  const { holders } = siegeOf(lord.realm, city.id);
  for (const y of [11, 12, 13, 14]) holders[cellKey({ x: 9, y })] = foe.lord.id;
  await enterSiege(game);
  for (let drags = 0; drags < 4; drags++) await game.drag({ x: 0, y: -250 });
  await tapCell(game, CORNER.x, CORNER.y);
  // The map scrolls no further, and the order must be free of the shortcuts.
  await game.anchor('SiegeBattle/btn_move').click({ trial: true });
  await game.tap('SiegeBattle/alltroops', 0);

  // The foe has no page, so his order is sent as a bare request. With (9, 14) to (9, 11) in his
  // hands, (9, 10) is five steps from the camp, which the two advances of 2 and 3 steps add up to.
  foe.ask('battle_moveCityMapPoint', 9, 10, assault?.id ?? 0);
  await order(game, [9, 10], 'btn_join');
  await expect(game.anchor('BattleInfoView/btn_join_attack')).toBeDisabled();
  await game.tap('BattleInfoView/btn_join_defend');
  await confirmAttack(game);
  await game.advance(2 * STEP_MS);
  await game.shot('SiegeBattle-defence');
  await game.advance(3 * STEP_MS);
  await expect(cards(game, '--:--')).toHaveCount(1);
  expect(holders).not.toHaveProperty(cellKey({ x: 9, y: 10 }));

  await order(game, [9, 11], 'btn_attack');
  await expect(game.screen('SiegeAttackView')).toContainText('曹孟德');
  await confirmAttack(game);
  game.sandbox.clock.advance(STEP_MS);
  await game.toast('成功攻占');
  // Ground won back by the defender loses its entry altogether; it is not entered under the lord's
  // name.
  expect(holders).not.toHaveProperty(cellKey({ x: 9, y: 11 }));

  await game.drag({ x: -150, y: 80 });
  await game.tap('SiegeBattle/alltroops', 0);
  const { width = 0, height = 0 } = game.page.viewportSize() ?? {};
  // Distance in pixels between the middle of cell (9, 11) and the middle of the window. The drag
  // has moved the map away, and choosing the march must bring its cell back. The distance is
  // polled because the map may still be scrolling.
  const offMiddle = async () => {
    const { x, y } = await centreOf(game.anchor('SiegeBattle/cell', grid.indexOf({ x: 9, y: 11 })));
    return Math.hypot(x - width / 2, y - height / 2);
  };
  await expect.poll(offMiddle).toBeLessThan(2);

  await game.tap('SiegeBattle/btn_legion');
  await game.tap('SelfLegionInfoView/btn_city');
  await game.tap('LegionCityView/btn_go', 0);
  await expect(game.screen('SiegeBattle')).toHaveCount(0);
  await expect(game.anchor('MainView/btn_CloseDiTu')).toBeVisible();
});
