/*
 * Plays the quest screens in a browser and checks where their go-to buttons lead. A go-to shows an
 * arrow beside the next control. follow() waits for that arrow and taps the control, which moves
 * the story on, while expectArrowAt() only looks. Three tests walk fixed stories. The WAYS table
 * then feeds one generated test per group, in which goTo() pushes a made-up main quest to the
 * client, taps it and checks the listed arrows. The ways of a group share one game, so closeAll()
 * has to clear the screens between them.
 */
import { BuildingConstants, GPSType, MainQuestBean } from '@/protocol';
import { Plot, Portal } from '@/rules/buildings/places';
import { HOUR_MS, MINUTE_MS } from '@/rules/time';
import type { AnchorPath } from '@/ui';
import { deeds } from '../sandbox/core';
import { countItem, piecesOf, putBuilding, resourcesOf } from '../sandbox/model';
import { nationQuestRecord } from '../sandbox/quests/nationQuest';
import { expect, type Game, test } from './harness';
import { takeReward } from './harness/rewards';

const arrow = (game: Game) => game.anchor('GuideDialog/arrow');

/** The arrow bobs beside the middle of what it points at. */
async function expectArrowAt(game: Game, path: AnchorPath, row?: number) {
  // An element that is not visible has no box. It then counts as a point at 0,0 instead of
  // throwing on null.
  const middle = async (box: ReturnType<Game['anchor']>) => {
    const { x = 0, y = 0, width = 0, height = 0 } = (await box.boundingBox()) ?? {};
    return { x: x + width / 2, y: y + height / 2 };
  };
  await expect(game.anchor(path, row)).toBeVisible();
  // Both boxes are measured anew on each try, since the arrow bobs and may still be on its way
  // from its last target. The distance must stay under 200 pixels: offsets of 90 and 120 give 150
  // and pass, 160 and 120 give exactly 200 and do not.
  await expect(async () => {
    const [from, to] = [await middle(arrow(game)), await middle(game.anchor(path, row))];
    expect(Math.hypot(from.x - to.x, from.y - to.y)).toBeLessThan(200);
  }, `the arrow at ${path}`).toPass({ timeout: 8000 });
}

/**
 * The arrow is checked before the tap because a tap alone would also succeed with no arrow on the
 * screen.
 */
async function follow(game: Game, path: AnchorPath, row?: number) {
  await expectArrowAt(game, path, row);
  await game.tap(path, row);
}

/**
 * Has to start on the main view. The row is found by the quest's text, so its place in the list
 * does not matter, and the button is looked up inside that row because other rows can carry one of
 * the same name.
 */
async function goFromList(game: Game, questName: string) {
  await game.tap('MainView/btn_mission');
  const row = game.anchor('QuestView/list').locator('[data-row]', { hasText: questName });
  await game.tap(row.getByRole('button', { name: '前往' }));
}

