/*
 * Takes a lord through the arena: he sets his defence, wins a place, pays to skip the wait and to
 * add bouts, and replays a record. The steps build on each other, as the bout starts the cooldown,
 * and the counts, gold and records checked later add up from everything before.
 */
import { Portal } from '@/rules/buildings/places';
import { resourcesOf } from '../sandbox/model';
import { arenaRank, challenge, defenceOf, opponentsOf } from '../sandbox/model/arena/arena';
import { expect, test } from './harness';
import { chooseFirstFormation, skipBattle } from './harness/ladder';

test('a lord climbs the arena, waits, pays, and watches his bout again', async ({ game }) => {
  await game.enter();
  const arena = game.screen('ArenaMainView');
  await game.tap('FiledMap/portal', Portal.arena);
  await expect(arena).toContainText('今日挑战次数20/20');
  await expect(arena).toContainText('当前排名24');
  await game.shot('ArenaMainView');

  await game.tap('ArenaMainView/btn_hero');
  await chooseFirstFormation(game);
  await expect(game.screen('InfoDialog')).toContainText('防守阵容设置成功');
  await game.tap('InfoDialog/btn_close');

  // Beating this rival lifts him by one place, from 24 to 23, and starts the cooldown that the
  // next tap runs into.
  await game.tap('ArenaMainView/btn_challenge', 3);
  await chooseFirstFormation(game);
  await skipBattle(game);
  await expect(arena).toContainText('当前排名23');
  await game.tap('ArenaMainView/btn_challenge', 0);
  await game.toast('挑战时间冷却中！');
  await game.shot('ArenaMainView-cooling');

  const gold = resourcesOf(game.lord).gold;
  await game.tap('ArenaMainView/btn_speedUp');
  await game.confirm('确定要花6两黄金');
  await expect(arena).toContainText('今日挑战次数19/20');

  await game.tap('ArenaMainView/btn_addTimes');
  await game.screen('ArenaAddTimesView').getByRole('textbox').fill('3');
  await game.shot('ArenaAddTimesView');
  await game.tap('ArenaAddTimesView/btn_buy');
  await game.confirm('确定要花30两黄金增加3次');
  await game.toast('成功花费30两黄金增加3次挑战次数。');
  // Bought bouts raise both the number left and the limit: 19 + 3 = 22 and 20 + 3 = 23.
  await expect(arena).toContainText('22/23');
  // The 36 gold are 6 for the cooldown and 30 for the three bouts.
  expect(resourcesOf(game.lord).gold).toBe(gold - 36);

  await game.tap('ArenaMainView/btn_bonus');
  await expect(game.screen('ArenaBonusDialog')).toContainText('后可领取奖励');
  await game.shot('ArenaBonusDialog');
  await game.tap('ArenaBonusDialog/btn_close');
  await game.tap('ArenaMainView/btn_rank');
  await expect(game.screen('ArenaRankListView')).toContainText('袁术');
  await game.shot('ArenaRankListView');
  await game.tap('ArenaRankListView/btn_close');

  // Three rivals attack him directly in the model, each with his own defence as the attacking
  // army. The lord must hold his rank, and their records push his own victory down to index 3 of
  // the list, where the replay below finds it.
  for (const rival of opponentsOf(game.lord).slice(0, 3)) challenge(rival, defenceOf(rival), game.lord);
  expect(arenaRank(game.lord)).toBe(23);
  await game.tap('ArenaMainView/btn_battleRecord');
  await expect(game.anchor('ArenaRecordListView/list', 3)).toContainText(/胜利.*1\d\d\.\d\d\.\d\d/);
  await game.shot('ArenaRecordListView');
  await game.tap('ArenaRecordListView/btn_record', 3);
  await skipBattle(game);
  await expect(game.screen('ArenaRecordListView')).toBeVisible();
});
