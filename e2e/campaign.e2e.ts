/*
 * Drives the campaign menu and the fights behind it in a browser, and checks both what the page
 * shows and what the sandbox's lord then holds. The tests mostly share one path: pick a row of the
 * target menu, go from the enemy preview through the hero picker into the fight, then close the
 * result panel to get back to where the fight began. Where a test needs a certain progress, it
 * seeds the lord before the game is entered. Recorded calls are read to prove that a refusal on
 * the page sent nothing, and armed refusals show what the player sees when the server says no.
 */
import { BuildingConstants } from '@/protocol';
import { buildingAt, ladderOf, PLOTS, rosterOf } from '../sandbox/model';
import { pointsOf } from '../sandbox/model/campaign/resourcePoints';
import { expect, test } from './harness';
import type { Game } from './harness/Game';

/**
 * Row positions in the target menu's list, counted from 0. They must follow the order in which the
 * menu shows its rows, since a tap goes by position and not by text.
 */
const Target = { ladder: 0, plots: 1, fields: 2, internalAffairs: 3, cities: 4, fiefs: 5, rooms: 6, arena: 7 };

async function choose(game: Game, target: number) {
  await game.tap('MainView/btn_chuzheng');
  await game.tap('BattleTargetView/list', target);
}

/**
 * Takes the first plot in PLOTS order whose building has the unused type. With no such plot it
 * gives 0, so the caller goes on with plot 0 and fails later, if at all.
 */
const heldPlot = ({ lord }: Game) =>
  PLOTS.find((plot) => buildingAt(lord, plot).type === BuildingConstants.UNUSED_BUILDING_TYPE) ?? 0;

/** From the target preview to the result panel. */
async function attack(game: Game) {
  await game.tap('EnemyInfoResListView/btn_attack');
  // A formation button fills the choice. Attacking with nobody chosen brings a toast instead of a
  // fight, as the picker test shows.
  await game.tap('HeroSelectListView/btn_formation1');
  await game.tap('HeroSelectListView/btn_attack');
  // The fight plays until this button is tapped, and then the result panel comes up.
  await game.tap('Fight/fightB1');
}

async function win(game: Game) {
  await attack(game);
  // The p1 piece marks a victory, while the lost stage further down shows p2. Checking it before
  // the panel is closed makes a lost fight fail here and not at some later step.
  await expect(game.anchor('BattleResult/p1')).toBeVisible();
  await game.tap('BattleResult/btn_destroy');
}

test("a lord wins a chapter's last stage, studies the battle and claims the chest", async ({ game }) => {
  // Stage 30 is the chapter's last, so a single win completes the chapter and opens its chest.
  await game.enter({ seed: (lord) => Object.assign(ladderOf(lord), { nextStage: 30 }) });
  await choose(game, Target.ladder);
  const ladder = game.screen('PractiseDefenceView');
  await expect(ladder).toContainText('火烧博望');
  // Chest and next-chapter buttons stay disabled while stage 30 is unwon. After the win the test
  // uses the chest, so this check fixes the state before it.
  await expect(game.anchor('PractiseDefenceView/btn_chest')).toBeDisabled();
  await expect(game.anchor('PractiseDefenceView/btn_chest')).toHaveText('宝箱');
  await expect(game.anchor('PractiseDefenceView/btn_next')).toBeDisabled();
  await game.shot('PractiseDefenceView');

  // Flags count from 0 and the numbers fit five stages to a chapter: (30 - 1) % 5 = 4 here, and
  // (78 - 1) % 5 = 2 for the stage in the next test.
  await game.tap('PractiseDefenceView/flag4');
  await game.shot('EnemyInfoResListView');
  await attack(game);
  await game.tap('BattleResult/btn_details');
  await expect(game.screen('BattleResultListView')).toContainText('夏侯惇');
  await game.tap('BattleResultListView/btn_close');
  // The playback runs the fight screen again, so it has to be ended once more before the result
  // panel can be closed.
  await game.tap('BattleResult/btn_playback');
  await game.tap('Fight/fightB1');
  await game.tap('BattleResult/btn_destroy');
  // Closing a won last stage moves the ladder on to the next chapter by itself, which is why the
  // test must step back below to reach the chest.
  await expect(ladder).toContainText('长坂坡之战');
  await expect(game.anchor('PractiseDefenceView/remain')).toHaveText('29');
  await game.shot('PractiseDefenceView-next');

  await game.tap('PractiseDefenceView/btn_last');
  await game.tap('PractiseDefenceView/btn_chest');
  await game.shot('GetItemDialog');
  await game.tap('GetItemDialog/btn_get');
  await expect(game.screen('ItemShowDialog')).toContainText('点击屏幕继续');
  await game.shot('ItemShowDialog');
  // Chests are recorded by the number of the stage that earns them, not by chapter, so the claim
  // shows up as 30.
  expect(ladderOf(game.lord).claimedChests).toEqual([30]);
});

