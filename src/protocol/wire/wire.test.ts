/*
 * Pins the wire format to exact bytes and checks what the readers refuse. Scalars, lists and
 * nested records are written and compared with hex, then read back from that same hex, so an error
 * shared by reader and writer cannot cancel itself out. The record tests build on this with whole
 * messages, which have no presence byte, and cover defaults, kind tags, JSON storage and inferred
 * types.
 */
import fc from 'fast-check';
import { describe, expect, expectTypeOf, it } from 'vitest';
import {
  ByteReader,
  ByteWriter,
  bool,
  type Codec,
  float,
  type Infer,
  int,
  list,
  long,
  OK_DEFAULT,
  present,
  record,
  reply,
  string,
  WireError,
} from '.';

const Point = record('Point', { x: int, label: string });
const Route = reply('Route', { start: Point, open: bool, stops: list(Point) });

const readerOf = (hex: string) => new ByteReader(Buffer.from(hex.replaceAll(' ', ''), 'hex'));

function written(write: (writer: ByteWriter) => void): Uint8Array {
  const writer = new ByteWriter();
  write(writer);
  return writer.toBytes();
}

describe('wire types', () => {
  it.each<[string, Codec<unknown>, unknown, string]>([
    ['an int', int, 0x01020304, '01020304'],
    ['a negative int', int, -2, 'fffffffe'],
    ['a long whose low half has its top bit set', long, 2 ** 32 + 0x80000001, '00000001 80000001'],
    ['the largest exact long', long, Number.MAX_SAFE_INTEGER, '001fffff ffffffff'],
    ['a negative long', long, -1, 'ffffffff ffffffff'],
    ['a float', float, 0.375, '3ec00000'],
    ['true', bool, true, '01'],
    ['false', bool, false, '00'],
    ['a string, counted in bytes', string, 'a关羽', '01 0007 61 e585b3 e7bebd'],
    ['a string beyond the basic plane', string, 'é😀', '01 0006 c3a9 f09f9880'],
    ['an empty string', string, '', '01 0000'],
    ['an absent string', string, undefined, '00'],
    ['a list of bare ints', list(int), [1, 2], '01 00000002 00000001 00000002'],
    ['a list of bare flags', list(bool), [false, true], '01 00000002 00 01'],
    ['a list with a hole', list(string), ['a', undefined, 'b'], '01 00000003 01 0001 61 00 01 0001 62'],
    ['an empty list', list(Point), [], '01 00000000'],
    ['an absent list', list(Point), undefined, '00'],
    ['a nested record', Point, { x: 7, label: undefined }, '01 00000007 00'],
    ['an absent record', Point, undefined, '00'],
  ])('%s', (_, codec, value, hex) => {
    const bytes = written((writer) => codec.write(writer, value));
    expect(Buffer.from(bytes).toString('hex')).toBe(hex.replaceAll(' ', ''));
    const reader = readerOf(hex);
    // `toEqual` ignores prototypes and treats a missing key like an undefined one, so a tagged
    // record matches a plain literal.
    expect(codec.read(reader)).toEqual(value);
    // Nothing may be left over: a codec that reads too little would shift every value after it.
    expect(reader.bytesAvailable).toBe(0);
  });

  it('takes any byte but 0 for true', () => {
    expect(string.read(readerOf('80 0001 61'))).toBe('a');
  });

  // The count 7fffffff fails against the 2 bytes left, before any item is read. In the last case a
  // count of 2 passes with 4 bytes left; the first item is a hole, and the second ends inside its
  // int.
  it.each<[string, Codec<unknown>, string]>([
    ['a cut int', int, '000000'],
    ['a cut long', long, '00000000 000000'],
    ['a cut string', string, '01 0003 6162'],
    ['a negative count', list(int), '01 ffffffff'],
    ['a count above the bytes left', list(Point), '01 7fffffff 00 00'],
    ['a list cut inside an item', list(Point), '01 00000002 00 01 0000'],
  ])('refuses %s', (_, codec, hex) => {
    expect(() => codec.read(readerOf(hex))).toThrow(WireError);
  });

  it('stays within its slice of a larger buffer', () => {
    // The slice is 0, 0, 0, 5, 9 at offset 1 of its buffer. After the first int one byte is left,
    // and the 9s beyond the slice must not complete a second.
    const reader = new ByteReader(Uint8Array.of(9, 0, 0, 0, 5, 9, 9, 9, 9).subarray(1, 6));
    expect(reader.readInt()).toBe(5);
    expect(() => reader.readInt()).toThrow(WireError);
  });

  it('carries a string of 65,535 bytes and no longer', () => {
    // Each character takes three bytes, so 21,845 of them fill the 16-bit length exactly, and one
    // more letter makes 65,536.
    const longest = '关'.repeat(65_535 / 3);
    expect(string.read(new ByteReader(written((writer) => string.write(writer, longest))))).toBe(longest);
    expect(() => string.write(new ByteWriter(), `${longest}a`)).toThrow(WireError);
  });

  it('decodes any bytes, damaged ones included, as the platform does', () => {
    const platform = new TextDecoder('utf-8', { ignoreBOM: true });
    // These bytes sit on the edges of the hand decoder's checks: e0 needs a0 or more next, ed
    // followed by a0 would be a surrogate, ef bb bf is a byte order mark that must be kept, and c3
    // and f0 start lengths left to the platform.
    const telling = fc.constantFrom(0x00, 0x61, 0x80, 0x9f, 0xa0, 0xbb, 0xbf, 0xc3, 0xe0, 0xe5, 0xed, 0xef, 0xf0);
    fc.assert(
      fc.property(fc.array(telling, { maxLength: 6 }), (text) => {
        // The two bytes after the string would complete a cut character.
        const reader = new ByteReader(Uint8Array.of(0, text.length, ...text, 0xa0, 0xa0));
        expect(reader.readUTF()).toBe(platform.decode(Uint8Array.from(text)));
      }),
      { numRuns: 5000 },
    );
  });
});

