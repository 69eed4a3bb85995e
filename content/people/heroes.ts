/*
 * Gives each portrait id its Look. Role and sex choose a kind and starting traits, which lookOf
 * turns into a full Look. Famous heroes add their merged traits, which win over the role's. They
 * also come last in the Map, so they replace an ordinary entry with the same id.
 */
import { HeroConstants } from '@/protocol/constants';
import { FAMOUS_HEROES, ORDINARY_PORTRAITS, ROLES, type Role, type Sex } from '../tables/heroes';
import { FAMOUS_LOOKS } from './famous';
import type { Look } from './Look';
import { lookOf } from './looks';

const WAR_HAIR = ['ponytail', 'wingedHelmet', 'twinBuns', 'pheasant', 'highBun', 'helmet'] as const;

function lookByRole(id: number, sex: Sex, role: Role, given: Partial<Look> = {}): Look {
  if (role === 'strategist') return lookOf(id, sex === 'male' ? 'scholar' : 'lady', given);
  const bow: Partial<Look> = role === 'archer' ? { weapon: 'bow' } : {};
  if (sex === 'male') return lookOf(id, 'warrior', { ...bow, ...given });
  // The id picks the headgear, so it stays the same on each run: id 15 gives 15 % 6 = 3,
  // 'pheasant'.
  const headgear = WAR_HAIR[id % WAR_HAIR.length];
  const weapon = role === 'cavalry' ? 'spear' : 'sword';
  return lookOf(id, 'lady', {
    headgear,
    dress: id % 2 ? 'armour' : 'mantled',
    mood: id % 3 ? 'spirited' : 'demure',
    weapon,
    ...bow,
    ...given,
  });
}

const ordinary = (sex: Sex) =>
  (Object.keys(ROLES) as Role[]).flatMap((role) =>
    ORDINARY_PORTRAITS[sex][role].map((id) => [id, lookByRole(id, sex, role)] as const),
  );

const famous = FAMOUS_HEROES.map(({ name, portrait, sex, role, quality }) => {
  const radiant = quality >= HeroConstants.QUALITY_LEVEL_GOLD;
  // Later pieces win. A hero without a list gets only radiant.
  const given: Partial<Look> = Object.assign({ radiant }, ...(FAMOUS_LOOKS[name] ?? []));
  return [portrait, lookByRole(portrait, sex, role, given)] as const;
});

/** Every hero's look, by portrait id. */
export const HERO_LOOKS = new Map([...ordinary('male'), ...ordinary('female'), ...famous]);