test('the picker refuses an empty choice, refills troops, and a lost stage stays to be won', async ({ game }) => {
  await game.enter({
    seed: (lord) => {
      ladderOf(lord).nextStage = 78;
      // Heroes from the seventh on lose their troops, which gives the picker somebody to refuse
      // until the refill.
      for (const hero of rosterOf(lord).slice(6)) hero.currTroop = 0;
    },
  });
  await choose(game, Target.ladder);
  await game.tap('PractiseDefenceView/flag2');
  await game.tap('EnemyInfoResListView/btn_attack');
  await game.tap('HeroSelectListView/btn_attack');
  await game.toast('未配置将领,请配置将领');

  await game.tap('HeroSelectListView/list', 7);
  await game.tap('HeroSelectListView/list', 5);
  await game.shot('HeroSelectListView');
  await game.tap('HeroSelectListView/btn_attack');
  await game.toast('武将未配兵，无法出征。');
  await game.tap('HeroSelectListView/btn_refill');
  await game.toast('补给成功');
  // Neither the empty choice nor the hero without troops may reach the server. This has to stand
  // before the first attack that is really sent, or the list would no longer be empty.
  expect(game.sandbox.argsOf('exer_attack')).toEqual([]);

  // The refusal holds for one call. The second tap sends the same choice again and gets through,
  // which shows that a refused attack leaves the picker open with its heroes still chosen.
  game.sandbox.refuseNext('exer_attack', '演武场正在修整');
  await game.tap('HeroSelectListView/btn_attack');
  await game.toast('演武场正在修整');
  await game.tap('HeroSelectListView/btn_attack');
  await game.tap('Fight/fightB1');
  await expect(game.anchor('BattleResult/p2')).toBeVisible();
  await game.tap('BattleResult/btn_destroy');
  // A lost fight must not move the ladder on, so the same flag still carries the mark of the
  // current stage.
  await expect(game.anchor('PractiseDefenceView/flag2').getByAltText('当前关卡')).toBeVisible();
});

test('the campaign menu leads to fiefs, rooms and the arena, and to targets on both maps', async ({ game }) => {
  await game.enter();
  await game.tap('MainView/btn_chuzheng');
  await game.shot('BattleTargetView');
  // This refusal is used up by the tap that follows, so the loop below can open the same row
  // normally.
  game.sandbox.refuseNext('map_getEnemyNationsGetFiefs', '斥候尚未归来');
  await game.tap('BattleTargetView/list', Target.fiefs);
  await game.toast('斥候尚未归来');

  // Maps each screen to the row that opens it, so one loop can open a screen, close it again and
  // check that the menu has not stayed behind it.
  const lists = { EnemyFiefListView: Target.fiefs, PVPRoomListView: Target.rooms, ArenaMainView: Target.arena };
  for (const [screen, target] of Object.entries(lists)) {
    await choose(game, target);
    await game.tap(`${screen}/btn_close`);
    await expect(game.screen('BattleTargetView')).toHaveCount(0);
  }

  for (const target of [Target.fields, Target.cities]) {
    await choose(game, target);
    await expect(game.anchor('GuideDialog/arrow')).toBeVisible();
    await expect(game.anchor('MainMap/target')).toBeInViewport();
    // Going back through the plots row returns to the lord's own map, so each pass of the loop
    // starts there and the next row has to change the map again.
    await game.tap('MainView/btn_chuzheng');
    await game.tap('BattleTargetView/list', Target.plots);
    await expect(game.anchor('FiledMap/building', heldPlot(game))).toBeInViewport();
  }
});

test('locked rows tell what opens them, and only those of the world map keep the menu open', async ({ game }) => {
  // With the second stage still to be won, the rows tapped here are locked.
  await game.enter({ seed: (lord) => Object.assign(ladderOf(lord), { nextStage: 2 }) });
  await game.tap('MainView/btn_chuzheng');
  await expect(game.anchor('BattleTargetView/list', Target.cities)).toContainText('通关火烧博望5开放');
  await game.shot('BattleTargetView-locked');
  await game.tap('BattleTargetView/list', Target.cities);
  await game.tap('GoDialog/btn_close');
  // The menu is not opened again before this tap: it must have stayed open behind the dialog for
  // the cities row. For the rooms row the dialog appears while the menu goes.
  await game.tap('BattleTargetView/list', Target.rooms);
  await expect(game.screen('GoDialog')).toBeVisible();
  await expect(game.screen('BattleTargetView')).toHaveCount(0);
  // Both locked rows are settled on the page, so neither of their requests may have been sent.
  expect([game.sandbox.argsOf('map_enemyAroundCitys'), game.sandbox.argsOf('pvpBattle_getPvpRoomInfoList')]).toEqual([
    [],
    [],
  ]);
});

