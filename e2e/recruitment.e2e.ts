/*
 * Wins heroes in the three ways the game offers here: hiring them in the tavern, persuading
 * captives, and wooing a famous one with gifts. The tests act through the screens, then compare
 * what these show with the roster, the gold and the calls that the sandbox holds. Seeds settle
 * beforehand what would otherwise vary, such as how willing a captive is. Waiting times are
 * skipped by advancing the game's clock.
 */
import { HeroBean, HeroConstants } from '@/protocol';
import { Portal } from '@/rules/buildings/places';
import { HOUR_MS, MINUTE_MS } from '@/rules/time';
import {
  addCaptive,
  countItem,
  createHero,
  heroesOf,
  resourcesOf,
  rosterOf,
  takeItem,
  UPDATED,
} from '../sandbox/model';
import { expect, type Game, test } from './harness';
import { openLadder } from './harness/ladder';

/**
 * The first test puts its new hero here, so the slot has to be empty when the game starts.
 */
const VACANT_SLOT = 8;

/**
 * Starts from the main view and leaves HeroClassifyView open beneath the tavern, so a caller who
 * wants to get back has two screens to close.
 */
async function openTavern(game: Game) {
  await game.tap('MainView/btn_hero');
  await game.tap('HeroClassifyView/btn_recruit');
}

test('a hero is hired, appointed and given troops, and stands ready in the picker', async ({ game }) => {
  await game.enter();
  await openTavern(game);
  await game.tap('HeroIncludingView/btn_gold');
  await game.tap('ItemListDialog/btn_sure');
  await game.tap('HeroIncludingView/list', 1);
  await game.shot('HeroIncludingView');
  // Read only after the paid renewal, which changes the offer. The name then identifies the hero
  // in the confirmation, the pickers and the slot.
  const name = await game.anchor('HeroIncludingView/txt_name', 1).innerText();
  await game.tap('HeroIncludingView/btn_include');
  await game.confirm(`铜钱招募将领${name}`);
  await game.tap('GetHeroDialog/btn_sure');
  // Rows count from 0, so without a row 4 at most four offers are left once the hero is hired.
  await expect(game.anchor('HeroIncludingView/list', 4)).toHaveCount(0);
  await game.tap('HeroIncludingView/btn_close');
  await game.tap('HeroClassifyView/btn_close');

  await game.tap('MainView/btn_formation');
  await game.tap('FormationView/slot', VACANT_SLOT);
  await game.tap(game.screen('HeroClassSelectView').getByText(name));
  // Confirming without troops is refused and the hero is not appointed, which is why he is picked
  // a second time below.
  await game.tap('HeroTroopView/btn_sure');
  await game.toast('未配置兵力，武将没有上任');
  await game.tap('FormationView/slot', VACANT_SLOT);
  await game.tap(game.screen('HeroClassSelectView').getByText(name));
  await game.tap('HeroTroopView/list', 1);
  await game.tap('HeroTroopView/btn_minus');
  await game.shot('HeroTroopView');
  const troops = await game.anchor('HeroTroopView/txt_num').innerText();
  await game.tap('HeroTroopView/btn_sure');
  await expect(game.anchor('FormationView/slot', VACANT_SLOT)).toContainText(new RegExp(`${name}.*${troops}`));
  await game.tap('FormationView/btn_close');

  await openLadder(game);
  await game.tap('PractiseDefenceView/flag0');
  await game.tap('EnemyInfoResListView/btn_attack');
  await expect(game.anchor('HeroSelectListView/list')).toContainText(name);
  // Nobody has been chosen in the list, so the attack is refused and no fight begins. Being listed
  // is what shows that the hero is ready.
  await game.tap('HeroSelectListView/btn_attack');
  await game.toast('未配置将领');
});

test('the offer renews by itself or for a bought item, and the roll of the famous turns its pages', async ({
  game,
}) => {
  // Takes away the lord's whole stock of the item, so that a refresh has to be paid for in gold.
  await game.enter({ seed: (lord) => takeItem(lord, 'zhaoxianling', countItem(lord, 'zhaoxianling')) });
  await openTavern(game);
  const offers = game.anchor('HeroIncludingView/list');
  const first = (await offers.textContent()) ?? '';
  await game.advance(HOUR_MS);
  await expect(offers).not.toHaveText(first);

  const { gold } = resourcesOf(game.lord);
  await game.tap('HeroIncludingView/btn_refresh');
  // The second half of a double tap lands on the price that the first has brought up.
  await game.anchor('ItemListDialog/btn_sure').dblclick();
  await game.tap('SpDialog/btn_sure');
  // Polled, because the purchase is booked only after a round trip. Exactly 20 less means that the
  // double tap did not buy a second time.
  await expect.poll(() => resourcesOf(game.lord).gold).toBe(gold - 20);

  await game.tap('HeroIncludingView/btn_rank');
  // The wheel acts on what lies under the pointer, hence the hover before it is turned.
  await game.anchor('HeroFamousView/list', 0).hover();
  await game.shot('HeroFamousView');
  await game.page.mouse.wheel(0, 5000);
  await expect(game.anchor('HeroFamousView/list', 15)).toBeInViewport();
  // Nor does it close the window beneath.
  await game.anchor('HeroFamousView/btn_close').dblclick();
  await expect(game.screen('HeroFamousView')).toHaveCount(0);
  await expect(offers).toBeVisible();
});

