/*
 * Checks the message tables against `NetConst` and pins the byte layout of requests, replies and
 * pushes. Fixed examples hold the exact bytes, while generators derived from each message's own
 * codecs feed round trips through the encoders and readers. A message added to the tables thus
 * gets its round trip without a new case here, but the pinned counts must change with it.
 */
import fc from 'fast-check';
import { expect, expectTypeOf, test } from 'vitest';
import { ByteReader, type Codec, type ListType, type RecordType } from '../wire';
import type { Argument, Exchange } from './ask';
import { decodeRequest, encodeMessage, encodeRequest } from './bodies';
import { gameRequests, recordsById, requests } from './catalogue';
import { loginRequests } from './login';
import { NetConst } from './NetConst';
import { pushes } from './pushes';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

/**
 * Each entry is a function, so only the one for `codec.kind` runs; built eagerly, the list entry
 * would recurse into an `item` that an int codec lacks.
 */
function valuesOf(codec: Codec<unknown>): fc.Arbitrary<unknown> {
  const orAbsent = (values: fc.Arbitrary<unknown>) => fc.option(values, { nil: undefined });
  return {
    int: () => fc.integer(),
    // Stays within the integers that a JavaScript number holds exactly, up to 2^53 - 1.
    long: () => fc.maxSafeNat(),
    bool: () => fc.boolean(),
    float: () => fc.float({ noNaN: true }),
    string: () => orAbsent(fc.string({ unit: 'grapheme', maxLength: 4 })),
    list: () => orAbsent(fc.array(valuesOf((codec as ListType<unknown>).item), { maxLength: 2 })),
    record: () => orAbsent(recordsOf(codec as RecordType<unknown>)),
  }[codec.kind]();
}

/**
 * The record itself is always present; only records nested in a field or list may be absent.
 */
function recordsOf({ fields }: RecordType<unknown>): fc.Arbitrary<object> {
  return fc.record(Object.fromEntries(Object.entries(fields).map(([name, codec]) => [name, valuesOf(codec)])));
}

// The ids must be distinct across all three tables together, 354 + 11 + 61 = 426, and `NetConst`
// must hold as many distinct values.
test('no id stands for two messages, and none has two names', () => {
  const tables = [gameRequests, loginRequests, pushes].map((table) => Object.values(table).map(({ id }) => id));
  expect(tables.map((ids) => ids.length)).toEqual([354, 11, 61]);
  const { length } = tables.flat();
  expect([new Set(tables.flat()).size, new Set(Object.values(NetConst)).size]).toEqual([length, length]);
});

test('the irregular names are the same for the compiler and at run time', () => {
  const names = {
    Building_addBuildingLimit_Reader: '0',
    Nation_createNation_Reader: '65',
    ResourceUpdate: '105',
    Plat_login_Reader: '196',
    Friend_getRelationList_Reader: '221',
    Pvp_createPvpRoom_Reader: '314',
    Map_ClickOneTime_Reader: '355',
    user_setGuideNoStr_Reader: '424',
    Herofavor_sendHeroGift_Reader: '453',
  } as const;
  expectTypeOf(NetConst).toExtend<typeof names>();
  expect(NetConst).toMatchObject(names);
  // 380 has a request but no name, and 65 a name but no record, so the totals in the test above
  // still agree.
  expect(Object.values(NetConst)).not.toContain('380');
  expect(recordsById(requests, pushes)[65]).toBeUndefined();
});

// The id comes first as four big-endian bytes, then the arguments in order. A string has a
// presence byte and a two-byte length: 'abc' gives 01 0003 616263, an empty one 01 0000, an absent
// one just 00.
test.each<[keyof typeof requests, Argument[], string]>([
  ['user_getGuideNum', [], '0000017f'],
  ['building_addBuildingLimit', [9], '00000000 00000009'],
  ['chat_sendMsg', [1, 'abc'], '0000006e 00000001 01 0003 616263'],
  ['chat_sendMsg', [1, ''], '0000006e 00000001 01 0000'],
  ['chat_sendMsg', [1, undefined], '0000006e 00000001 00'],
  ['building_speedUpBuilding', [2, -1, true, undefined, 0], '00000005 00000002 ffffffff 01 00 00000000'],
  ['resource_changeCopper', [2 ** 32 + 5], '00000050 0000000100000005'],
  ['battle_getMarchTime', [1, 2, 3, 4, '7'], '000000a6 00000001 00000002 00000003 00000004 01 0001 37'],
  ['plat_login', ['a', 'b', 'c', 4, 5], '000000c4 01000161 01000162 01000163 00000004 00000005'],
])('%s%j is written as %s', (name, args, bytes) => {
  expect(hex(encodeRequest(requests[name], args))).toBe(bytes.replaceAll(' ', ''));
});

test('a refusal carries its whole record, and a push no header', () => {
  const { id, reply } = requests.user_serverTime;
  // 257 is 00000101 and -99999 is fffe7961; the field left out still takes its eight zero bytes.
  expect(hex(encodeMessage(id, reply, { ok: -99999, errorMsg: 'x' }))).toBe('00000101fffe7961010001780000000000000000');
  expect(hex(encodeMessage(258, pushes.ActivityUpdate.record, { hasFinished: true }))).toBe('0000010201');
});

test('every request survives writing and reading', () => {
  for (const [name, exchange] of Object.entries<Exchange>(requests)) {
    const roundTrip = fc.property(fc.tuple(...exchange.wireTypes.map(valuesOf)), (args) => {
      // The name is recovered from the id in the bytes, so this also checks that lookup.
      expect(decodeRequest(encodeRequest(exchange, args as Argument[]))).toEqual({ name, args });
    });
    fc.assert(roundTrip, { numRuns: 10 });
  }
});

test('every reply and push survives writing and reading', () => {
  for (const [id, record] of recordsById(requests, pushes).entries()) {
    // The array is indexed by id, and `entries()` visits its gaps as undefined.
    if (!record) continue;
    const roundTrip = fc.property(recordsOf(record), (values) => {
      const reader = new ByteReader(encodeMessage(id, record, values));
      // The elements are evaluated left to right: id, body, then the bytes left over, which must
      // be 0.
      expect([reader.readInt(), record.readBody(reader), reader.bytesAvailable]).toEqual([id, values, 0]);
    });
    fc.assert(roundTrip, { numRuns: 10 });
  }
});
