/*
 * Follows a research from the academy's list through its confirmation to its end, once by letting
 * the clock run and once by cancelling. The first test climbs until the academy's own level stops
 * it, and a refusal from the sandbox comes in between.
 */
import { BuildingConstants } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { HOUR_MS } from '@/rules/time';
import { earn, putBuilding, techOf } from '../sandbox/model';
import { expect, test } from './harness';

test('with an academy of level 2, a lord researches one level after the other', async ({ game }) => {
  await game.enter({
    realm: 'novice',
    seed: (lord) => {
      putBuilding(lord, Plot.hall, { level: 2 });
      putBuilding(lord, 3, { type: BuildingConstants.ACADEMY_BUILDING_TYPE, level: 2 });
      // Has to cover both levels; the first alone takes 50 copper and 140 tech.
      earn(lord, { tech: 700, copper: 1000 });
    },
  });
  await game.tap('FiledMap/building', Plot.academy);
  await game.tap('TechListView/list', 0);
  await game.tap('TechSure1Dialog/btn_study');
  await game.confirm('是否使用50铜钱和140科技点提升种植术至1级?');
  await expect(game.anchor('TechSure1Dialog/teching')).toBeVisible();
  await game.tap('TechSure1Dialog/btn_close');
  await game.tap('TechListView/list', 1);
  await game.toast('您有一项科技研究中，无法查看其他科技');
  await game.tap('TechListView/btn_close');

  // An hour is enough for each of the two researches to finish.
  await game.advance(HOUR_MS);
  await expect(game.screen('TechSuccessDialog')).toContainText('解锁种植术2级');
  await game.shot('TechSuccessDialog');
  await game.tap('TechSuccessDialog/btn_continue');

  // The academy list is closed, and the refusal is told all the same.
  game.sandbox.refuseNext('tech_upgradeTech', '，书院休沐');
  await game.tap('TechSure1Dialog/btn_study');
  // No text is given, since the question itself is checked on the second try. Only one call is
  // refused, so that try goes through.
  await game.confirm();
  await game.toast('研究科技失败，书院休沐');
  await game.tap('TechSure1Dialog/btn_study');
  await game.confirm('至2级');
  await expect(game.anchor('TechSure1Dialog/teching')).toBeVisible();
  await game.advance(HOUR_MS);
  await game.tap('TechSuccessDialog/btn_cancel');
  await game.tap('TechSure1Dialog/btn_study');
  // The research stands at level 2, like the academy, so a third level is turned down before any
  // confirmation.
  await game.toast('科技等级不能大于书院等级，请先升级书院。');
  await game.shot('TechSure1Dialog-unmet');
  expect(techOf(game.lord, 1).level).toBe(2);

  // Following the way to the unmet need has to close the dialog it was offered in.
  await game.tap('TechSure1Dialog/btn_get', 0);
  await expect(game.screen('TechSure1Dialog')).toHaveCount(0);
});

test('a research is looked into, started and cancelled', async ({ game }) => {
  await game.enter();
  await game.tap('FiledMap/building', Plot.academy);
  await game.tap('TechListView/list', 24);
  await game.tap('TechSure1Dialog/btn_look');
  await expect(game.screen('TechSure2Dialog')).toContainText('30.');
  await game.shot('TechSure2Dialog');
  await game.tap('TechSure2Dialog/btn_close');
  await game.tap('TechSure1Dialog/btn_study');
  await game.confirm();
  await expect(game.anchor('TechSure1Dialog/teching')).toBeVisible();
  // Ten minutes on, the research is still running, so the picture shows it in progress and there
  // is something left to cancel.
  await game.advance(600_000);
  await game.shot('TechSure1Dialog');
  await game.tap('TechSure1Dialog/btn_close');
  await game.shot('TechListView');

  await game.tap('TechListView/list', 24);
  await game.tap('TechSure1Dialog/btn_cancleUp');
  await game.confirm('取消后不会返还资源');
  // The list must no longer show any research as running.
  await expect(game.anchor('TechListView/teching')).toHaveCount(0);
});
