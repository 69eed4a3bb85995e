/*
 * Plays the server against real `WebClient` objects: a fake socket records the frames they send,
 * and `arrive` feeds it bytes that pass through cutting, decoding and question matching to the
 * listeners. `socket` is whichever fake was constructed last, so a test that reconnects must keep
 * the old one itself. `gameNet` and `loginNet` are shared by the tests and keep their
 * subscriptions; connecting them anew discards their open questions.
 */
import fc from 'fast-check';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { BitUtils, ByteReader, encodeMessage, OK_INVALID_REQUEST, requests } from '@/protocol';
import { gameNet, loginNet, NetConst, platRequest, request, WebClient, WSConst } from './index';

let socket: FakeSocket;

class FakeSocket {
  readyState = 0;
  readonly sent: Uint8Array[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: () => void;

  constructor(readonly url: string) {
    // Port 99999 is above 65535, so it throws here, before the assignment: `socket` still holds
    // the earlier fake.
    if (!URL.canParse(url)) throw new SyntaxError('Invalid URL');
    socket = this;
  }

  send(frame: Uint8Array) {
    this.sent.push(frame);
  }

  close() {
    this.readyState = 3;
    this.onclose?.();
  }

  arrive(...pieces: Uint8Array[]) {
    // A small Buffer may be a view into a larger pool, whose `buffer` would bring foreign bytes
    // along; the copy has only these.
    this.onmessage?.({ data: new Uint8Array(Buffer.concat(pieces)).buffer });
  }
}

const frame = (hex: string) => BitUtils.encode(Buffer.from(hex.replaceAll(' ', ''), 'hex'));
const kick = (reason: number) => frame(`000000dc 0000000${reason}`);

/**
 * Listens before it connects. `heard` mixes kick reasons and 'closed' in order of arrival, so one
 * array checks order and count.
 */
function open(client = new WebClient()) {
  const heard: unknown[] = [];
  client.on(NetConst.DisconnectEvent, ({ reason }) => heard.push(reason));
  client.on('onclose', () => heard.push('closed'));
  client.connect('host:1');
  socket.readyState = 1;
  socket.onopen?.();
  return { client, heard };
}

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeSocket);
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
  WSConst.ISWS = false;
});

test.each([
  [false, 'ws://host:1/ws'],
  [true, 'wss://host:1'],
])('with ISWS %s the address opens %s', (isSecure, url) => {
  WSConst.ISWS = isSecure;
  new WebClient().connect('host\r:1\r\n');
  expect(socket.url).toBe(url);
});

test('an address that no socket accepts, or where nobody answers, is a lost connection', () => {
  vi.useFakeTimers();
  const { client, heard } = open();
  client.connect('host:99999');
  vi.advanceTimersByTime(1);
  expect(heard).toEqual(['closed']);

  client.connect('host:99999');
  // Cancels the pending report of the bad address, so the next 'closed' comes from the 20-second
  // limit on connecting.
  client.connect('host:1');
  vi.advanceTimersByTime(19_000);
  expect(heard).toEqual(['closed']);
  vi.advanceTimersByTime(1000);
  expect(heard).toEqual(['closed', 'closed']);
});

test('close acts on an open socket only, and is heard like a lost connection', () => {
  const { client, heard } = open();
  socket.readyState = 0;
  client.close();
  expect(heard).toEqual([]);
  socket.readyState = 1;
  client.close();
  client.close();
  expect(heard).toEqual(['closed']);
});

test('a stream delivers the same events wherever it is cut', () => {
  const stream = Buffer.concat([kick(1), frame(''), kick(2), kick(3)]);
  fc.assert(
    fc.property(fc.array(fc.nat(stream.length)), (cuts) => {
      const { heard } = open();
      // Equal cuts give empty pieces: cuts 5, 3, 3 become 0 to 3, 3 to 3, 3 to 5 and 5 to the end.
      const ends = [...cuts.sort((a, b) => a - b), stream.length];
      for (const [index, end] of ends.entries()) socket.arrive(stream.subarray(ends[index - 1] ?? 0, end));
      expect(heard).toEqual([1, 2, 3]);
    }),
  );
});