test('a lord claims a main and a daily quest, and follows others to a building, a hero and a field', async ({
  game,
}) => {
  await game.enter();
  await game.tap('MainView/btn_mission');
  await expect(game.anchor('QuestView/btn_get', 0)).toBeVisible();
  await game.shot('QuestView');
  await game.tap('QuestView/btn_get', 0);
  await takeReward(game);
  await expect(game.screen('QuestView')).not.toContainText('火烧博望');

  // The number is taken out before the claim, so the later comparison is with the old amount.
  const { gold } = resourcesOf(game.lord);
  await game.tap('QuestView/toggle1');
  await game.shot('QuestView-daily');
  await game.tap('QuestView/btn_get', 0);
  await takeReward(game);
  // Read once, without a retry: the sandbox must have booked the reward by the time takeReward()
  // returns.
  expect(resourcesOf(game.lord).gold).toBe(gold + 10);
  // The wheel moves the list also from over a row's rewards, which scroll sideways.
  await game.anchor('QuestView/rewards', 1).hover();
  await game.page.mouse.wheel(0, 5000);
  await expect(game.anchor('QuestView/list', 0)).not.toBeInViewport();
  await game.tap('QuestView/btn_close');

  await goFromList(game, '广厦万间');
  await expect(arrow(game)).toBeVisible();
  await game.shot('hint-building');
  await follow(game, 'FiledMap/building', 16);
  await follow(game, 'BuildingView/btn_up');
  // The arrow has to vanish after its last step. One that lingered could be mistaken for the first
  // arrow of the next go-to.
  await expect(arrow(game)).toHaveCount(0);

  await goFromList(game, '勇冠三军');
  await follow(game, 'HeroClassifyView/list', 0);
  await follow(game, 'HeroInfoNewView/btn_use_exp_book');
  await expectArrowAt(game, 'UseExpBookDialog/btn_use');
  await game.shot('hint-control');
  // The screens are closed from the top down, and the arrow must be gone after each: a hint that
  // is given up half way may not come back on the screen beneath.
  for (const screen of ['UseExpBookDialog', 'HeroInfoNewView', 'HeroClassifyView']) {
    await game.tap(`${screen}/btn_close`);
    await expect(arrow(game)).toHaveCount(0);
  }

  await goFromList(game, '纵横四野');
  await expectArrowAt(game, 'MainMap/target');
  await game.shot('hint-field');
  await game.tap('MainMap/target');
  await follow(game, 'EnemyInfoResListView/btn_attack');
  // The last arrow is only looked at, so no attack is started.
  await expectArrowAt(game, 'HeroSelectListView/btn_attack');
});

test('a nation quest is done and claimed, and the next cools down and is exchanged', async ({ game }) => {
  await game.enter();
  const { lord } = game;
  await game.tap('MainView/btn_nationmission');
  await game.shot('NationQuestView');
  await game.tap('NationQuestView/qianwangBtn');
  await follow(game, 'FiledMap/building', Plot.barracks);
  await follow(game, 'BarracksListView/list', 0);
  await follow(game, 'RecruitView/btn_recruit');
  await expect(arrow(game)).toHaveCount(0);
  // The deed is reported straight to the sandbox, so that the quest counts its recruits without
  // the test waiting for any training.
  deeds.emit(lord, 'recruited', { troopId: 1, count: 150 });

  await game.tap('MainView/btn_nationmission');
  await game.tap('NationQuestView/lingquBtn');
  await takeReward(game);
  // Only the start of the seconds is matched: a reading from 01:50 to 01:59 passes, although some
  // time has gone by since the claim. Advancing by two minutes below therefore outlasts the rest.
  await expect(game.anchor('NationQuestView/txt_coldTime')).toContainText('01:5');
  await game.shot('NationQuestView-cooling');
  await game.advance(2 * MINUTE_MS);

  const held = countItem(lord, 'huangbang');
  // Three exchanges bring the counter down to 2, 1 and 0. Each number is awaited before the next
  // tap, so that no tap overtakes the reply to the one before. The exchange after them, at 0, asks
  // for an item.
  for (const left of ['2', '1', '0']) {
    await game.tap('NationQuestView/reflash');
    await expect(game.anchor('NationQuestView/txt_times')).toContainText(left);
  }
  // Taken after the three exchanges, so that the title is compared with the very quest that the
  // fourth replaces.
  const before = nationQuestRecord(lord)?.questName ?? '';
  await game.tap('NationQuestView/reflash');
  await game.tap('ItemListDialog/btn_sure');
  await expect(game.anchor('NationQuestView/txt_title')).not.toHaveText(before);
  // One item less in all, which also shows that the first three exchanges used none.
  expect(countItem(lord, 'huangbang')).toBe(held - 1);
});

test('a route of the where-to-get dialog closes the screens in its way', async ({ game }) => {
  // With no pieces of equipment to put on, the tap on the slot leads to the where-to-get dialog.
  await game.enter({ seed: (lord) => piecesOf.set(lord, []) });
  await game.tap('MainView/btn_hero');
  await game.tap('HeroClassifyView/list', 0);
  await game.tap('HeroInfoNewView/equip1');
  await game.tap('GetDialog/btn_go', 0);
  // The portal belongs to the field map, beneath the hero screens opened above. Following the
  // arrow there shows that the route has closed them.
  await follow(game, 'FiledMap/portal', Portal.smithy);
  await expectArrowAt(game, 'EquipHandleView/btn_compose');
  await game.tap('EquipHandleView/toggle1');
  await expect(arrow(game)).toHaveCount(0);
});

