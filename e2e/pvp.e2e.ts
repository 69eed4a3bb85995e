/*
 * Lets two players meet in battle rooms, each with a game of their own in the same realm. Steps
 * alternate between owner and guest, and a step that depends on the other side first waits for its
 * effect to show on the screen. The helpers expect the player to be where the previous step left
 * off: `openRooms` in the main view, the other two in the room list.
 */
import { expect, test } from './harness';
import type { Game } from './harness/Game';
import { chooseFirstFormation, skipBattle } from './harness/ladder';

async function openRooms(game: Game) {
  await game.tap('MainView/btn_chuzheng');
  await game.tap('BattleTargetView/list', 6);
}

/**
 * An empty password makes an open room, which the guest later enters without being asked. The
 * player ends inside the room, where the battle cannot begin as long as he is alone.
 */
async function createRoom(game: Game, password: string) {
  await game.tap('PVPRoomListView/btn_create');
  await game.fill('PVPCreateRoomView/ed_name', '煮酒论英雄');
  await game.fill('PVPCreateRoomView/ed_psw', password);
  await game.tap('PVPCreateRoomView/comboTerrain');
  // The opened list of terrains must not be cut off: at least nine tenths of this entry have to be
  // in view.
  await expect(game.screen('PVPCreateRoomView').getByRole('button', { name: '沙漠' })).toBeInViewport({ ratio: 0.9 });
  await game.tapButton('PVPCreateRoomView', '山地');
  await game.shot('PVPCreateRoomView');
  await game.tap('PVPCreateRoomView/btn_commit');
  await expect(game.anchor('PVPRoomInfoView/btn_begin')).toBeDisabled();
}

/**
 * Takes the first room of the list. A wrong password leaves the guest outside, so the helper can
 * be called again with the right one.
 */
async function joinWith(game: Game, password: string) {
  await game.tap('PVPRoomListView/btn_join', 0);
  await game.fill('PVPInputRoomPwdView/shuru', password);
  await expect(game.anchor('PVPInputRoomPwdView/shuru')).toHaveAttribute('type', 'password');
  await game.shot('PVPInputRoomPwdView');
  await game.tap('PVPInputRoomPwdView/btn_sure');
}

test('two players fight in a locked room; then a kick, and a room dissolved', async ({ game: owner }) => {
  // Triples the time limit, as two games are played in one test.
  test.slow();
  await owner.enter();
  const guest = await owner.another({ name: '孟德' });
  await openRooms(owner);
  await createRoom(owner, '12345678');
  await owner.shot('PVPRoomInfoView-alone');

  await openRooms(guest);
  await expect(guest.anchor('PVPRoomListView/list', 0)).toContainText('煮酒论英雄山地1/2');
  await guest.shot('PVPRoomListView');
  await joinWith(guest, '654321');
  await guest.toast('房间密码错误');
  await joinWith(guest, '12345678');

  await owner.tap('PVPRoomInfoView/btn_peibing');
  await chooseFirstFormation(owner);
  // Pressed too early on purpose: the guest has neither chosen troops nor declared himself ready.
  await owner.tap('PVPRoomInfoView/btn_begin');
  await owner.toast('玩家未准备就绪！');
  await guest.tap('PVPRoomInfoView/btn_peibing');
  await chooseFirstFormation(guest);
  await guest.tap('PVPRoomInfoView/btn_ready');
  // The guest's readiness has to reach the owner's screen first, or the tap on begin could be
  // refused like the one above.
  await expect(owner.anchor('PVPRoomInfoView/defend')).toContainText('已准备');
  await owner.shot('PVPRoomInfoView');
  await owner.tap('PVPRoomInfoView/btn_begin');
  // Both clients show the battle at the same time, so both skip it side by side.
  await Promise.all([owner, guest].map(skipBattle));

  await guest.tap('PVPRoomListView/btn_desc');
  await guest.shot('PVPRoomListView-rules');
  await guest.tap('InfoDialog/btn_close');
  await guest.tap('PVPRoomListView/btn_rank');
  await expect(guest.screen('PVPRankListView')).toContainText('当时胜率');
  await guest.shot('PVPRankListView');
  await guest.tap('PVPRankListView/btn_rank');
  await expect(guest.screen('PVPRankListView')).toContainText('周胜率');
  await guest.tap('PVPRankListView/btn_close');

  // After the battle both are back in the room list, so neither has to open it again.
  await createRoom(owner, '');
  // The guest's list dates from before the new room and has to be fetched again.
  await guest.tap('PVPRoomListView/btn_refresh');
  await guest.tap('PVPRoomListView/btn_join', 0);
  await expect(owner.anchor('PVPRoomInfoView/defend')).toContainText('孟德');
  await owner.tap('PVPRoomInfoView/btn_out');
  await owner.confirm('是否要将孟德从房间踢除？');
  await guest.toast('你已经被房主踢出房间。');

  // A kick is no ban: the guest may return to the same room, and is thus inside when it is
  // dissolved.
  await guest.tap('PVPRoomListView/btn_join', 0);
  await expect(guest.screen('PVPRoomInfoView')).toBeVisible();
  await owner.tap('PVPRoomInfoView/btn_close');
  await owner.confirm('如果退出将解散房间');
  await guest.toast('房主已经解散房间。');
  for (const player of [owner, guest]) await expect(player.screen('PVPRoomInfoView')).toBeHidden();
});
