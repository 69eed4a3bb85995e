/*
 * Plays both roles in a duel room, with the server's replies and pushes emitted by hand. enter()
 * logs in and opens the room, push() sends a room update and pick() chooses a hero without showing
 * the picker. The cases centre on refusals and on events that arrive in an awkward order, and
 * check what can still be sent afterwards.
 */
import { act } from '@testing-library/preact';
import { beforeAll, expect, it, vi } from 'vitest';
import { FormationManager } from '@/game/formations/FormationManager';
import { logIn } from '@/game/testing';
import { endWait, shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  CommonResponse,
  DeHeroBean,
  DeHeroListBean,
  DeHeroListResponse,
  GeneralConstants,
  HeroBean,
  NetConst,
  PvpBattleResponse,
  PvpRoomBean,
  PvpRoomUpdate,
  SimplePlayerInfoBean,
} from '@/protocol';
import { type DataOf, openView, PanelConst, screens as table } from '@/ui';
import * as screens from './screens';

const [SELF, OTHER] = [1, 2];
const REFUSAL = { ok: 0, errorMsg: '不行' };
const { UPDATE_CHANGE_TYPE, REMOVE_CHANGE_TYPE, REMOVE_TIME_CHANGE_TYPE } = GeneralConstants;

stageScreens(screens);

/**
 * Without a member defends stays undefined, which is what the view tests to see whether the owner
 * is alone.
 */
function room(ownerId: number, member?: { playerId: number; state?: number }) {
  const attacks = [SimplePlayerInfoBean.create({ playerId: ownerId, playerName: '房东' })];
  return PvpRoomBean.create({
    id: 9,
    roomCreaterId: ownerId,
    attacks,
    defends: member && [SimplePlayerInfoBean.create(member)],
  });
}

beforeAll(() => FormationManager.instance.init());

async function enter(bean: PvpRoomBean) {
  logIn();
  // Hero 5 is the one that pick() submits later.
  const list = [DeHeroListBean.create({ col: 1, heros: [DeHeroBean.create({ col: 1, id: 5 })] })];
  gameNet.emit(NetConst.Hero_getDeCommInfo_Reader, DeHeroListResponse.create({ list }));
  await act(() => void openView(PanelConst.PVPRoomInfoView, bean));
}

const push = (updateType: number, bean?: PvpRoomBean) =>
  act(() => gameNet.emit(NetConst.PvpRoomUpdate, PvpRoomUpdate.create({ updateType, bean })));
function pick() {
  // The mocked open keeps the picker off the screen and records its data, whose mission then
  // receives the hero directly, as if the player had chosen him.
  const picker = vi.spyOn(table, 'open').mockReturnValue();
  tap('配 兵');
  const chosen = picker.mock.lastCall?.[1] as DataOf<'HeroSelectListView'> | undefined;
  picker.mockRestore();
  act(() => chosen?.mission.submit([HeroBean.create({ id: 5 })], () => true));
}
const refuseHeroes = () => act(() => gameNet.emit(NetConst.Pvp_joinPvpBattle_Reader, CommonResponse.create(REFUSAL)));

it('lets a member whose readiness was refused declare it again', async () => {
  const send = vi.spyOn(request, 'pvpBattle_joinPvpBattle');
  await enter(room(OTHER, { playerId: SELF }));
  pick();
  // A member's choice stays local until he declares himself ready.
  expect(send).not.toHaveBeenCalled();
  tap('准 备');
  await refuseHeroes();
  tap('准 备');
  expect(send).toHaveBeenCalledTimes(2);
  expect(shown('Toasts')).not.toContain('成功');
});

it('lets an owner try again after a refusal of his heroes or of the start', async () => {
  const start = vi.spyOn(request, 'pvpBattle_startPvpBattle');
  await enter(room(SELF));
  // State 1 marks the member as ready, without which 开始 would stop at its second check.
  await push(UPDATE_CHANGE_TYPE, room(SELF, { playerId: OTHER, state: 1 }));
  pick();
  await refuseHeroes();
  tap('开 始');
  // The refusal has emptied the owner's heroes, so he is told to pick again.
  expect(shown('Toasts')).toContain('请先配兵！');

  pick();
  endWait();
  tap('开 始');
  // The second tap sends nothing, because a start is already under way. The refusal below lifts
  // that block.
  tap('开 始');
  expect(start).toHaveBeenCalledTimes(1);
  await act(() => gameNet.emit(NetConst.Pvp_startPvpBattle_Reader, PvpBattleResponse.create(REFUSAL)));
  tap('开 始');
  expect(start).toHaveBeenCalledTimes(2);
});

const refuseToLeave = () => act(() => gameNet.emit(NetConst.Pvp_cancelPvpRoom_Reader, CommonResponse.create(REFUSAL)));
const kickOut = () => push(REMOVE_CHANGE_TYPE, room(OTHER));

// The view tells a kick from a departure by a flag that the refusal resets, so the two events must
// lead to a closed room in either order.
it.each([
  ['after', [refuseToLeave, kickOut]],
  ['before', [kickOut, refuseToLeave]],
])('closes the room of a member who is kicked %s his attempt to leave is refused', async (_, events) => {
  await enter(room(OTHER, { playerId: SELF }));
  tap('关闭');
  for (const happen of events) await happen();
  expect(shown('PVPRoomInfoView')).toBeUndefined();
});

it('kicks nobody from a room that ended while the question stood', async () => {
  const kick = vi.spyOn(request, 'pvpBattle_rejectPvpJoiner');
  await enter(room(SELF, { playerId: OTHER }));
  tap('踢 除');
  // Ends the room while the question is still open, so answering it must send no request.
  await push(REMOVE_TIME_CHANGE_TYPE);
  tap('确 定');
  expect(kick).not.toHaveBeenCalled();
});

it('empties both sides on a push without a room, and can still leave that room', async () => {
  const leave = vi.spyOn(request, 'pvpBattle_cancelPvpRoom');
  await enter(room(SELF, { playerId: OTHER }));
  await push(REMOVE_CHANGE_TYPE);
  expect(shown('PVPRoomInfoView')).not.toContain('房东');
  tap('关闭');
  tap('确 定');
  // The push had no room, so the 9 can only come from the one shown before.
  expect(leave).toHaveBeenCalledWith(9);
});