/** The arrows that a go-to shows one after the other; `opens` where it ends on a screen without one. */
interface Way {
  /**
   * A name from GPSType; goTo() looks up its number and sends that as the quest's `mid`. A `gid`
   * left out is sent as 0.
   */
  kind: keyof typeof GPSType;
  gid?: number;
  arrows?: [AnchorPath, number?][];
  /**
   * Where this is set, the last arrow is tapped too, and the screen named here must then be
   * visible.
   */
  opens?: string;
}

/**
 * The return type is written out because the array would otherwise be inferred as a list of
 * strings or numbers, which does not fit `arrows`.
 */
const plot = (position: number): [AnchorPath, number] => ['FiledMap/building', position];
const portal = (number: number): [AnchorPath, number] => ['FiledMap/portal', number];

/**
 * Each key completes a test title. Order counts within a group, as later ways meet what earlier
 * ones left behind. In the queues, the first way confirms a research that the two after it can
 * speed up, and the barracks way recruits before OpenSpeedbarrack. OpenSpeedBuilding relies on the
 * upgrade that the test seeds on plot 6.
 */
const WAYS: Record<string, Way[]> = {
  buildings: [
    { kind: 'OpenBuildView', gid: 3, arrows: [plot(23), ['BuildView/list', 1]] },
    { kind: 'OpenHouseView', arrows: [plot(16)] },
    { kind: 'OpenFarmView', arrows: [plot(2)] },
    { kind: 'OpenTechView', arrows: [plot(18)] },
    { kind: 'OpenInfantryView', arrows: [plot(9)] },
    { kind: 'OpenArcherView', arrows: [plot(10)] },
    { kind: 'OpenFiefLobbyView', arrows: [plot(Plot.hall), ['BuildingView/btn_up']] },
    { kind: 'OpenPlotUnlock', arrows: [plot(27), ['EnemyInfoResListView/btn_attack']] },
  ],
  'the hospital and the portals': [
    { kind: 'OpenGodView', arrows: [plot(Plot.hospital)], opens: 'GodView' },
    { kind: 'OpenMarketView', gid: 2, arrows: [portal(1)], opens: 'MarketView' },
    { kind: 'OpenEquipHandleView', arrows: [portal(3), ['EquipHandleView/btn_compose']] },
    { kind: 'OpenEquipHandleView', gid: 1, arrows: [portal(3), ['EquipHandleView/btn_strength']] },
    {
      kind: 'OpenHeroCaptureView',
      arrows: [
        portal(5),
        ['HeroCaptureView/btn_induce'],
        ['HeroCapitulateView/btn_induce'],
        ['HeroMoneyDialog/btn_use_copper'],
      ],
    },
    { kind: 'OpenEquipHandleView', gid: 2, arrows: [portal(3), ['EquipHandleView/btn_decompose']] },
    { kind: 'OpenEquipHandleView', gid: 3, arrows: [portal(3), ['EquipHandleView/btn_advance']] },
  ],
  'a hero’s rank and deputies': [
    {
      kind: 'OpenHeroClassifyView',
      gid: 3,
      arrows: [['HeroClassifyView/list', 0], ['HeroInfoNewView/btn_heroWine'], ['HeroWineView/btn_wine']],
    },
    {
      kind: 'OpenHeroClassifyView',
      gid: 4,
      arrows: [['HeroClassifyView/list', 0], ['HeroInfoNewView/btn_legatus']],
    },
  ],
  'the queues': [
    {
      kind: 'OpenTechListView',
      gid: 1,
      arrows: [plot(Plot.academy), ['TechListView/list', 0], ['TechSure1Dialog/btn_study'], ['ConfirmDialog/btn_sure']],
      opens: 'TechSure1Dialog',
    },
    { kind: 'OpenTechListView', gid: 2, arrows: [plot(Plot.academy), ['TechListView/btn_speed']] },
    { kind: 'OpenSpeedTech', arrows: [['ItemListTimeDialog/list', 0]] },
    {
      kind: 'OpenBarracksListView',
      gid: 7,
      arrows: [plot(Plot.barracks), ['BarracksListView/list', 2], ['RecruitView/btn_recruit']],
      opens: 'FiledMap',
    },
    { kind: 'OpenSpeedbarrack', arrows: [['ItemListTimeDialog/list', 0]] },
    { kind: 'OpenSpeedBuilding', arrows: [plot(6), ['ItemListTimeDialog/list', 0]] },
  ],
  'screens and maps': [
    { kind: 'OpenPractiseDefenceView', gid: 24, arrows: [['PractiseDefenceView/flag3']] },
    { kind: 'OpenHeroIncludingView', arrows: [['HeroIncludingView/btn_include'], ['ConfirmDialog/btn_sure']] },
    { kind: 'OpenHeroClassifyView', gid: 2, arrows: [['HeroClassifyView/list', 0], ['HeroInfoNewView/btn_addpoint']] },
    {
      kind: 'OpenBuffView',
      gid: 3,
      arrows: [['RoleView/list', 1], ['RoleView/btn_use'], ['UseItemBuffDialog/btn_use']],
    },
    { kind: 'OpenShopView', opens: 'ItemShopView' },
    { kind: 'OpenQuestView', gid: 1, opens: 'QuestView' },
    { kind: 'OpenActivity', gid: 5, opens: 'ActivityView' },
    { kind: 'AttackFiled', gid: 14, arrows: [['MainMap/target']] },
    { kind: 'AttackCity', arrows: [['MainMap/target']] },
    { kind: 'AttackSweep', arrows: [['FiledMap/camp', 0]] },
    { kind: 'AttackCity', gid: 1, arrows: [['MainMap/target']] },
  ],
};

