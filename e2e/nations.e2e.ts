/*
 * Follows a lord through the affairs of his nation: salary and offices, the feed of wars, a change
 * of nation and the founding of a new one. What would take too long to play is written straight
 * into the realm, such as the seizure of a capital, and waiting is replaced by moving the clock.
 * The founding test is one chain in which each stage needs the one before: without a capital there
 * is no founding, and without the founding no king's rights.
 */
import { LegionConstants } from '@/protocol';
import { DAY_MS, HOUR_MS } from '@/rules/time';
import type { Lord } from '../sandbox/core';
import { profileOf, takeItem } from '../sandbox/model';
import { homeGuard } from '../sandbox/model/marches/marchRecords';
import { createLegion, joinLegion, leaveLegion, legionOf } from '../sandbox/model/nations/legions';
import { capitalIdOf, cityById, transferCity } from '../sandbox/model/world/world';
import { expect, test } from './harness';

const JIN = 10;
const LOWEST_RANK = 16;

test('a lord draws his salary, rises in office and wins a military title', async ({ game }) => {
  await game.enter();
  await game.tap('MainView/btn_nation');
  await expect(game.anchor('NationView/king')).toContainText('刘备');
  // The button belongs to the king; the lord who founds his own nation below does get it.
  await expect(game.anchor('NationView/btn_manage')).toHaveCount(0);
  await game.shot('NationView');

  await game.tap('NationView/btn_civil');
  await game.tap('NationCivilView/btn_get');
  await game.tap('TreasureBoxDialog/bg_canvas');
  // The salary can be drawn once for now, so the button stays shut after the chest is closed.
  await expect(game.anchor('NationCivilView/btn_get')).toBeDisabled();
  await game.tap('NationCivilView/list', 6);
  await game.shot('NationCivilView');
  // This office is granted at once. The one in row 15 goes by rounds instead, with a countdown
  // that starts just under 72 hours and so begins with 71.
  await game.tap('NationCivilView/btn_advancement');
  await expect(game.anchor('NationCivilView/txt_curr_title')).toHaveText('刺史');
  await game.tap('NationCivilView/list', 15);
  await expect(game.anchor('NationCivilView/txt_time')).toContainText('下次轮选时间：71:');
  await game.tap('NationCivilView/btn_des');
  await game.shot('NationCivilView-rules');
  await game.tap('NationCivilView/des');
  await game.tap('NationCivilView/btn_close');

  await game.tap('NationView/btn_military');
  await game.tap(`NationMilitaryView/btn_challenge${LOWEST_RANK}`);
  await game.shot('MilitaryChallengeDialog');
  await game.tap('MilitaryChallengeDialog/btn_challenge');
  await game.tap('HeroSelectListView/btn_formation1');
  await game.tap('HeroSelectListView/btn_attack');
  await game.tap('Fight/fightB1');
  await game.tap('BattleResult/btn_destroy');
  // The button of a rank carries the name of its holder, so finding the lord there proves that the
  // challenge was won.
  await expect(game.anchor(`NationMilitaryView/btn_challenge${LOWEST_RANK}`)).toContainText(game.lord.name);
  await game.shot('NationMilitaryView');
});

test('the feed replays a conquest, and leads into a running siege', async ({ game }) => {
  await game.enter();
  const ally = game.sandbox.play('糜竺');
  const { x = 0, y = 0 } = cityById(ally.lord.realm, capitalIdOf(JIN)) ?? {};
  // A second player opens a siege through a request of his own, which leaves a running battle in
  // the feed to join. One hero of his home guard is enough for that.
  ally.ask('battle_attackMapPoint', x, y, ally.lord.id, String(homeGuard(ally.lord)[0]?.id));
  await game.tap('MainView/btn_nation');
  await game.tap('NationView/btn_status');
  await expect(game.screen('NationStatusView')).toContainText('发起了对大汉晋阳的攻城战！');
  await game.shot('NationStatusView');

  await game.tapButton('NationStatusView', '加入');
  await game.tap('HeroSelectListView/btn_formation1');
  await game.tap('HeroSelectListView/btn_attack');
  await expect(game.screen('HeroSelectListView')).toHaveCount(0);
  await game.tap(game.screen('NationStatusView').getByRole('button', { name: '回放' }).first());
  await expect(game.anchor('Fight/fightB1')).toBeVisible();
});

/**
 * Gives the lord what founding a nation asks for, without a war. The nation is read at the time of
 * the call, so it has to come after the change of nation. The legion must exist before the city
 * can be handed to it, and the lord becomes its leader. The last step takes ten yuxi from him.
 */
