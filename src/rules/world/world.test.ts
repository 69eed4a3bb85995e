/*
 * Pins the conversion between map cells and world pixels, the text format of a layer, the place of
 * a march on its way, and what TinyMap paints. Most cases are tables of inputs and literal
 * results, so a change of the geometry shows up as a changed number. The mini map cases go through
 * `paint`, which boils a whole picture down to one line of text per visible colour. That block
 * loads the rule tables first, while the others need none.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { MapMarchBean } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { CELL_COUNT, readLayer, templateOf, writeLayer } from './layers';
import { anchorOf, cellAt } from './MapConst';
import { marchPlace } from './marchWay';
import { type HeldCity, TinyMap } from './TinyMap';

describe('geometry', () => {
  // The four rows fit x = 36096 + (i - j) * 128 and y = (i + j) * 64. For cell 281,0 that is 36096
  // + 35968 = 72064 and 281 * 64 = 17984.
  it.each([
    [0, 0, 36096, 0],
    [281, 0, 72064, 17984],
    [0, 281, 128, 17984],
    [141, 141, 36096, 18048],
  ])('anchors cell %i,%i at %i,%i and finds it there', (i, j, x, y) => {
    expect(anchorOf({ x: i, y: j })).toEqual({ x, y });
    expect(cellAt({ x, y })).toEqual({ x: i, y: j });
  });

  // By the same geometry, pixel 35000,100 lies at -3.5,5.0625, which must become -3,5; rounding
  // down would give -4. The last row shows that nothing is clamped: 282 is one past the last cell
  // of a row.
  it.each([
    [36096, 127, 0, 0],
    [36000, 0, 0, 0],
    [35000, 100, -3, 5],
    [54144, 27072, 282, 141],
  ])('truncates the pixel %i,%i toward zero', (x, y, i, j) => {
    expect(cellAt({ x, y })).toEqual({ x: i, y: j });
  });
});

describe('layers', () => {
  it('reads the value behind a line end, and what is missing as nothing', () => {
    // The first 282 values fill row 0, so index 282 is the 5 after the line end. The `x` is
    // expected as 0, and so is the 7, which no comma follows.
    const layer = readLayer(`dat=${'0,'.repeat(282)}\r\n5,x,7`);
    expect([...layer.subarray(282, 285)]).toEqual([5, 0, 0]);
    expect(readLayer('')).toEqual(new Uint8Array(CELL_COUNT));
  });

  it('writes 282 lines that each end with a comma', () => {
    const lines = writeLayer(new Uint8Array(CELL_COUNT).fill(9, 282, 283)).split('\r\n');
    expect(lines).toHaveLength(282);
    expect(lines.slice(0, 2)).toEqual([`dat=${'0,'.repeat(282)}`, `9,${'0,'.repeat(281)}`]);
  });

  it('names the pictures', () => {
    // Up to 17 the number itself is the name; the numbers above start again from 1 behind `0-`, so
    // 33 gives 33 - 17 = 16.
    expect([17, 18, 33].map(templateOf)).toEqual(['17', '0-1', '0-16']);
  });
});

describe('a march', () => {
  // When sped up, the march has 30 left of an old duration of 120, so 1 - 30 / 120 = 0.75 of the
  // way is done. The share may be negative before the start, and a duration of zero counts as
  // arrived.
  it.each([
    ['halfway', { startTime: 0, endTime: 60 }, 30, 0.5],
    ['sped up', { startTime: 0, endTime: 60, reachTimeOld: 120 }, 30, 0.75],
    ['not yet started', { startTime: 60, endTime: 120 }, 30, -0.5],
    ['of no duration', { startTime: 60, endTime: 60 }, 30, 1],
  ])('stands at its share of the way: %s', (_, times, now, share) => {
    const march = MapMarchBean.create({ startX: 100, startY: 100, targetX: 108, targetY: 100, ...times });
    expect(marchPlace(march, now)).toEqual(anchorOf({ x: 100 + 8 * share, y: 100 }));
  });
});

describe('the mini map', () => {
  beforeAll(loadTables);

  /** For each colour of a picture: how many pixels it has, and between which columns and rows they lie. */
  function paint(size: number, cities: readonly HeldCity[]) {
    const { allCitys, rgb } = new TinyMap(size).refreshRGB((i, j) => cities.find(({ x, y }) => x === i && y === j));
    // Reading the bytes in memory order, most significant first, gives red, green, blue, alpha on
    // any machine, whatever its own byte order.
    const bytes = new DataView(rgb.buffer);
    const lands = new Map<string, number[]>();
    for (const [index, pixel] of rgb.entries()) {
      if (pixel === 0) continue;
      const color = bytes
        .getUint32(index * 4)
        .toString(16)
        .padStart(8, '0');
      lands.set(color, [...(lands.get(color) ?? []), index]);
    }
    const span = (places: number[]) => `${Math.min(...places)}-${Math.max(...places)}`;
    // A colour whose last byte, the alpha, is zero cannot be seen, so it does not count as
    // painted.
    const shown = [...lands].filter(([color]) => !color.endsWith('00'));
    return {
      allCitys,
      lands: shown.map(([color, land]) => {
        const [columns, rows] = [land.map((index) => index % size), land.map((index) => Math.floor(index / size))];
        return `${color} ${land.length} ${span(columns)} ${span(rows)}`;
      }),
    };
  }

  const held = (x: number, y: number, nationId: number) => ({ x, y, nationId });

  // Which city is the later one does not depend on this list, since `paint` only looks cities up
  // by their cell. In both overlap cases the city at 142,144 keeps 453 of its 593 pixels, though
  // the other is listed first in one and last in the other.
  it.each([
    ['in the colour of its nation', 804, [held(142, 144, 3)], ['0a5c8bff 593 387-402 390-427']],
    ['with larger squares on a larger picture', 1203, [held(142, 144, 3)], ['0a5c8bff 1275 580-602 584-640']],
    ['without a colour for the default realm', 804, [held(142, 144, 0)], []],
    ['without a colour for a nation that has none', 804, [held(142, 144, 13)], []],
    [
      'under that of a later city',
      804,
      [held(141, 147, 3), held(142, 144, 1)],
      ['0a5c8bff 786 370-390 390-427', '8b0a0aff 453 389-402 390-427'],
    ],
    [
      'cleared by a later city of the default realm',
      804,
      [held(142, 144, 1), held(141, 147, 0)],
      ['8b0a0aff 453 389-402 390-427'],
    ],
    ['cut at the right edge', 804, [held(211, 67, 1)], ['8b0a0aff 219 798-803 362-399']],
    ['not at all where its squares begin left of the picture', 804, [held(72, 214, 1)], []],
  ])('paints a territory %s', (_, size, cities, lands) => {
    expect(paint(size, cities).lands).toEqual(lands);
  });

  it('finds cities only on its slots', () => {
    expect(paint(804, [held(140, 140, 1), held(142, 144, 1)]).allCitys).toEqual([held(142, 144, 1)]);
  });

  it('turns the middle of its picture into the middle of the world', () => {
    expect(cellAt(new TinyMap(1203).toWorld({ x: 601, y: 601 }))).toEqual({ x: 140, y: 140 });
  });
});
