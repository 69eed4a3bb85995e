/*
 * Tests the sandbox server from the outside, partly over real sockets through the game's own
 * network client and partly through play(), which puts a player in directly and notes what he
 * hears. Both mostly run against testArea, a small area whose handlers reply, push, refuse or
 * throw on demand, and ring, a job that writes down when it ran. start() gives a server with a
 * clock that stands still at START, so that times can be compared exactly, and stops it when the
 * test ends.
 */
import { once } from 'node:events';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { type EventName, gameNet, NetConst, type Payload, request } from '@/net';
import * as protocol from '@/protocol';
import { UNREAD } from './contrary/unreadFields';
import { area, HOST, job, lordState, refuse } from './core';
import { Clock, type Sandbox, type SandboxOptions, startSandbox } from './index';

const { BitUtils, OK_DEFAULT } = protocol;
const START = 1_000_000;
/**
 * Made by a function, so that each lord has an array of his own.
 */
const ringsOf = lordState('rings', (): number[] => []);
/**
 * Notes the time since START and books itself again 100 ms later until again is used up: with
 * again 2 it rings three times.
 */
const ring = job('ring', (realm, { lordId, again }: { lordId: number; again: number }) => {
  const lord = realm.lordById(lordId);
  if (lord) ringsOf(lord).push(realm.now - START);
  if (again > 0) ring.at(realm, realm.now + 100, { lordId, again: again - 1 });
});

const testArea = area({
  populate: (realm) => realm.createLord({ name: '吕布' }),
  snapshot: (lord) => ({ accountName: lord.account, serverId: '1' }),
  afterLogin: (lord) => lord.push('MailCountUpdate', { newMailCount: 2 }),
  requests: {
    user_newLogin({ realm, session, site }, account) {
      // An unknown account gets a new lord at its first login, so tests need not create one.
      const lord = realm.lordByAccount(account) ?? realm.createLord({ name: account, account });
      session.signIn(lord);
      return site.snapshot(lord);
    },
    user_serverTime: ({ now }) => ({ serverTime: now }),
    building_upgradeBuilding({ lord, afterReply }, fiefId, position) {
      // Registered before the refusal below, so that a refused request has a put-off push to drop.
      afterReply(() => lord.push('PromoteUpdate'));
      if (position < 0) refuse('没有这座建筑', 35);
      // Sent at once, and so ahead of the reply.
      lord.push('BuildingUpdate', { fiefId });
    },
    hero_getHireHeros() {
      // An ordinary error, unlike refuse(), to show how the sandbox treats a handler that fails.
      throw new Error('broken');
    },
  },
});

async function start(options?: SandboxOptions): Promise<Sandbox> {
  // The options come last and win, even when undefined: { areas: undefined } takes testArea out
  // again.
  const sandbox = await startSandbox({ areas: [testArea], clock: new Clock(() => START), ...options });
  onTestFinished(sandbox.stop);
  return sandbox;
}

/**
 * Hears only what comes after the call, so it has to be called before the event can arrive.
 */
const next = <E extends EventName>(event: E) => new Promise<Payload<E>>((resolve) => gameNet.once(event, resolve));

async function connect(sandbox: Sandbox): Promise<void> {
  gameNet.connect(`${HOST}:${sandbox.realms.novice.port}`);
  await next('onopen');
}

