import { HeroConstants, LegionConstants } from '@/protocol';
import type { Lord } from '../sandbox/core';
import { countItem, heroesOf, locationOf, profileOf, relocateFief, rosterOf } from '../sandbox/model';
import { leaderOf, leaveLegion, legionOf, legionsOf, setRank } from '../sandbox/model/nations/legions';
import { expect, type Game, test } from './harness';

/** Wheels past an end of a list. A gesture turns one page, and is over only after a pause. */
async function pull(game: Game, list: `${string}/list`, direction: 1 | -1) {
  await game.anchor(list).hover();
  // From the end already: on a busy machine the scroll can lag so far behind the wheel that it is no gesture.
  await game.anchor(list).evaluate((rows, top) => rows.scrollTo({ top }), direction * 5000);
  await game.page.waitForTimeout(350);
  await game.page.mouse.wheel(0, direction * 5000);
}

async function openCard(game: Game, name: string) {
  await game.tap(game.anchor('LegionMemberView/list').getByText(name, { exact: true }));
}

test('a legion is founded, joined, run and disbanded', async ({ game }) => {
  await game.enter({ name: '刘玄德', seed: leaveLegion });
  await game.tap('MainView/btn_legion');
  await expect(game.anchor('LegionListView/list', 8)).toBeAttached();
  await game.shot('LegionListView');
  await pull(game, 'LegionListView/list', 1);
  await expect(game.anchor('LegionListView/list', 17)).toBeAttached();
  await game.tap('LegionListView/btn_createrlegion');
  await game.tap('CreaterLegionDialog/btn_sure');
  await game.toast('军团名不能为空，请输入3-8个字的军团名。');
  await game.fill('CreaterLegionDialog/input_legionname', '兴汉义师');
  await game.shot('CreaterLegionDialog');
  await game.tap('CreaterLegionDialog/btn_sure');
  await expect(game.screen('SelfLegionInfoView')).toContainText(/【兴汉义师】.*无城池无法招募/);
  await game.tap('SelfLegionInfoView/btn_ChangeLegionName');
  await game.fill('ChangeNameDialog/shuru', '兴汉铁军');
  await game.tap('ChangeNameDialog/btn_sure');
  await game.toast('军团名称修改成功。');

  const moveNextDoor = (lord: Lord) => {
    leaveLegion(lord);
    relocateFief(lord, { ...locationOf(game.lord) });
  };
  const other = await game.another({ name: '关云长', seed: moveNextDoor });
  await other.tap('MainView/btn_legion');
  await other.tap('LegionListView/btn_switch');
  await expect(other.anchor('LegionListView/list')).toContainText('兴汉铁军（蜀）');
  await other.fill('LegionListView/input_find', '兴汉');
  await other.tap('LegionListView/btn_find');
  await expect(other.anchor('LegionListView/btn_switch')).toHaveText('本城军团');
  await other.tap('LegionListView/btn_apply', 0);
  await other.toast('已申请加入兴汉铁军');
  await expect(other.anchor('LegionListView/btn_apply', 0)).toBeDisabled();

  const redDot = game.anchor('SelfLegionInfoView/btn_Verify').locator('[data-badge]');
  await expect(redDot).toBeVisible();
  await game.shot('SelfLegionInfoView-new');
  await game.tap('SelfLegionInfoView/btn_Verify');
  await game.tap('LegionVerifyView/btn_agree', 0);
  await game.confirm('同意加入军团?');
  await expect(game.anchor('LegionVerifyView/list', 0)).toHaveCount(0);
  await game.tap('LegionVerifyView/btn_close');
  await expect(redDot).toHaveCount(0);

  // A second page of members, so that there is something to scroll to.
  const [greatest] = legionsOf(game.lord.realm, 1);
  legionOf(game.lord)?.retainers.push(...(greatest?.retainers.splice(-10) ?? []));
  const members = game.anchor('LegionMemberView/list');
  await game.tap('SelfLegionInfoView/btn_Member');
  await openCard(game, '关云长');
  await game.shot('LegionMemberInfoDialog');
  await game.tap('LegionMemberInfoDialog/btn_promote');
  await game.tap('LegionPromoteDialog/list', 5);
  await game.shot('LegionPromoteDialog');
  await game.tap('LegionPromoteDialog/btn_promote');
  await game.toast('成功将关云长从成员提升为督军');

  await openCard(game, '关云长');
  await game.tap('LegionMemberInfoDialog/btn_kick');
  await game.confirm('确定请出军团?');
  await game.toast('已经成功将关云长请出军团');
  await pull(game, 'LegionMemberView/list', 1);
  await expect(game.anchor('LegionMemberView/list', 10)).toBeAttached();
  await expect(members).toContainText('刘玄德');
  await expect(members).not.toContainText('关云长');
  expect(profileOf(other.lord).legionId).toBe(0);

  await game.tap('LegionMemberView/btn_exitlegin');
  await game.confirm('退出后该军团将会解散');
  await game.toast('你已经成功解散兴汉铁军。');
  await expect(game.screen('SelfLegionInfoView')).toHaveCount(0);
  await game.tap('MainView/btn_legion');
  await expect(game.screen('LegionListView')).toBeVisible();
});

