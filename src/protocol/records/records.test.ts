/*
 * Holds the records to a fixed byte layout. Pinned cases go both ways: the values are encoded and
 * compared with the hex, then the hex is decoded and compared with the values. Further tests check
 * the size of empty records, and that names and headers agree with the exports.
 */
import { expect, it } from 'vitest';
import { ByteReader, ByteWriter, type RecordType } from '../wire';
import * as records from '.';

/**
 * Writes the body alone. `create` fills in the fields that `values` leaves out, so a case names
 * only what it wants to see in the bytes.
 */
function encode(type: RecordType<unknown>, values: object = {}): Uint8Array {
  const writer = new ByteWriter();
  type.writeBody(writer, type.create(values));
  return writer.toBytes();
}

/**
 * Ints take 4 bytes and longs 8, high byte first, and strings, lists and nested records begin with
 * a presence byte. So "binghun" becomes 01, the length 0007 and its seven bytes, and an empty list
 * is 01 00000000.
 */
const pinned: [RecordType<unknown>, object, string][] = [
  [records.PlayerItem, { count: 3, itemId: 'binghun' }, '00000003 01 0007 62696e6768756e 00000000 00'],
  [
    records.PlayerBuffUpdate,
    { buff: { endTime: 2 ** 40, totalTime: 1000, typeId: 4 }, updateType: 3 },
    '01 0000010000000000 00000000000003e8 00000004 00000003',
  ],
  [
    records.BuildingBean,
    { finishTime: 1, level: 2, position: -4, status: 3, type: 7, t1: 0x11, t7: 0x17, t8: '1,2' },
    `0000000000000001 00000002 fffffffc 00000003 00000007 00000011 ${'00000000'.repeat(5)} 00000017 01 0003 312c32`,
  ],
  [
    records.FieldEnemyBean,
    { type: 2, x: 300, y: 200, heros: [] },
    `${'00000000'.repeat(8)} 00000002 000000000000012c 000000c8 00 00 01 00000000 00`,
  ],
  [
    records.LegionBattleResponse,
    { applyNeedCopper: 1, applyNeedGold: 2, battleId: 3, endTime: 4, apply: true, desc: 'd' },
    '00000001 00 0000000000000001 00000002 00000003 0000000000000004 00 01 01 0001 64 00 00',
  ],
  [records.PromoteUpdate, {}, ''],
];

it.each(pinned.map(([type, values, hex]) => ({ name: type.name, type, values, hex: hex.replaceAll(' ', '') })))(
  'lays out $name as the server does',
  ({ type, values, hex }) => {
    expect(Buffer.from(encode(type, values)).toString('hex')).toBe(hex);
    expect(type.readBody(new ByteReader(Buffer.from(hex, 'hex')))).toEqual(type.create(values));
  },
);

it('gives empty records the sizes that the server expects', () => {
  // `NationBean` comes to 91: twelve ints and a float make 52, four longs 32, six absent strings 6
  // and the flag 1. In `NationStatBean` each absent record takes one byte, and the long takes 8.
  const types = [records.NationBean, records.AttackCityBean, records.NationStatBean, records.StatusUpdate];
  expect(types.map((type) => encode(type).length)).toEqual([91, 27, 10, 6]);
});

it('names each record as it is exported, and gives replies alone a header', () => {
  // This walks over whatever the index exports at run time, so a helper exported beside the
  // records would fail here. Types are erased and do not show up.
  for (const [name, type] of Object.entries(records)) {
    expect(type.name).toBe(name);
    expect('ok' in type.fields, name).toBe(name.endsWith('Response'));
  }
});
