import { expect, test } from 'vitest';
import { readItemRules } from './ItemRuleData';
import { readMallRules } from './MallitemRuleData';

const iconOf = (id: string) => (id === 'known' ? 'picture' : undefined);

test('a bare need reads as a list of one, and what is absent stays unset or 0', () => {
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
  const shop = ['5', '7'].map((gold) => ({ '-itemId': 'a', '-gold': gold }));
  expect(readItemRules([item, { ...item, '-id': 'b' }], shop).map(({ gold }) => gold)).toEqual([7, 0]);
  expect(readItemRules(undefined, undefined)).toEqual([]);
});