test('a leader hands his legion over, and leaves it', async ({ game }) => {
  await game.enter({
    seed(lord) {
      const legion = legionOf(lord);
      if (!legion) throw new Error('He has no legion to lead');
      const leader = leaderOf(lord.realm, legion);
      if (leader) setRank(lord.realm, legion, leader.playerId, LegionConstants.TITLE_MEMBER);
      setRank(lord.realm, legion, lord.id, LegionConstants.TITLE_LEADER);
    },
  });
  const { legionName } = profileOf(game.lord);
  await game.tap('MainView/btn_legion');
  await game.tap('SelfLegionInfoView/btn_Member');
  await game.tap('LegionMemberView/list', 1);
  const heir = await game.anchor('LegionMemberInfoDialog/txt_name').innerText();
  await game.tap('LegionMemberInfoDialog/btn_transferleader');
  await game.confirm('确定转让团长?');
  await game.toast(`已经成功将团长转让给${heir}`);
  await game.tap('LegionMemberView/btn_exitlegin');
  await game.confirm(`你确定要退出${legionName}?`);
  await game.toast(`你已经成功退出${legionName}。`);
  await expect(game.screen('SelfLegionInfoView')).toHaveCount(0);
  expect(profileOf(game.lord).legionId).toBe(0);
});

test('an officer tours his legion: notice, members, log, shop, prison and cities', async ({ game }) => {
  await game.enter();
  const [captive] = heroesOf(game.lord).filter(({ status }) => status === HeroConstants.HERO_STATUS_LEGEION_CAPTIVE);
  Object.assign(captive ?? {}, { growth: 20 });
  await game.tap('MainView/btn_legion');
  await game.shot('SelfLegionInfoView');
  await game.tap('SelfLegionInfoView/btn_ChangeNotice');
  await game.screen('ChangeNoticeDialog').getByRole('textbox').fill('今夜三更造饭');
  await game.tap('ChangeNoticeDialog/btn_sure');
  await expect(game.anchor('SelfLegionInfoView/txt_notice')).toHaveText('今夜三更造饭');

  await game.tap('SelfLegionInfoView/btn_Verify');
  await game.shot('LegionVerifyView');
  await game.tap('LegionVerifyView/btn_refuse', 0);
  await game.confirm('拒绝加入军团?');
  await expect(game.anchor('LegionVerifyView/list', 2)).toHaveCount(0);
  await game.tap('LegionVerifyView/btn_close');

  await game.tap('SelfLegionInfoView/btn_Member');
  await game.tap('LegionMemberView/btn_Filter');
  await game.shot('LegionMemberView');
  await game.tap('LegionMemberView/btn_sort', 0);
  await expect(game.anchor('LegionMemberView/list', 0)).toContainText('在线');
  await game.tap('LegionMemberView/btn_close');

  await game.tap('SelfLegionInfoView/btn_Event');
  await expect(game.anchor('LegionEventView/list', 0)).toContainText('修改了军团公告');
  await game.shot('LegionEventView');
  await pull(game, 'LegionEventView/list', 1);
  await expect(game.anchor('LegionEventView/list', 17)).toBeAttached();
  await game.tap('LegionEventView/btn_close');

  const drums = countItem(game.lord, 'zhangu');
  await game.tap('SelfLegionInfoView/btn_legionShop');
  await game.tap('LegionShopView/btn_buy', 3);
  await game.confirm('是否花费120军团币购买1个战鼓?');
  await expect(game.anchor('LegionShopView/txt_money')).toHaveText('军团币：4880');
  expect(countItem(game.lord, 'zhangu')).toBe(drums + 1);
  await game.tap('LegionShopView/btn_close');
  await game.tap('SelfLegionInfoView/btn_legionShop');
  await game.shot('LegionShopView');
  await game.tap('LegionShopView/btn_buy', 3);
  await game.toast('商品已售罄');
  await game.tap('LegionShopView/btn_close');

  await game.tap('SelfLegionInfoView/btn_Minotaurus');
  await game.shot('HeroCaptureView-legion');
  await game.tap('HeroCaptureView/btn_induce');
  await game.tap('HeroCapitulateView/btn_induce');
  await game.tapButton('HeroMoneyDialog', '立刻劝降');
  await game.toast('劝降成功');
  expect(rosterOf(game.lord)).toContain(captive);
  expect(profileOf(game.lord)).toMatchObject({ legionMoney: 3880, legionParNum: 1 });
  await game.tap('HeroCaptureView/btn_induce');
  await game.toast('展示期结束后可劝降');
  await game.tap('HeroCaptureView/btn_close');

  await game.tap('SelfLegionInfoView/btn_city');
  await game.shot('LegionCityView');
  const [city = ''] = (await game.anchor('LegionCityView/txt_name', 4).innerText()).split('（');
  await game.tap('LegionCityView/btn_go', 4);
  await expect(game.screen('SelfLegionInfoView')).toHaveCount(0);
  await expect(game.screen('MainMap').getByText(city).first()).toBeInViewport();
});
