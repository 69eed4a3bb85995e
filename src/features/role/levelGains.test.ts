/*
 * Checks levelGains over a jump of two levels.
 */
import { expect, it } from 'vitest';
import { HeroUpLevelBean } from '@/protocol';
import { levelGains } from './levelGains';

it("lists the limits that rose since the old level, and the new level's rewards alone", () => {
  const before = HeroUpLevelBean.create({ level: 3, heroMax: 4, herolevelMax: 3, copper: 100 });
  const after = HeroUpLevelBean.create({ level: 5, heroMax: 4, herolevelMax: 5, food: 300 });
  // The hero limit stays at 4 and is dropped, the level limit rises from 3 to 5, and the old
  // level's 100 copper doesn't appear.
  expect(levelGains(before, after)).toMatchObject({
    limits: [{ label: '武将等级上限', rise: 2 }],
    rewards: [{ itemId: '2', count: 300 }],
  });
});