beforeEach(() => {
  vi.stubGlobal('WebSocket', WebSocket);
  for (const level of ['debug', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

afterEach(() => {
  gameNet.closeQuietly();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('requests, replies and pushes pass over a real socket, which a test can cut', async () => {
  const sandbox = await start();
  await connect(sandbox);
  request.building_upgradeBuilding(1, 2);
  // The connection is open, but he has not signed in, so the request is turned away.
  expect(await next(NetConst.Building_upgradeBuilding_Reader)).toMatchObject({ errorMsg: '请先登录' });

  request.user_newLogin('刘备', undefined, 'token', 0, 1);
  // Both are listened for at once. The push follows close on the reply, and awaiting one before
  // listening for the other could miss it.
  const [snapshot, mail] = await Promise.all([next(NetConst.User_newLogin_Reader), next(NetConst.MailCountUpdate)]);
  // The snapshot of testArea sets no cureFund; the client reads the field as 0.
  expect(snapshot).toMatchObject({ ok: OK_DEFAULT, accountName: '刘备', cureFund: 0 });
  expect(mail.newMailCount).toBe(2);
  expect(sandbox.argsOf('user_newLogin')).toEqual([['刘备', undefined, 'token', 0, 1]]);

  for (const lord of sandbox.realms.novice.lords) sandbox.cut(lord, { midFrame: true });
  await next('onclose');
  expect(sandbox.realms.novice.lordByName('刘备')?.online).toBe(false);
});

// Four bytes of 0xff, read as an unsigned length, make 4,294,967,295.
test.each([
  ['an impossible length', Uint8Array.of(0xff, 0xff, 0xff, 0xff)],
  ['a request without its arguments', BitUtils.encode(Uint8Array.of(0, 0, 0, 6))],
])('%s costs that connection and no other', async (_, bytes) => {
  const sandbox = await start();
  await connect(sandbox);
  const vandal = new WebSocket(`ws://${HOST}:${sandbox.realms.novice.port}/ws`);
  await once(vandal, 'open');
  vandal.send(bytes);
  await once(vandal, 'close');
  // The first connection must still be served after the other has been closed.
  request.user_serverTime();
  expect((await next(NetConst.User_serverTime_Reader)).serverTime).toBe(START);
});

// The third address begins with "localhost" but belongs to another host, so comparing only the
// beginning would let it in. Browsers send "null" for a page without an origin of its own.
test.each([
  ['http://localhost:5173', 'open'],
  ['https://evil.example', 'refused'],
  ['https://localhost.evil.example', 'refused'],
  ['null', 'refused'],
])('a page from %s finds the door %s', async (origin, result) => {
  const { port } = await start();
  const page = new WebSocket(`ws://${HOST}:${port}/ws`, { origin });
  // The promise from once() rejects if the socket emits an error first, and that counts as
  // refused.
  const outcome = once(page, 'open').then(
    () => 'open',
    () => 'refused',
  );
  expect(await outcome).toBe(result);
  page.terminate();
});

test('pushes precede the reply unless put off, and a refusal drops those that were', async () => {
  const player = (await start()).play('刘备');
  // Forgets what the login sent, so that only the two requests below are compared.
  player.heard.length = 0;
  player.ask('building_upgradeBuilding', 1, 2);
  expect(player.ask('building_upgradeBuilding', 1, -1)).toEqual({ ok: 35, errorMsg: '没有这座建筑' });
  const reply = NetConst.Building_upgradeBuilding_Reader;
  // The first request gives its push, its reply and then the push that was put off. The second is
  // refused before it pushes, and its put-off push is dropped, which leaves the reply alone.
  expect(player.heard.map(({ id }) => `${id}`)).toEqual([
    NetConst.BuildingUpdate,
    reply,
    NetConst.PromoteUpdate,
    reply,
  ]);
});

test('a contrary sandbox turns pushes and replies round, and sends no field that the client can do without', async () => {
  await connect(await start({ contrary: true }));
  const { MailCountUpdate, User_newLogin_Reader, PromoteUpdate, Building_upgradeBuilding_Reader, BuildingUpdate } =
    NetConst;
  // The reverse of the usual order: pushes made before a reply come after it, and those put off
  // until afterwards come first.
  const order = [MailCountUpdate, User_newLogin_Reader, PromoteUpdate, Building_upgradeBuilding_Reader, BuildingUpdate];
  const heard: EventName[] = [];
  // The array also serves as the owner of the listeners, by which targetOff() removes them all.
  for (const event of order) gameNet.on(event, () => heard.push(event), heard);
  onTestFinished(() => gameNet.targetOff(heard));
  request.user_newLogin('刘备', undefined, 'token', 0, 1);
  request.building_upgradeBuilding(1, 2);
  // BuildingUpdate is the last of the five, so once it is here the list is complete.
  const [snapshot] = await Promise.all([next(User_newLogin_Reader), next(BuildingUpdate)]);
  // testArea does set serverId, so its absence shows that the contrary sandbox left it out.
  expect(snapshot).toMatchObject({ accountName: '刘备', serverId: undefined });
  expect(heard).toEqual(order);

  // Lists the fields of the protocol's messages as "message field", the form into which UNREAD is
  // brought below.
  const fields = Object.values(protocol).flatMap((value) =>
    typeof value === 'object' && 'readBody' in value
      ? Object.keys(value.fields).map((key) => `${value.name} ${key}`)
      : [],
  );
  const unread = Object.entries(UNREAD).flatMap(([name, keys]) => keys.split(' ').map((key) => `${name} ${key}`));
  // A name in UNREAD that the protocol does not know, through a slip or a renaming, fails here.
  expect(fields).toEqual(expect.arrayContaining(unread));
});

test('a missing or throwing handler is recorded, and the session goes on', async () => {
  const sandbox = await start();
  const player = sandbox.play('刘备');
  // testArea has no handler for this request, so it is recorded as unanswered and gets a reply
  // that is not OK.
  expect(player.ask('legion_quit').ok).not.toBe(OK_DEFAULT);
  expect(() => player.ask('hero_getHireHeros')).toThrow('broken');
  // Although the error reaches the test, the player has still been sent a reply.
  expect(player.heard.at(-1)).toMatchObject({ id: 30, message: { ok: 0, seconds: 0 } });
  expect(sandbox.unanswered).toEqual(['legion_quit']);
  expect(sandbox.errors).toHaveLength(1);

  sandbox.refuseNext('user_serverTime', '不行', 6);
  expect(player.ask('user_serverTime')).toEqual({ ok: 6, errorMsg: '不行', serverTime: 0 });
  // The refusal was for one request only; the next reaches the handler again.
  expect(player.ask('user_serverTime').ok).toBe(OK_DEFAULT);
});

test('two areas cannot answer one request', async () => {
  await expect(start({ areas: [testArea, testArea] })).rejects.toThrow('Two areas answer user_newLogin');
});

test('advancing the clock runs the due jobs in order, each at its own time', async () => {
  const sandbox = await start();
  const { lord } = sandbox.play('刘备');
  const schedule = (ms: number, again = 0) => ring.at(lord.realm, START + ms, { lordId: lord.id, again });
  // The job at 10 is cancelled and the one at 20 moved to 150, so neither time may appear.
  ring.cancel(lord.realm, schedule(10));
  ring.reschedule(lord.realm, schedule(20), START + 150);
  // Would ring six times, from 100 to 600, but the clock stops at 350, after 300.
  schedule(100, 5);
  sandbox.clock.advance(350);
  // Each job sees its own due time as now. If they ran at the end of the advance, the list would
  // hold 350 throughout.
  expect(ringsOf(lord)).toEqual([100, 150, 200, 300]);
  expect(lord.realm.now).toBe(START + 350);
});

test('a job runs by itself as real time passes', async () => {
  const { lord } = (await start({ clock: new Clock() })).play('刘备');
  // Due after 20 ms, and again about 100 ms later, with nobody advancing the clock.
  ring.at(lord.realm, lord.realm.now + 20, { lordId: lord.id, again: 1 });
  await vi.waitFor(() => expect(ringsOf(lord)).toHaveLength(2), { timeout: 10_000 });
});

test('lords, their state and their jobs outlive a restart; a start on a busy port saves nothing', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'wrenfold-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const stateFile = join(folder, 'state.json');
  const before = await start({ stateFile });
  const { lord } = before.play('刘备');
  ring.at(lord.realm, START + 100, { lordId: lord.id, again: 1 });
  // Rings at 100 and leaves the next, due at 200, to be saved.
  before.clock.advance(150);
  await expect(start({ stateFile, port: before.port })).rejects.toThrow(`Port ${before.port} is in use`);
  // Nothing is written while the server runs, so a file here could only come from the start that
  // failed.
  expect(readdirSync(folder)).toEqual([]);
  await before.stop();

  const after = await start({ stateFile, clock: new Clock(() => START + 5000) });
  // Runs what fell due during the absence. The overdue job still notes 200, its own time, and not
  // the 5000 at which the server came back.
  after.clock.advance(0);
  expect(after.realms.seasoned.lords.map(({ name }) => name)).toEqual(['吕布', '刘备']);
  expect(ringsOf(after.play('刘备').lord)).toEqual([100, 200]);
  // The counter of ids is saved too; otherwise a new lord could be given the id of an old one.
  expect(after.realms.seasoned.nextId()).toBeGreaterThan(lord.id);
});

test('the areas on disk agree on who answers what, and take a new lord into either realm', async () => {
  const sandbox = await start({ areas: undefined });
  // Snapshots are built for a new lord in both realms, so that an area that cannot cope with one
  // shows up here.
  for (const realm of ['novice', 'seasoned'] as const) sandbox.site.snapshot(sandbox.play('新来的', realm).lord);
  expect(sandbox.errors).toEqual([]);
});
