/*
 * Checks how the mall, item and equipment readers treat uneven input: bare objects in place of
 * lists, absent cells, repeated rows and missing tables. Rows are written by hand and icons come
 * from a stub, so no rule table has to be loaded.
 */
import { expect, test } from 'vitest';
import { readEquipRules } from './EquipRuleData';
import { readItemRules } from './ItemRuleData';
import { readMallRules } from './MallitemRuleData';

const iconOf = (id: string) => (id === 'known' ? 'picture' : undefined);

test('a bare need reads as a list of one, and what is absent stays unset or 0', () => {
  // -copper and needEquip are left out on purpose: the first must read as 0, the second must stay
  // undefined. The item id is present but has no icon, which must not fail.
  const row = { '-id': '1', '-mallType': '2', '-sort': '1', '-gold': '', '-itemGet': 'unknown' };
  const [recipe] = readMallRules(iconOf, iconOf, [{ ...row, needItem: { '-id': 'known', '-count': '10' } }]);
  expect(recipe).toMatchObject({
    copper: 0,
    gold: 0,
    itemIdIcon: undefined,
    needEquips: undefined,
    needItems: [{ itemId: 'known', count: 10, icon: 'picture' }],
  });
});

test('the last shop row prices an item, and a missing table reads as empty', () => {
  const item = { '-id': 'a', '-name': '甲', '-bagType': '1', '-funcDesc': '', '-sort': '1', '-icon': 'a' };
  // Two prices for item a, so the later 7 must win over 5; item b gets no shop row and must cost
  // 0.
  const shop = ['5', '7'].map((gold) => ({ '-itemId': 'a', '-gold': gold }));
  expect(readItemRules([item, { ...item, '-id': 'b' }], shop).map(({ gold }) => gold)).toEqual([7, 0]);
  expect(readItemRules(undefined, undefined)).toEqual([]);
});

test('the chance of an advance stays as the table words it', () => {
  const cells = {
    '-part': '1',
    '-quality': '1',
    '-initLevel': '1',
    '-requireLevel': '1',
    '-attack': '1',
    '-defend': '1',
  };
  const names = { '-id': 'a', '-name': '甲', '-icon': 'a', '-funcDesc': '' };
  const bonuses = { '-hp': '1', '-power': '1', '-intelli': '1', '-manage': '1' };
  // A rate with a fraction shows the difference: read as an integer it would be 12.
  const change = { '-changeEquipId': 'b', '-rate': '12.5', needItem: [] };
  expect(readEquipRules(iconOf, [{ ...cells, ...names, ...bonuses, change }])[0]?.changeBean?.rate).toBe('12.5');
});
