/*
 * Pins the frame format to fixed bytes in both directions, then feeds encoded frames to a cutter
 * in arbitrary pieces. Bodies must come back whole and in order. Gathering a huge frame must stay
 * fast, and an impossible length must throw.
 */
import fc from 'fast-check';
import { expect, test } from 'vitest';
import { WireError } from '../wire';
import { BitUtils } from './BitUtils';
import { FrameCutter, MAX_BODY_BYTES } from './FrameCutter';

const bytes = (hex: string) => Uint8Array.from(Buffer.from(hex.replaceAll(' ', ''), 'hex'));

// Only the shift modulo 8 moves bits: 260 leaves 4, so 123456 turns into 234561, while 16 leaves
// the body unchanged.
test.each([
  ['8102', 1, '00000002 00000001 0205'],
  ['8102', 16, '00000002 00000010 8102'],
  ['123456', 260, '00000003 00000104 234561'],
  ['80', 7, '00000001 00000007 40'],
  ['', 3, '00000000 00000003'],
])('body "%s" with shift %i is the frame %s', (body, shift, frame) => {
  expect(BitUtils.encode(bytes(body), shift)).toEqual(bytes(frame));
  expect(BitUtils.eventDispath(bytes(frame))).toEqual(bytes(body));
});

test('a drawn shift always scrambles the body', () => {
  const shifts = Array.from({ length: 500 }, () => new DataView(BitUtils.encode(bytes('01')).buffer).getInt32(4));
  expect(shifts.filter((shift) => shift % 8 === 0 || shift < 1 || shift > 499_999)).toEqual([]);
});

test('a stream gives the same bodies wherever it is cut', () => {
  const cuts = fc.array(fc.integer({ min: 1, max: 40 }));
  fc.assert(
    fc.property(fc.array(fc.uint8Array({ maxLength: 50 })), cuts, (bodies, sizes) => {
      let stream = Buffer.concat(bodies.map((body) => BitUtils.encode(body)));
      const cutter = new FrameCutter();
      const found: Uint8Array[] = [];
      // The closing size is the full stream length, so whatever the random sizes leave over still
      // arrives.
      for (const size of [...sizes, stream.length]) {
        cutter.append(stream.subarray(0, size));
        stream = stream.subarray(size);
        // An empty body is still a truthy array, so it does not end the loop early.
        for (let body = cutter.next(); body; body = cutter.next()) found.push(body);
      }
      expect(found).toEqual(bodies);
    }),
  );
});

// Copying what has gathered at every piece would move two terabytes here, and run into the time limit.
test('the largest frame can arrive in small pieces', () => {
  const frame = BitUtils.encode(new Uint8Array(MAX_BODY_BYTES));
  const cutter = new FrameCutter();
  let body: Uint8Array | undefined;
  for (let start = 0; start < frame.length; start += 64) {
    cutter.append(frame.subarray(start, start + 64));
    body = cutter.next();
  }
  expect(body?.length).toBe(MAX_BODY_BYTES);
});

// Read as signed, these are -1 and 16777217, one above the limit. Four bytes suffice, before the
// shift arrives.
test.each(['ffffffff', '01000001'])('the length %s is refused at once', (length) => {
  const cutter = new FrameCutter();
  cutter.append(bytes(length));
  expect(() => cutter.next()).toThrow(WireError);
});
