import type { Locator } from '@playwright/test';
import type { Lord } from '../sandbox/core';
import {
  addCaptive,
  addHero,
  countItem,
  createHero,
  earn,
  heroesOf,
  pay,
  resourcesOf,
  takeItem,
  troopLimit,
  updateHero,
} from '../sandbox/model';
import { expect, test } from './harness';
import type { Game } from './harness/Game';

const DETAIL = 'HeroInfoNewView';

function heroNamed(lord: Lord, name: string) {
  const hero = heroesOf(lord).find((candidate) => candidate.name === name);
  if (!hero) throw new Error(`There is no ${name}`);
  return hero;
}

const tapText = (game: Game, anchor: `${string}/list`, text: string) =>
  game.tap(game.anchor(anchor).getByText(text).first());

/** Rows out of view are not on the page until the roster has been scrolled to them. */
async function findInRoster(game: Game, sought: Locator) {
  const list = game.anchor('HeroClassifyView/list');
  await expect(async () => {
    if ((await sought.count()) === 0) await list.evaluate((view) => view.scrollBy(0, view.clientHeight));
    await expect(sought).toBeAttached({ timeout: 1000 });
  }).toPass();
  return sought;
}

async function openHero(game: Game, name: string) {
  if (await game.screen(DETAIL).isVisible()) await game.tap(`${DETAIL}/btn_close`);
  else await game.tap('MainView/btn_hero');
  await game.tap(await findInRoster(game, game.anchor('HeroClassifyView/list').getByText(name).first()));
  await expect(game.anchor(`${DETAIL}/txt_name`)).toHaveText(name);
}

test('a lord places and resets points, trains one hero and has another reborn', async ({ game }) => {
  await game.enter({
    seed(lord) {
      takeItem(lord, 'xisuidan', countItem(lord, 'xisuidan'));
      pay(lord, { gold: resourcesOf(lord).gold - 49 });
    },
  });
  const hero = heroNamed(game.lord, '赵云');
  await game.tap('MainView/btn_hero');
  await game.shot('HeroClassifyView');
  await game.tap('HeroClassifyView/btn_Filter');
  await game.tap('HeroClassifyView/toggle8');
  await expect(game.anchor('HeroClassifyView/list')).not.toContainText('赵云');
  await game.shot('HeroClassifyView-filter');
  await game.tap('HeroClassifyView/toggle8');
  await game.tap('HeroClassifyView/btn_Filter');
  await tapText(game, 'HeroClassifyView/list', '赵云');
  await expect(game.anchor(`${DETAIL}/txt_legatus`)).toContainText('40级解锁');
  await game.shot(DETAIL);
  await game.tap(`${DETAIL}/txt_character`, 1);
  await expect(game.screen('CharacterDesDialog')).toContainText('战斗中满足条件—晴天');
  await game.shot('CharacterDesDialog');
  await game.tap('CharacterDesDialog/btn_close');

  const free = hero.remainPoint;
  await game.tap(`${DETAIL}/btn_addpoint`);
  for (const name of ['增加武力', '增加武力', '增加智力']) await game.tapButton('HeroAddPointView', name);
  await expect(game.anchor('HeroAddPointView/txt_point')).toHaveText(`剩余${free - 3}潜力点`);
  await game.shot('HeroAddPointView');
  await game.tap('HeroAddPointView/btn_sure');
  await game.toast('加点成功');
  expect(hero).toMatchObject({ powerAdd: 2, intelliAdd: 1, remainPoint: free - 3 });

  const buyReset = async () => {
    await game.tap('HeroAddPointView/btn_reset');
    await game.tap('ItemListDialog/btn_sure');
    await game.tap('SpDialog/btn_sure');
  };
  await buyReset();
  await game.toast('黄金数量不够，请充值。');
  await game.tap('RechargeView/btn_close');
  earn(game.lord, { gold: 1 });
  await buyReset();
  await game.toast('洗点成功');
  await expect(game.anchor('HeroAddPointView/txt_point')).toHaveText(`剩余${free}潜力点`);
  await game.tap('HeroAddPointView/btn_close');

  await game.tap(`${DETAIL}/btn_use_exp_book`);
  await game.tap('UseExpBookDialog/list', 2);
  await game.shot('UseExpBookDialog');
  await game.tap('UseExpBookDialog/btn_use');
  await expect(game.anchor('UseExpBookDialog/txt_lv_now')).toHaveText('Lv.35');
  await game.tap('UseExpBookDialog/btn_use');
  await game.toast('武将等级不可超过玩家等级');
  await game.tap('UseExpBookDialog/btn_close');

  await openHero(game, '魏延');
  await game.tap(`${DETAIL}/btn_rebirth`);
  await game.shot('RebirthDialog');
  await game.tap('RebirthDialog/btn_sure');
  await expect(game.anchor(`${DETAIL}/txt_name`)).toHaveText('魏延+1');
  await expect(game.anchor(`${DETAIL}/btn_use_exp_book`)).toBeVisible();
});