describe('records', () => {
  it('reads a refused reply whole: no presence byte, the header, then the fields', () => {
    // In order: code 6, the text "no", a present `start` with x 1 and no label, `open`, then an
    // absent `stops`. The absent values are undefined, so the expected object can omit them.
    expect(Route.readBody(readerOf('00000006 01 0002 6e6f 01 00000001 00 01 00'))).toEqual({
      ok: 6,
      errorMsg: 'no',
      start: { x: 1 },
      open: true,
    });
  });

  it('creates a successful reply of zeros, and keeps a result code of 0', () => {
    expect(Route.create()).toEqual({ ok: OK_DEFAULT, open: false });
    // `create` falls back with `??`, which keeps 0; with `||` this refusal would turn into a
    // success.
    expect(Route.create({ ok: 0 }).ok).toBe(0);
  });

  it('tells kinds apart by a tag that JSON does not show', () => {
    // The same fields under another declaration: each `record` call makes its own tag, so equal
    // contents do not make equal kinds.
    const Twin = record('Twin', Point.fields);
    const decoded = Point.readBody(readerOf('00000007 00'));
    const values = [decoded, Point.create(), Twin.create(), { x: 7 }, undefined];
    expect(values.map(Point.is)).toEqual([true, true, false, false, false]);
    expect(JSON.stringify(decoded)).toBe('{"x":7}');
  });

  it('writes the same bytes after a trip through JSON, where a hole becomes null', () => {
    const route = Route.create({ stops: [undefined, Point.create({ x: 1 })] });
    // The parsed copy has lost its tags, yet `writeBody` still accepts it because it looks values
    // up by key.
    const stored: typeof route = JSON.parse(JSON.stringify(route));
    const bytesOf = (value: typeof route) => written((writer) => Route.writeBody(writer, value));
    expect(bytesOf(stored)).toEqual(bytesOf(route));
    expect(present(stored.stops)).toEqual([{ x: 1 }]);
  });

  it('infers its type from the declaration', () => {
    // Checked by the type checker alone; at run time this expectation does nothing.
    expectTypeOf<Infer<typeof Route>>().toEqualTypeOf<{
      ok: number;
      errorMsg: string | undefined;
      start: { x: number; label: string | undefined } | undefined;
      open: boolean;
      stops: (Infer<typeof Point> | undefined)[] | undefined;
    }>();
  });
});

it('present drops holes, but not zeros or empty strings', () => {
  expect(present([0, undefined, ''])).toEqual([0, '']);
  expect(present(undefined)).toEqual([]);
});
