import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { App } from '@/game/App';
import { director } from '@/game/session/director';
import { gameNet } from '@/net';
import { GuideResponse, LoginInfoResponse, NetConst, PlayerInfoBean, ServerBean, VersionResponse } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { DialogCtrl } from '@/ui';
import { GameEntry } from './GameEntry';

const send = vi.spyOn(gameNet, 'send');
const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
const loadScene = vi.spyOn(director, 'loadScene');
const connect = vi.spyOn(gameNet, 'connect').mockImplementation(() => {});
let entry: GameEntry;

beforeAll(() => loadTables());

beforeEach(() => {
  vi.clearAllMocks();
  App.instance.iskicked = false;
  entry = new GameEntry(() => {});
  entry.onGoGame(ServerBean.create({ id: 1 }));
});

afterEach(() => entry.dispose());

it('forgets the last player at each entry, before anything can arrive for the next', () => {
  connect.mockClear();
  const forget = vi.fn();
  gameNet.on('otherPlayer', forget, forget);
  entry.onGoGame(ServerBean.create({ id: 2 }));
  gameNet.targetOff(forget);
  expect(forget).toHaveBeenCalledBefore(connect);
});

it('goes no further when the server demands a newer client', () => {
  gameNet.emit(NetConst.User_version_Reader, VersionResponse.create({ strongUpdate: true, serverVersion: '2.0' }));
  expect(toast).toHaveBeenCalledWith('请更新版本到2.0');
  expect(send).not.toHaveBeenCalled();
  expect(entry.entering.value).toBe(true);
});

it.each([
  ['asks for a new player', { needCreatePlayer: true, playerInfo: PlayerInfoBean.create({}) }],
  ['lacks the player', {}],
])('stays, with a toast, when the snapshot %s', (_, fields) => {
  gameNet.emit(NetConst.User_newLogin_Reader, LoginInfoResponse.create(fields));
  expect(toast).toHaveBeenCalledOnce();
  expect(send).not.toHaveBeenCalled();
  expect(entry.entering.value).toBe(false);
});

it.each([false, true])('loads the main scene unless the session was taken over (%s)', (kicked) => {
  App.instance.iskicked = kicked;
  gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({}));
  expect(loadScene).toHaveBeenCalledTimes(kicked ? 0 : 1);
});