test('one captive is persuaded, one flees and one is set free', async ({ game }) => {
  await game.enter({
    seed(lord) {
      // Two captives the lord already has are made to measure: the first gives in at once, the
      // second refuses and then flees. 周仓 is added for the release.
      const [willing, stubborn] = heroesOf(lord).filter(
        ({ status }) => status === HeroConstants.HERO_STATUS_MY_CAPTIVE,
      );
      Object.assign(willing ?? {}, { growth: 20, quality: 5 });
      Object.assign(stubborn ?? {}, { growth: 300 });
      addCaptive(lord, createHero(lord.realm, { name: '周仓', level: 12 }));
    },
  });
  await game.tap('FiledMap/portal', Portal.prison);
  await game.shot('HeroCaptureView');
  await game.tap('HeroCaptureView/btn_induce');
  await game.tap('HeroCapitulateView/btn_replace');
  await game.tap('HeroGlamourReplaceView/list', 1);
  await game.shot('HeroGlamourReplaceView');
  // A push that shortens the list of persuaders must not change who is chosen.
  const [leader, chosen] = rosterOf(game.lord);
  // The push carries a changed copy of the first hero, so the sandbox's own record stays as it is.
  // A choice kept by row number would now fall on someone else.
  game.lord.push('HeroUpdate', { updateType: UPDATED, herBean: HeroBean.create({ ...leader, isGet: 1 }) });
  await game.tap('HeroGlamourReplaceView/btn_replace');
  await game.shot('HeroCapitulateView');
  await game.tap('HeroCapitulateView/btn_induce');
  await game.shot('HeroMoneyDialog');
  await game.tap('HeroMoneyDialog/btn_use_copper');
  await game.toast('劝降成功');
  expect(rosterOf(game.lord).map(({ name }) => name)).toContain('纪灵');
  await expect(game.screen('TopDialog')).toContainText(`名将纪灵投入${game.lord.name}麾下`);

  // The same captive is asked twice, for gold this time: he refuses first and escapes on the
  // second try.
  for (const outcome of ['劝降失败', '该武将已逃脱']) {
    await game.tap('HeroCaptureView/btn_induce');
    await game.tap('HeroCapitulateView/btn_induce');
    await game.tap('HeroMoneyDialog/btn_use_gold');
    await game.toast(outcome);
  }
  // Three attempts, one for copper and two for gold, and the fourth argument names the persuader
  // in each. The choice made once must hold for the later captives too.
  expect(game.sandbox.argsOf('hero_persuadeHero').map((args) => args[3])).toEqual(Array(3).fill(chosen?.id));

  await game.tap('HeroCaptureView/btn_release');
  await game.confirm('是否释放武将周仓');
  await game.toast('你已成功将周仓释放');
  // The third captive is gone, and the prison closes without a tap.
  await expect(game.screen('HeroCaptureView')).toHaveCount(0);
});

test('a famous hero is wooed until he joins', async ({ game }) => {
  const search = async (name: string) => {
    await game.fill('FavorView/input', name);
    await game.tap('FavorView/btn_search');
  };
  // Asks the sandbox rather than the screen, so the loop below ends as soon as the hero is on the
  // roster.
  const hasJoined = () => rosterOf(game.lord).some(({ name }) => name === '严颜');
  await game.enter();
  await game.tap('MainView/btn_favor');
  await game.tap('FavorView/btn_search_view');
  await search('无名');
  await game.toast('未搜索到武将无名');
  await game.shot('FavorView-search');
  await search('严颜');
  await game.tap('FavorView/list', 0);
  await game.tap('FavorHeroInfoDialog/btn_des');
  await game.shot('FavorHeroInfoDialog-help');
  await game.tap('FavorHeroInfoDialog/des');
  await game.tapButton('FavorHeroInfoDialog', '免费笼络');
  await game.toast(/【严颜】.*亲密度\+\d+/);

  // The first paid gift costs 25 and each later one 50: three gifts would be asked for at 25, 50
  // and 50. If the free gift had already won him, the loop would not run.
  for (let price = 25; !hasJoined(); price = 50) {
    // The button is locked after each gift until ten minutes have passed.
    await expect(game.anchor('FavorHeroInfoDialog/btn_send')).toBeDisabled();
    await game.advance(10 * MINUTE_MS);
    await game.shot('FavorHeroInfoDialog');
    await game.tap('FavorHeroInfoDialog/btn_send');
    await game.confirm(`是否赠送${price}黄金给严颜`);
    // The reply has to be in before the loop asks again whether he has joined, or one gift too
    // many would be tried.
    await expect(game.screen('LoadingPred')).toHaveCount(0);
    await game.toast(/亲密度\+\d+/);
  }
  await expect(game.screen('FavorHeroInfoDialog')).toHaveCount(0);
  await game.tap('GetHeroDialog/btn_sure');
  await game.tap('FavorView/btn_screen');
  await game.tap('FavorView/toggle0');
  await game.tap('FavorView/btn_screen');
  // Attached is enough here, as row 20 may lie below the visible part of the list.
  await expect(game.anchor('FavorView/list', 20)).toBeAttached();
  await game.shot('FavorView');
});