test('id 0 is a message like any other', () => {
  const { client, heard } = open();
  client.on(NetConst.Building_addBuildingLimit_Reader, (reply) => heard.push(reply));
  // Id 0, `ok` 0x1e = 30, a byte 01 before the text, its length 3, then three UTF-8 bytes. A truth
  // test on the id would lose this message.
  socket.arrive(frame('00000000 0000001e 01 0003 e6bba1'));
  expect(heard).toEqual([{ ok: 30, errorMsg: '满' }]);
});

test('a damaged body never costs the next frame', () => {
  fc.assert(
    fc.property(fc.integer({ min: -2, max: 470 }), fc.uint8Array({ maxLength: 60 }), fc.nat(64), (id, rest, size) => {
      const { heard } = open();
      const body = Buffer.concat([Buffer.alloc(4), rest]);
      body.writeInt32BE(id);
      socket.arrive(BitUtils.encode(body.subarray(0, size)), kick(7));
      // Only the last entry is certain: the random body may itself be a readable kick and be heard
      // first.
      expect(heard.at(-1)).toBe(7);
    }),
    { numRuns: 1000 },
  );
});

describe('a reply belongs to its own question', () => {
  const SECOND_MS = 1000;
  const told: string[] = [];
  const scout = (x: number) => {
    request.battle_viewMapPointDefends(x, 1).answered = ({ ok }) => told.push(`field ${x}: ${ok}`);
  };
  const defenders = (ok: number) =>
    BitUtils.encode(encodeMessage(132, requests.battle_viewMapPointDefends.reply, { ok }));
  const time = frame('00000101 00000001 00 0000000000000000');

  beforeEach(() => {
    vi.useFakeTimers();
    open(gameNet);
    told.length = 0;
  });

  test('in the order of the questions, also when another kind of reply overtakes it', () => {
    scout(1);
    request.user_serverTime();
    scout(2);
    vi.advanceTimersByTime(SECOND_MS);
    // The time reply marks field 1 as overtaken at this very moment. 0 ms is under the 200 ms
    // allowed, so field 1 still takes the first reply.
    socket.arrive(time, defenders(1), defenders(0));
    expect(told).toEqual(['field 1: 1', 'field 2: 0']);
  });

  test('after a long silence of the line, too', () => {
    scout(1);
    request.user_serverTime();
    vi.advanceTimersByTime(4 * SECOND_MS);
    scout(2);
    vi.advanceTimersByTime(60 * SECOND_MS);
    // The gap between the questions counts, not the wait: field 1 and the time were asked
    // together, so field 1 is not written off.
    socket.arrive(time, defenders(1), defenders(0));
    expect(told).toEqual(['field 1: 1', 'field 2: 0']);
  });

  test('but not to one that the server has ignored', () => {
    scout(1);
    request.user_serverTime();
    socket.arrive(time);
    vi.advanceTimersByTime(4 * SECOND_MS);
    scout(2);
    // Field 1 was overtaken 4000 ms ago, past the 200 ms allowed, so the reply goes to field 2,
    // which nothing has overtaken.
    socket.arrive(defenders(1));
    expect(told).toEqual(['field 2: 1']);
  });

  test('nor to that one after a stall, when the answers to all else arrive at once', () => {
    scout(1);
    vi.advanceTimersByTime(3 * SECOND_MS);
    request.user_serverTime();
    scout(2);
    vi.advanceTimersByTime(SECOND_MS);
    // The time was asked 3000 ms after field 1, more than the 2000 ms limit, so its reply writes
    // field 1 off at once.
    socket.arrive(time, defenders(1));
    expect(told).toEqual(['field 2: 1']);
  });

  test('nor to one of an earlier connection; an unreadable one is a refusal', () => {
    scout(1);
    open(gameNet);
    scout(2);
    scout(3);
    // Two bytes after the id 0x84 (132) are too few for `ok`. The failed decoding still uses up
    // field 2's turn, so the next reply is field 3's.
    socket.arrive(frame('00000084 0000'), defenders(1));
    expect(told).toEqual([`field 2: ${OK_INVALID_REQUEST}`, 'field 3: 1']);
  });
});

