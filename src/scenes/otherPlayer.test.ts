/*
 * Checks that a change of player wipes what the managers and the other holders of state remember.
 * It logs in a bare player and takes a picture of all memory, then logs in a rich one and sends
 * every known message fully filled. After the bare player logs in again, the memory must equal the
 * first picture. Time and timers are stilled, so that differences come from the messages alone.
 */
import { isDeepStrictEqual } from 'node:util';
import { Signal } from '@preact/signals';
import { beforeAll, expect, it, vi } from 'vitest';
import { UserData } from '@/game/player/UserData';
import { forgetPlayer } from '@/game/snapshot';
import { FieldData } from '@/game/state/FieldData';
import { MapWindow } from '@/game/world/MapWindow';
import { type EventName, gameNet, NetConst } from '@/net';
import {
  type Codec,
  eventType,
  gameRequests,
  type ListType,
  LoginInfoResponse,
  PlayerInfoBean,
  pushes,
  type RecordType,
  recordsById,
} from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { screens } from '@/ui';
import { MANAGERS, startManagers } from './startup';

/** Moments at which to act again, which tell nothing of the player. */
const CLOCKS = ['Resources.nextGrowth', 'WeatherManager.nextTime'];

beforeAll(async () => {
  // Only the date is replaced and nothing moves it on, so times derived from now agree between the
  // pictures.
  vi.useFakeTimers({ toFake: ['Date'] });
  // Delayed work is never run, as it could alter memory between two pictures.
  vi.spyOn(globalThis, 'setTimeout').mockReturnValue(undefined as never);
  vi.spyOn(screens, 'open').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  await loadTables();
  startManagers();
});

function sample(codec: Codec<unknown>): unknown {
  // One item is enough to make a list differ from an empty one.
  if (codec.kind === 'list') return [sample((codec as ListType<unknown>).item)];
  if (codec.kind === 'record') return fullRecord(codec as RecordType<unknown>);
  return { int: 7, long: 7, float: 7, bool: true, string: '7' }[codec.kind];
}

/** An accepted reply or a push that adds something, with every field filled. */
function fullRecord(type: RecordType<unknown>): object {
  const values = Object.entries(type.fields).map(([name, codec]) => [name, sample(codec)]);
  // The fixed values come last, so that they win over the sevens from `sample`.
  return type.create({ ...Object.fromEntries(values), ok: 1, updateType: 1, needCreatePlayer: false }) as object;
}

/** What an object remembers: its signals are read, and its functions left out. */
function memoryOf(value: unknown, owners: readonly unknown[] = []): unknown {
  // `peek` gives the value without subscribing to the signal.
  if (value instanceof Signal) return memoryOf(value.peek(), owners);
  // `owners` is the path down to this value, so a reference back to a container ends the descent,
  // while an object held in two places is read in both.
  if (typeof value === 'function' || owners.includes(value)) return undefined;
  if (typeof value !== 'object' || value === null) return value;
  const parts = value instanceof Map || value instanceof Set ? [...value] : value;
  return Object.entries(parts).map(([name, part]) => [name, memoryOf(part, [...owners, value])]);
}

function memories(): Map<string, unknown> {
  const holders: object[] = [...MANAGERS, FieldData.instance, UserData, MapWindow];
  const fields = holders.flatMap((holder) =>
    Object.entries(holder).map(([name, value]) => [`${holder.constructor.name}.${name}`, memoryOf(value)] as const),
  );
  return new Map(fields);
}

function enter(snapshot: LoginInfoResponse) {
  // The old player is forgotten before the connection opens and the snapshot arrives; each login
  // in the test takes these same steps.
  forgetPlayer();
  gameNet.emit(eventType.onopen, new Event('open'));
  gameNet.emit(NetConst.User_newLogin_Reader, snapshot);
}

it('leaves the next player nothing of the last', () => {
  const poor = LoginInfoResponse.create({ playerInfo: PlayerInfoBean.create({ playerId: 2, level: 1 }) });
  enter(poor);
  const before = memories();
  const changed = () => {
    const now = memories();
    return [...before.keys()].filter((name) => !isDeepStrictEqual(now.get(name), before.get(name)));
  };

  enter(fullRecord(LoginInfoResponse) as LoginInfoResponse);
  for (const [id, type] of recordsById(gameRequests, pushes).entries()) {
    // Ids without a record are skipped, and so is the login reply, which has just been sent.
    if (type && type !== LoginInfoResponse) gameNet.emit(String(id) as EventName, fullRecord(type) as never);
  }
  UserData.playerName = '云中子';
  // Guards against an empty success: if the messages had changed little, the final comparison
  // would prove nothing.
  expect(changed().length).toBeGreaterThan(50);

  enter(poor);
  expect(changed().filter((name) => !CLOCKS.includes(name))).toEqual([]);
});
