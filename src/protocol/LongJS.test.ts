/*
 * Checks that `LongJS` keeps all 64 bits through text, the wire and raw bytes, whose byte orders
 * differ.
 */
import { expect, test } from 'vitest';
import { LongJS } from './LongJS';
import { ByteReader, ByteWriter } from './wire';

test.each([
  [0, 0, 10, '0'],
  [0, 1, 10, '4294967296'],
  [0, 1, 16, '100000000'],
  [0xffffffff, 0xffffffff, 10, '18446744073709551615'],
  [0xffffffff, 0xffffffff, 16, 'ffffffffffffffff'],
])('low %i and high %i in radix %i is %s', (low, high, radix, text) => {
  expect(new LongJS(low, high).toString(radix)).toBe(text);
  // Both halves start nonzero, so a parse that left either untouched would show.
  const parsed = new LongJS(7, 7);
  parsed.fromString(text.toUpperCase(), radix);
  expect(parsed).toEqual(new LongJS(low, high));
});

test('a radix above 36 is refused', () => {
  expect(() => new LongJS().toString(37)).toThrow('基数参数必须介于 2 到 36 之间；当前值为 37。');
});

test('the wire has the high half first, and `bytes` the low', () => {
  // The low half has its top bit set: as a signed 32-bit number it would be -2147483643, not
  // 2147483653.
  const value = new LongJS(0x80000005, 1);
  const writer = new ByteWriter();
  value.toData(writer);
  expect([...writer.toBytes()]).toEqual([0, 0, 0, 1, 0x80, 0, 0, 5]);
  expect([...value.bytes]).toEqual([5, 0, 0, 0x80, 1, 0, 0, 0]);

  const read = new LongJS();
  read.parseData(new ByteReader(writer.toBytes()));
  expect(read.equals(value)).toBe(true);
  // From position 1 only seven bytes remain, so the value becomes 0.
  read.fromBytes(value.bytes, 1, true);
  expect(read.toString()).toBe('0');
  read.fromBytes(value.bytes, 0, true);
  expect(read.clone()).toEqual(value);
});
