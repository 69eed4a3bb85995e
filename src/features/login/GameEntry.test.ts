/*
 * Drives `GameEntry` by emitting the server's replies on `gameNet` itself, with `connect` mocked
 * so that no server is needed. Before each test an entry is begun and the connection reported
 * open. The tests about admission then play the version, login and guide answers in that order and
 * judge the outcome by the toast and by `loadScene`.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { App } from '@/game/App';
import { director } from '@/game/session/director';
import { gameNet } from '@/net';
import {
  DisconnectEvent,
  eventType,
  GuideResponse,
  LoginInfoResponse,
  NetConst,
  PlayerInfoBean,
  ServerBean,
  VersionResponse,
} from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { DialogCtrl } from '@/ui';
import { GameEntry } from './GameEntry';

const toast = vi.spyOn(DialogCtrl.instance, 'showMsg').mockReturnValue();
const loadScene = vi.spyOn(director, 'loadScene');
const connect = vi.spyOn(gameNet, 'connect').mockImplementation(() => gameNet.closeQuietly());
const player = { playerInfo: PlayerInfoBean.create({ playerId: 1 }) };
let entry: GameEntry;

const answer = {
  version: (fields = {}) => gameNet.emit(NetConst.User_version_Reader, VersionResponse.create(fields)),
  login: (fields = {}) => gameNet.emit(NetConst.User_newLogin_Reader, LoginInfoResponse.create(fields)),
  chapter: () => gameNet.emit(NetConst.User_getGuideNum_Reader, GuideResponse.create({})),
};

beforeAll(async () => {
  await loadTables();
  App.instance.init();
});

beforeEach(() => {
  // Drops the recorded calls but keeps the mocked behaviour, so `connect` still opens nothing.
  vi.clearAllMocks();
  entry = new GameEntry(() => {});
  entry.onGoGame(ServerBean.create({ id: 1 }));
  gameNet.emit(eventType.onopen, new Event('open'));
});

it('forgets the last player at each entry, before anything can arrive for the next', () => {
  // The entry in `beforeEach` has already called `connect`; left on record, that call would come
  // before `forget` and spoil the comparison.
  connect.mockClear();
  const forget = vi.fn();
  // The spy is also its own listener key, so `targetOff(forget)` removes just this listener.
  gameNet.on('otherPlayer', forget, forget);
  entry.onGoGame(ServerBean.create({ id: 2 }));
  gameNet.targetOff(forget);
  expect(forget).toHaveBeenCalledBefore(connect);
});

it('goes no further when the server demands a newer client', () => {
  answer.version({ strongUpdate: true, serverVersion: '2.0' });
  expect(toast).toHaveBeenCalledWith('请更新版本到2.0');
  answer.login(player);
  answer.chapter();
  expect(loadScene).not.toHaveBeenCalled();
  expect(entry.outdated.value).toBe(true);
});

// The first row includes a valid player, so there the flag alone must stop the entry.
it.each([
  ['asks for a new player', { needCreatePlayer: true, ...player }],
  ['lacks the player', {}],
  ['is refused', { ok: 0, errorMsg: '登录已失效' }],
])('stays, with a toast, when the snapshot %s', (_, fields) => {
  answer.version();
  answer.login(fields);
  answer.chapter();
  expect(toast).toHaveBeenCalledOnce();
  expect(loadScene).not.toHaveBeenCalled();
});

it.each([false, true])('loads the main scene unless the session was taken over (%s)', (kicked) => {
  answer.version();
  answer.login(player);
  // The takeover falls between the snapshot and the guide answer, the last wait before `goToMain`.
  if (kicked) gameNet.emit(NetConst.DisconnectEvent, DisconnectEvent.create({ reason: 3 }));
  answer.chapter();
  expect(loadScene).toHaveBeenCalledTimes(kicked ? 0 : 1);
});