test('an order that is given up and repeated is sent once, but again after another of its kind', () => {
  open(gameNet);
  // The second 1 finds its abandoned twin and is not sent. The last 1 is sent, since only the
  // latest of its kind is compared, and that is the 2.
  const sent = [1, 1, 2, 1].map((x) => {
    request.battle_viewMapPointDefends(x, 1).isAbandoned = true;
    return socket.sent.length;
  });
  expect(sent).toEqual([1, 1, 2, 3]);
});

test('a reply that is cut short is logged and not delivered', () => {
  const { client, heard } = open();
  client.on(NetConst.User_serverTime_Reader, (reply) => heard.push(reply));
  socket.arrive(frame('00000101 00000001 00'));
  expect(heard).toEqual([]);
  expect(console.error).toHaveBeenCalledOnce();
});

test('random bytes never throw out of the socket handler', () => {
  const noise = fc.array(fc.oneof(fc.uint8Array(), fc.uint8Array({ max: 1 })));
  fc.assert(
    fc.property(noise, (pieces) => {
      open();
      for (const piece of pieces) expect(() => socket.arrive(piece)).not.toThrow();
    }),
  );
});

test('an impossible length is a lost connection, reported once', () => {
  const { heard } = open();
  // The first kick is delivered before the bad length throws; the one behind it is lost with the
  // connection.
  socket.arrive(kick(1), Uint8Array.of(0xff, 0, 0, 0), kick(2));
  expect(heard).toEqual([1, 'closed']);
  expect(socket.readyState).toBe(3);
});

test('a new connection hears nothing more of the old one', () => {
  const { client, heard } = open();
  const old = socket;
  // Runs after the listener from `open`, so reason 1 is noted before the reconnect. Kick 2 is then
  // dropped in mid-batch, and the piece of kick 3 stays in the old socket's cutter.
  client.once(NetConst.DisconnectEvent, () => client.connect(client.url));
  old.arrive(kick(1), kick(2), kick(3).subarray(0, 5));
  old.arrive(kick(4));
  socket.arrive(kick(5));
  expect(heard).toEqual([1, 5]);
  expect(old.readyState).toBe(3);
});

test('a request leaves only through an open socket, and only if it can be written', () => {
  gameNet.connect('host:1');
  request.chat_sendMsg(1, 'too early');
  socket.readyState = 1;
  // 22,000 characters of three bytes make 66,000, more than a two-byte length can state (65,535),
  // so encoding throws and nothing is sent.
  request.chat_sendMsg(1, '长'.repeat(22_000));
  request.user_getGuideNum();
  expect(socket.sent.map(BitUtils.eventDispath)).toEqual([Uint8Array.of(0, 0, 1, 0x7f)]);
});

test('the log shows neither passwords nor tokens', () => {
  open(loginNet);
  vi.mocked(console.debug).mockClear();
  platRequest.plat_login('a', 'secret', '1', 0, 0);
  socket.arrive(frame('000000ca 00000001 01 0006 736563726574'));
  expect(vi.mocked(console.debug).mock.calls).toEqual([['sent cmd:196, 29 bytes'], ['received cmd:202, 17 bytes']]);
});

test('each message set offers its own decoders', () => {
  // Until `init` runs, `readerArray` is empty and both lookups of 380 would give false.
  request.init();
  platRequest.init();
  expect([request, platRequest].map(({ readerArray }) => 380 in readerArray)).toEqual([true, false]);
  const body = encodeMessage(380, requests.chat_getPrivateMsg.reply, { ok: 5 });
  expect(request.readerArray[380]?.read(new ByteReader(body.subarray(4)))).toEqual({ ok: 5 });
});
