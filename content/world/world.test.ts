/*
 * Checks the generated city list and the world layers as a whole: names and numbering, which
 * values occur, and how far inland the objects lie.
 */
import { expect, it } from 'vitest';
import { FieldConstant } from '@/protocol';
import { range } from '@/rules/numbers';
import { LAST_OBJECT } from '@/rules/world/layers';
import { cellIndex } from '@/rules/world/MapConst';
import { citySites } from './cities';
import { allCells, isInland } from './land';
import { NATIONS } from './nations';
import { worldLayers } from './worldLayers';

const valuesOf = (...layers: Uint8Array[]) => [...new Set(layers.flatMap((layer) => [...layer]))].sort((a, b) => a - b);

it('gives every city a name of its own, and every nation its capital', () => {
  const names = citySites().map(({ name }) => name);
  expect(new Set(names).size).toBe(names.length);
  expect(names).not.toContain('');
  // The capitals must come first, in the order of NATIONS. A city's id is its nation's id plus
  // one, and the capital of a nation not yet founded belongs to nation 0.
  expect(citySites().slice(0, NATIONS.length)).toMatchObject(
    NATIONS.map(({ id, capital, founded }) => ({ id: id + 1, name: capital, nationId: founded ? id : 0 })),
  );
});

it('uses every picture, and keeps all that can be visited where the camera goes', () => {
  const { data, ornaments1, ornaments2 } = worldLayers();
  expect(valuesOf(data)).toEqual(range(0, LAST_OBJECT));
  expect(valuesOf(ornaments1, ornaments2)).toEqual([0, ...range(18, 33)]);
  // Fields are placed with a margin of 0.014, so the 0.01 asked here leaves them some slack.
  expect([...allCells()].filter((cell) => data[cellIndex(cell)] && !isInland(cell, 0.01))).toEqual([]);
  expect(data.filter((value) => value === FieldConstant.TYPE_CITY)).toHaveLength(citySites().length);
});
