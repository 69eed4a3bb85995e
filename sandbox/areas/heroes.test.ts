/*
 * Plays hero requests through the sandbox and then looks at both the replies and the lord's own
 * heroes. It covers the tavern's offer, failed hones, and the coming and going of deputies.
 */
import { expect, it, vi } from 'vitest';
import { OK_DEFAULT, present } from '@/protocol';
import { addHero, createHero, HONE_PROTECTION_ITEM, heroesOf } from '../model';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('the tavern has a better hero for a new lord than his own, who is too far above him to learn from books', () => {
  const player = sandbox.play('关羽', 'novice');
  const [guest] = present(player.ask('hero_getHireHeros').heros);
  // If there is no guest the expectation fails, while a lord without heroes counts as growth 0.
  expect(guest?.growth).toBeGreaterThan(heroesOf(player.lord)[0]?.growth ?? 0);
});

it('a failed hone is refused, takes its sacrifices, and costs a step unless protected', () => {
  const player = sandbox.play('刘备');
  const { lord } = player;
  const hero = addHero(lord, Object.assign(createHero(lord.realm), { segmentCount: 1 }));
  const hone = (protection?: string) => {
    const sacrifice = addHero(lord, createHero(lord.realm, { quality: 1 }));
    // The roll is forced to fail, so the outcome does not hang on chance, and is restored after
    // each attempt.
    const chance = vi.spyOn(lord.realm.random, 'chance').mockReturnValue(false);
    const { ok } = player.ask('hero_upgradeSegment', lord.id, hero.id, `${sacrifice.id},`, '', 0, protection);
    chance.mockRestore();
    return [ok === OK_DEFAULT, heroesOf(lord).includes(sacrifice), hero.segmentCount];
  };
  // The order matters, since both attempts use the same hero: protected he stays at 1, and
  // unprotected he drops to 0.
  expect(hone(HONE_PROTECTION_ITEM)).toEqual([false, false, 1]);
  expect(hone()).toEqual([false, false, 0]);
});

it('a replaced deputy takes his bonus with him, and a dismissed hero frees his deputies', () => {
  const player = sandbox.play('孙权');
  const { lord } = player;
  const recruit = (power: number) =>
    addHero(lord, Object.assign(createHero(lord.realm, { role: 'archer', level: 10 }), { power }));
  const [hero, first, second] = [recruit(100), recruit(50), recruit(200)];

  player.ask('hero_commission', lord.id, 1, hero.id, first.id);
  player.ask('hero_changeCommission', lord.id, 1, hero.id, second.id);
  // The second deputy's 200 power brings 40, so 140 shows that nothing of the first one's bonus
  // remained.
  expect([hero.power, first.parentsId, second.parentsId]).toEqual([140, 0, hero.id]);
  player.ask('hero_kick', lord.id, hero.id);
  expect(second).toMatchObject({ parentsId: 0, status: 0 });
});