function seizeCapital(lord: Lord) {
  const { nationId } = profileOf(lord);
  const legion = createLegion(lord.realm, '并州狼骑', nationId);
  joinLegion(lord, legion, LegionConstants.TITLE_LEADER);
  transferCity(lord.realm, capitalIdOf(JIN), { nationId, legionId: legion.id, legionName: legion.name });
  takeItem(lord, 'yuxi', 10);
}

test("a lord changes nation, founds his own, and as king sets a legion's rights", async ({ game }) => {
  // The lord starts outside any legion, and `seizeCapital` later makes him leader of a new one.
  await game.enter({ seed: leaveLegion });
  await game.tap('MainView/btn_nation');
  await game.tap('NationView/btn_nationlist');
  await game.shot('NationUnionView');
  await game.tap('NationUnionView/list', 2);
  await game.confirm('500黄金转投魏国');
  await game.toast('更换国家成功');
  await expect(game.screen('NationView')).toHaveCount(0);

  seizeCapital(game.lord);
  await game.advance(1000);
  await game.tap('MainView/btn_legion');
  await game.tap('SelfLegionInfoView/btn_createNation');
  const chosen = game.anchor('NationCreateView/chosen');
  await expect(chosen).toContainText('魏国');
  const ring = await game.anchor('NationCreateView/list').boundingBox();
  // Dragging by a third of the ring's width turns it by one nation, from 魏国 to 蜀国. Without a box
  // the distance is 0, the ring stays put and the first check of the loop fails.
  await game.drag({ x: (ring?.width ?? 0) / 3, y: 0 });
  // Each name is checked before the tap that moves on, so three taps lead from 蜀国 past 番禺 and 滇池
  // to 晋阳.
  for (const next of ['蜀国', '番禺', '滇池']) {
    await expect(chosen).toContainText(next);
    await game.tap('NationCreateView/btn_last');
  }
  await expect(chosen).toContainText('晋阳已占领');
  // The four rows take 5, 5, 3 and 2 gifts, 15 in all. Waiting for the count before each tap makes
  // sure the previous gift was booked: the last row reads 0/2, then 1/2, and is then full.
  for (const [row, needed] of [5, 5, 3, 2].entries()) {
    if (row === 2) await game.shot('NationCreateView');
    const line = game.anchor('NationCreateView/list_item', row);
    for (let given = 0; given < needed; given++) {
      await expect(line).toContainText(`${given}/${needed}`);
      await game.tap(line.getByRole('button', { name: '捐 献' }));
    }
  }
  await game.tap('NationCreateView/btn_create');
  await game.tap('SpDialog/btn_sure');
  await expect(game.screen('SpDialog')).toContainText('2000');
  await game.tap('SpDialog/btn_sure');
  await expect(game.anchor('NationCreateView/txt_createing')).toContainText('下次入侵时间：04:59');
  await game.advance(6 * HOUR_MS);
  // The first invasion was due in 5 hours and has passed after 6. The next follows a day later, so
  // 5 + 24 - 6 leaves 23 hours, shown as 22:59.
  await expect(game.anchor('NationCreateView/txt_createing')).toContainText('22:59');
  await game.shot('NationCreateView-invasion');
  await game.tap('NationCreateView/btn_close');
  await game.tap('SelfLegionInfoView/btn_close');

  // Carries the nation through its founding, after which the lord is named as king.
  await game.advance(3 * DAY_MS);
  await game.tap('MainView/btn_nation');
  await expect(game.anchor('NationView/king')).toContainText(game.lord.name);
  await game.tap('NationView/btn_change_notice');
  await game.fill('ChangeNoticeDialog/shuru', '晋国初立，广纳贤才。');
  await game.tap('ChangeNoticeDialog/btn_sure');
  await expect(game.anchor('NationView/txt_notice')).toHaveText('晋国初立，广纳贤才。');
  await game.shot('NationView-king');
  await game.tap('NationView/btn_manage');
  await game.shot('NationManagerView');
  await game.tap('NationManagerView/list', 0);
  await game.tap('LegionPermissionDialog/btn_join_legion');
  await game.tap('LegionPermissionDialog/btn_Save');
  await game.confirm('该军团权限已修改');
  await expect(game.screen('LegionPermissionDialog')).toHaveCount(0);
  // The flag runs against the box: after one tap on the right to join, `isJoin` is 1 and the box,
  // opened again below, is not ticked. `isAtk` was not touched and stays 0.
  expect(legionOf(game.lord)).toMatchObject({ nationId: JIN, isJoin: 1, isAtk: 0 });
  await game.tap('NationManagerView/list', 0);
  await expect(game.anchor('LegionPermissionDialog/btn_join_legion')).not.toBeChecked();
  await game.shot('LegionPermissionDialog');
});
