/*
 * Checks largestQuantity against purses of gold and silver, including an empty purse and goods
 * that cost nothing.
 */
import { expect, it } from 'vitest';
import { ShopItem } from '@/protocol';
import { largestQuantity } from './offers';

// In the fourth case gold pays for 100 / 20 = 5 pieces and silver for one, so 5 wins.
it.each([
  ['gold', { gold: 100 }, { gold: 250, silver: 9000 }, 2],
  ['too little gold', { gold: 100 }, { gold: 50, silver: 0 }, 0],
  ['silver', { gold: 20, useSilver: true }, { gold: 20, silver: 650 }, 3],
  ['gold in place of silver', { gold: 20, useSilver: true }, { gold: 100, silver: 200 }, 5],
  ['nothing', { gold: 0 }, { gold: 0, silver: 0 }, 99],
])('the largest quantity when paying with %s', (_, offer, purse, most) => {
  expect(largestQuantity(ShopItem.create(offer), purse)).toBe(most);
});