test('a hero is honed, ranked up, given a deputy and taught a skill', { tag: '@contrary' }, async ({ game }) => {
  await game.enter({
    seed(lord) {
      // A hone can fail; this one must not.
      lord.realm.random.chance = () => true;
      for (const name of ['王小二', '李大壮'])
        addHero(lord, createHero(lord.realm, { name, quality: 2, role: 'archer' }));
      for (const name of ['马超', '马岱']) addHero(lord, createHero(lord.realm, { name }));
    },
  });
  const hero = heroNamed(game.lord, '赵云');
  await openHero(game, '赵云');

  await game.tap(`${DETAIL}/btn_heroUpgrade`);
  await game.tap('HeroUpgradeView/btn_upgrade');
  await game.toast('请先选满磨砺所需的武将');
  for (const [place, name] of ['王小二', '李大壮'].entries()) {
    await game.tap('HeroUpgradeView/list', place);
    await tapText(game, 'HeroUpgradeSelectedView/list', name);
    await game.shot('HeroUpgradeSelectedView');
    await game.tap('HeroUpgradeSelectedView/btn_select');
  }
  for (const aid of ['btn_add_rate', 'btn_protect']) {
    await game.tap(`HeroUpgradeView/${aid}`);
    await game.tap('SpDialog/btn_sure');
  }
  await game.shot('HeroUpgradeView');
  await game.tap('HeroUpgradeView/btn_upgrade');
  await game.confirm('成功率为84%');
  await game.toast('进阶成功');
  expect(hero.segmentCount).toBe(8);
  await game.tap('HeroUpgradeView/btn_close');

  await game.tap(`${DETAIL}/btn_heroWine`);
  await expect(game.anchor('HeroWineView/stars', 0)).toContainText(`+${3 * hero.quality}`);
  await game.shot('HeroWineView');
  await game.tap('HeroWineView/btn_wine');
  await game.confirm();
  await game.toast('武将升段成功');
  expect(hero.wineCount).toBe(13);
  await game.tap('HeroWineView/btn_close');

  await game.tap(`${DETAIL}/btn_legatus`);
  await game.shot('HeroSelectedLegatusDailog');
  await game.tap('HeroSelectedLegatusDailog/list', 1);
  await tapText(game, 'HeroLegatusView/list', '马超');
  await game.shot('HeroLegatusView');
  await game.tap('HeroLegatusView/btn_appoint');
  await game.tap('SpDialog/btn_sure');
  await expect(game.anchor(`${DETAIL}/txt_legatus`, 1)).toContainText('马超');
  await game.tap(`${DETAIL}/txt_legatus`, 1);
  await game.shot('LegatusDesDialog');
  await game.tap('LegatusDesDialog/btn_close');
  await game.tap(`${DETAIL}/btn_legatus`);
  await game.tap('HeroSelectedLegatusDailog/list', 1);
  await tapText(game, 'HeroLegatusView/list', '马岱');
  await game.tap('HeroLegatusView/btn_appoint');
  await expect(game.screen('SpDialog')).toContainText(/马岱.*马超/);
  await game.tap('SpDialog/btn_sure');
  await expect(game.anchor(`${DETAIL}/txt_legatus`, 1)).toContainText('马岱');

  await game.tap(`${DETAIL}/btn_study_skill`);
  await game.shot('HeroSkillView');
  await game.tap('HeroSkillView/btn_forget');
  await game.tap(game.anchor('HeroSkillView/list', 0).getByRole('button', { name: '学习' }));
  await game.shot('ItemListDialog');
  await game.tap('ItemListDialog/btn_sure');
  await game.tap('HeroSkillView/btn_close');
  await expect(game.anchor(`${DETAIL}/txt_skill`)).toHaveText('冲锋(骑兵)');
});