test('a lord clears a plot and builds on it', async ({ game }) => {
  await game.enter();
  // Looked up once and kept. After the plot is cleared its type is no longer the unused one, and a
  // new search would find another plot.
  const plot = heldPlot(game);
  await choose(game, Target.plots);
  await game.advance(5000);
  // One fight for each comma-separated entry, so "a,b,c" means three. The list is split once
  // before the loop, so changes made by the fights do not alter the number of rounds. A null field
  // gives no fights.
  for (const _ of buildingAt(game.lord, plot).t8?.split(',') ?? []) {
    await game.tap('FiledMap/building', plot);
    await win(game);
  }
  await expect(game.anchor('FiledMap/building', plot)).toHaveAccessibleName('空地');
  await game.tap('FiledMap/building', plot);
  await game.tap('BuildView/list', 0);
  // Polled, because the building changes in the sandbox some time after the tap.
  await expect.poll(() => buildingAt(game.lord, plot).type).toBe(BuildingConstants.HOUSES_BUILDING_TYPE);
});

test('a lord routs a bandit camp', async ({ game }) => {
  await game.enter();
  await game.tap('FiledMap/camp', 0);
  await game.shot('EnemyInfoResListView-camp');
  await win(game);
  await expect(game.anchor('FiledMap/camp', 0)).toHaveCount(0);
});

test('a lord unlocks a resource point, fights for its post, staffs it and gathers', async ({ game }) => {
  // Serves both as the row in the list and as the index into the lord's resource points.
  const HUNT = 5;
  await game.enter();
  await choose(game, Target.internalAffairs);
  await game.tap('InternalView/list', 0);
  await game.shot('InternalView');
  await game.tap('InternalView/btn_adjust');
  await game.tap('InternalDetailsView/btn_help');
  await game.shot('InternalDetailsView-help');
  await game.tap('InternalDetailsView/help');
  await game.shot('InternalDetailsView');
  // Raising the level is fought for: the button opens an enemy preview, and the new level shows
  // after the win.
  await game.tap('InternalDetailsView/btn_up');
  await expect(game.screen('EnemyInfoResListView')).toContainText('铸币坊产量');
  await game.shot('EnemyInfoResListView-level');
  await win(game);
  await expect(game.screen('InternalDetailsView')).toContainText('铸币坊8级');
  await game.tap('InternalDetailsView/btn_close');

  // The first tap unlocks the point, and its text then shows level 1. The second tap selects it,
  // so that the adjust button applies to it.
  await game.tap('InternalView/list', HUNT);
  await expect(game.anchor('InternalView/list', HUNT)).toContainText('猎场1');
  await game.tap('InternalView/list', HUNT);
  await game.tap('InternalView/btn_adjust');
  await expect(game.anchor('InternalDetailsView/btn_up')).toBeDisabled();
  // The same button has two uses. Until the post is won it leads to a fight, and afterwards it
  // opens the choice of a hero. Raising the level stays disabled until then.
  await game.tap('InternalDetailsView/btn_hero');
  await win(game);
  await expect(game.anchor('InternalDetailsView/btn_up')).toBeEnabled();

  await game.tap('InternalDetailsView/btn_hero');
  await game.tap('HeroClassSelectView/list', 0);
  // Confirming with no soldiers chosen is answered with a toast and leaves the view open for the
  // choice below.
  await game.tap('InternalTroopView/btn_sure');
  await game.toast('请选择派遣的士兵');
  await game.tap('InternalTroopView/list', 0);
  await expect(game.anchor('InternalTroopView/population')).toHaveText('200/200');
  await game.shot('InternalTroopView');
  await game.tap('InternalTroopView/btn_sure');
  await game.confirm('派遣的士兵将被消耗');
  await expect(game.screen('InternalDetailsView')).toContainText('200/200');
  await expect(game.screen('InternalDetailsView')).toContainText(/政治加成\s*\d+/);

  // 3,600,000 ms is one hour, in which the staffed point gathers a stock.
  await game.advance(3_600_000);
  await game.tap('InternalDetailsView/btn_close');
  await game.tap('InternalView/btn_gather');
  await expect(game.screen('TreasureBoxDialog')).toContainText('兽骨');
  // Below 1 and not exactly 0, which leaves room for a fraction of a unit in the stock after
  // gathering. A missing point gives undefined, and the matcher fails on that too.
  expect(pointsOf(game.lord)[HUNT]?.stock).toBeLessThan(1);
});
