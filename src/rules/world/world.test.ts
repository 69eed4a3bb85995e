import { beforeAll, describe, expect, it } from 'vitest';
import { MapMarchBean } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { sum } from '../numbers';
import { CELL_COUNT, readLayer, templateOf, writeLayer } from './layers';
import { anchorOf, cellAt } from './MapConst';
import { marchPlace } from './marchWay';
import { outlinesOf } from './outlines';
import { type HeldCity, TinyMap } from './TinyMap';

describe('geometry', () => {
  it.each([
    [0, 0, 36096, 0],
    [281, 0, 72064, 17984],
    [0, 281, 128, 17984],
    [141, 141, 36096, 18048],
  ])('anchors cell %i,%i at %i,%i and finds it there', (i, j, x, y) => {
    expect(anchorOf({ x: i, y: j })).toEqual({ x, y });
    expect(cellAt({ x, y })).toEqual({ x: i, y: j });
  });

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
    expect([17, 18, 33].map(templateOf)).toEqual(['17', '0-1', '0-16']);
  });
});

describe('a march', () => {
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

  const paint = (map: TinyMap, ...cities: HeldCity[]) =>
    map.refreshRGB((i, j) => cities.find(({ x, y }) => x === i && y === j));

  it.each([
    [3, ['#0a5c8b']],
    [0, []],
    [13, []],
  ])('outlines a territory of nation %i around its city', (nationId, colors) => {
    const city = { x: 142, y: 144, nationId };
    const map = new TinyMap(TinyMap.SQUARES);
    const { outlines } = paint(map, city);
    expect([...outlines.keys()]).toEqual(colors);
    for (const [outline = [], ...others] of outlines.values()) {
      expect(others).toEqual([]);
      for (const axis of ['x', 'y'] as const) {
        const places = outline.map((point) => point[axis] - TinyMap.BLEED - map.centreOf(city)[axis]);
        expect([Math.sign(Math.min(...places)), Math.sign(Math.max(...places))]).toEqual([-1, 1]);
      }
    }
  });

  it('finds cities only on its slots, and does not wrap a territory around the right edge', () => {
    const edge = { x: 214, y: 79, nationId: 1 };
    const beyond = { x: 211, y: 67, nationId: 1 };
    const { allCitys, outlines } = paint(new TinyMap(804), { x: 140, y: 140, nationId: 1 }, edge, beyond);
    expect(allCitys).toEqual([beyond, edge]);
    const columns = [...outlines.values()].flat(2).map(({ x }) => x - TinyMap.BLEED);
    expect(Math.max(...columns)).toBeGreaterThan(TinyMap.SQUARES);
    expect(Math.min(...columns)).toBeGreaterThan(TinyMap.SQUARES / 2);
  });

  it('outlines a hole by itself, and loses no edge where two corners touch', () => {
    const board = [...'aaa.', ...'a.a.', ...'aaa.', ...'...a'].map((mark) => (mark === '.' ? undefined : mark));
    const lengths = (outlinesOf(board, 4).get('a') ?? []).map((outline) => outline.length);
    expect([sum(lengths), lengths.includes(4)]).toEqual([12 + 4 + 4, true]);
  });

  it('turns the middle of its picture into the middle of the world', () => {
    expect(cellAt(new TinyMap(1203).toWorld({ x: 601, y: 601 }))).toEqual({ x: 140, y: 140 });
  });
});