test('a hero changes armour and loses the troops it let him lead; a newcomer is renamed and dismissed', async ({
  game,
}) => {
  await game.enter();
  const { lord } = game;
  const hero = heroNamed(lord, '赵云');
  const troops = hero.currTroop;
  await openHero(game, '赵云');
  const command = game.anchor(`${DETAIL}/txt_property`, 1);

  await game.tap(`${DETAIL}/equip2`);
  await game.shot('HeroEquipReplaceView');
  await game.tap('HeroEquipReplaceView/btn_down');
  await expect(game.anchor('HeroEquipReplaceView/worn')).toContainText('无佩戴装备');
  await expect(command).toContainText(`统率${hero.manage}(`);
  await expect.poll(() => hero.currTroop).toBeLessThan(troops);
  expect(hero.currTroop).toBe(troopLimit(lord, hero));

  await tapText(game, 'HeroEquipReplaceView/list', '黄忠');
  await game.tap('HeroEquipReplaceView/btn_replace');
  await game.confirm('黄忠');
  await expect(game.anchor('HeroEquipReplaceView/worn')).toContainText('紫金铠');
  await game.tap('HeroEquipReplaceView/btn_close');
  await expect(command).not.toContainText(`统率${hero.manage}(`);
  await game.tap(`${DETAIL}/btn_layoff`);
  await game.toast('请先免职再解雇');

  addCaptive(lord, createHero(lord.realm, { name: '吕布' }));
  await expect(game.screen('GetCaptiveDialog')).toContainText('吕布');
  await game.shot('GetCaptiveDialog');
  await game.tap('GetCaptiveDialog/btn_induce');
  await expect(game.screen('HeroCaptureView')).toContainText('吕布');
  await game.tap('HeroCaptureView/btn_close');
  addHero(lord, createHero(lord.realm, { name: '关羽' }));
  await expect(game.screen('GetHeroDialog')).toContainText('关羽');
  await game.shot('GetHeroDialog');
  await game.tap('GetHeroDialog/btn_sure');

  await openHero(game, '关羽');
  await game.shot('HeroInfoNewView-newcomer');
  await game.tap(`${DETAIL}/btn_change_name`);
  await game.fill('ChangeNameDialog/shuru', '关云长');
  await game.shot('ChangeNameDialog');
  await game.tap('ChangeNameDialog/btn_sure');
  await expect(game.anchor(`${DETAIL}/txt_name`)).toHaveText('关云长');
  await game.tap(`${DETAIL}/btn_layoff`);
  await game.confirm('确定解雇将领关云长吗？');
  await game.toast('您已成功解雇将领关云长，获得武将碎片+');
  await expect(game.anchor('HeroClassifyView/list')).not.toContainText('关云长');
});

test('the roster leads to hiring and the formations, and a worn piece to the smithy and back', async ({ game }) => {
  await game.enter({ seed: (lord) => addHero(lord, createHero(lord.realm, { name: '关羽' })) });
  await game.tap('MainView/btn_hero');
  game.sandbox.refuseNext('hero_getHireHeros', '酒馆打烊了');
  await game.tap('HeroClassifyView/btn_recruit');
  await game.toast('酒馆打烊了');
  await game.tap('HeroClassifyView/btn_recruit');
  await game.tap('HeroIncludingView/btn_close');

  await game.tap(await findInRoster(game, game.anchor('HeroClassifyView/btn_formation')));
  await expect(game.screen(DETAIL)).toHaveCount(0);
  await game.tap('FormationView/btn_close');
  await game.anchor('HeroClassifyView/list').evaluate((view) => view.scrollTo(0, 0));

  await tapText(game, 'HeroClassifyView/list', '赵云');
  await game.tap(`${DETAIL}/equip1`);
  const worn = game.anchor('HeroEquipReplaceView/worn');
  const level = Number((await worn.textContent())?.match(/强化等级(\d+)/)?.[1]);
  await game.tap('HeroEquipReplaceView/btn_strengthen');
  await game.tap('EquipStrengthenDetailView/btn_strength');
  await expect(game.anchor(`${DETAIL}/equip1`)).toContainText(`+${level + 1}`);
  await game.tap('EquipStrengthenDetailView/btn_replace');
  await expect(worn).toContainText(`强化等级${level + 1}`);
  await game.tap('HeroEquipReplaceView/btn_advance');
  await game.tap('EquipAdvanceView/btn_close');
  await expect(game.screen('HeroEquipReplaceView')).toHaveCount(0);

  // Without a candidate for deputy, the way to one leaves every hero screen behind.
  await game.tap(`${DETAIL}/btn_legatus`);
  for (const spare of heroesOf(game.lord).filter(({ name }) => name !== '赵云'))
    updateHero(game.lord, spare, { quality: 1 });
  await game.tap('HeroSelectedLegatusDailog/list', 1);
  await game.toast('没有可任命的副将');
  await game.tap('GetDialog/btn_go', 2);
  await expect(game.screen('HeroIncludingView')).toBeVisible();
  for (const name of ['HeroSelectedLegatusDailog', DETAIL, 'HeroClassifyView']) {
    await expect(game.screen(name)).toBeHidden();
  }
});