/**
 * The quest is named after its kind and gid, such as AttackCity0 and AttackCity1. Waiting for that
 * text keeps the tap from landing on the quest of the way before.
 */
async function goTo(game: Game, { kind, gid = 0, arrows = [], opens }: Way) {
  const mainBean = MainQuestBean.create({ questName: `${kind}${gid}`, mid: GPSType[kind], gid });
  game.lord.push('QuestCountUpdate', { mainBean });
  await expect(game.anchor('MainView/fastmission')).toContainText(`${kind}${gid}`);
  await game.tap('MainView/fastmission');
  for (const [index, [path, row]] of arrows.entries()) {
    // Without `opens`, three arrows mean two taps and a look at the third; with it, all three are
    // tapped. A way without arrows, such as OpenShopView, skips the loop and only checks the
    // screen.
    await (opens || index < arrows.length - 1 ? follow : expectArrowAt)(game, path, row);
  }
  if (opens) await expect(game.screen(opens)).toBeVisible();
}

async function closeAll(game: Game) {
  // Buttons in an inert screen are left out, since they take no clicks.
  const buttons = game.page.locator(
    '[data-screen]:not([inert]) :is([data-anchor="btn_close"], [data-anchor="btn_click"])',
  );
  // A screen that waits for a reply may close by itself.
  const settled = () => expect(game.screen('LoadingPred')).toHaveCount(0);
  // The wait runs before the first count and again after each tap, so that count() does not see a
  // screen that is about to go. The last button in the document is taken first.
  for (await settled(); (await buttons.count()) > 0; await settled()) await game.tap(buttons.last());
}

for (const [title, ways] of Object.entries(WAYS)) {
  test(`every go-to arrives: ${title}`, async ({ game }) => {
    // Triples the time limit, as a group runs up to eleven ways in a row.
    test.slow();
    await game.enter({
      seed: (lord) => {
        const status = BuildingConstants.UPGRADE_BUILDING_STATUS;
        // Finishing an hour from now keeps the upgrade on plot 6 running while the ways are tried.
        putBuilding(lord, 6, { status, finishTime: lord.realm.now + HOUR_MS });
      },
    });
    for (const way of ways) {
      await test.step(way.kind, () => goTo(game, way));
      await closeAll(game);
    }
  });
}
