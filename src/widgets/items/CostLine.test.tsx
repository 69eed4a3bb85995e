/*
 * Renders one cost with and without the owned amount, in a started and logged-in test game.
 */
import { render } from '@testing-library/preact';
import { expect, it } from 'vitest';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { logIn, startTestGame } from '@/game/testing';
import { CostLine } from './CostLine';

it('writes a cost in full, and shortens it beside what is owned', async () => {
  await startTestGame();
  logIn();
  const cost = { id: ResourceKeys.copper, amount: 108_500 };
  const written = [false, true].map((showOwned) => render(<CostLine {...cost} showOwned={showOwned} />).container);
  // 108,500 is 10.85万, which is cut to 10.8; the 0 is the copper owned.
  expect(written.map(({ textContent }) => textContent)).toEqual(['108500', '0/10.8万']);
});
