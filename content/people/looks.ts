/*
 * Builds the full look of a person from a number, a kind and any fixed traits. Each kind offers
 * its own lists: some traits are taken by the number's remainder, others by dice named after the
 * number. Beard is settled first because age can depend on it, and age in turn steers jaw and
 * hair. Fixed traits are laid over the result at the end, so they may hold values that the kind's
 * lists don't offer.
 */
import { hue } from '../paint/paint';
import { random } from '../pipeline/random';
import { HAIR, type Look, SKIN } from './Look';

/**
 * The traits whose choices depend on the kind. An undefined among the weapons is a choice like any
 * other and leaves the person unarmed.
 */
type Choices = {
  [Key in 'jaw' | 'skin' | 'mood' | 'beard' | 'headgear' | 'dress' | 'scenery' | 'weapon']: Look[Key][];
};

/**
 * Where dice choose, a repeated entry raises its chance: two of a warrior's five jaws are square.
 * Beard and headgear go by position instead, so their order counts. Within a kind the lengths of
 * those two lists share no factor, which keeps pairs from recurring early: a warrior's 6 beards
 * and 7 kinds of headgear give 42 pairs before the first returns.
 */
const KINDS = {
  warrior: {
    jaw: ['square', 'oval', 'round', 'square', 'gaunt'],
    skin: [SKIN.light, SKIN.warm, SKIN.tanned, SKIN.warm, SKIN.dark],
    mood: ['stern', 'fierce', 'proud', 'calm', 'stern'],
    beard: ['trimmed', 'none', 'full', 'moustache', 'bristling', 'goatee'],
    headgear: ['helmet', 'headband', 'wingedHelmet', 'kerchief', 'hornedHelmet', 'coronet', 'casque'],
    dress: ['armour', 'mantled', 'armour'],
    scenery: ['banners', 'peaks', 'flames', 'moon', 'waves'],
    weapon: ['spear', 'glaive', 'halberd', 'axe', 'sword', undefined],
  },
  scholar: {
    jaw: ['oval', 'gaunt', 'oval', 'round'],
    skin: [SKIN.fair, SKIN.light, SKIN.warm],
    mood: ['calm', 'sly', 'kind', 'proud'],
    beard: ['wisps', 'goatee', 'none', 'long', 'moustache', 'trimmed'],
    headgear: ['courtCap', 'topknot', 'silkCap', 'coronet', 'kerchief'],
    dress: ['robe'],
    scenery: ['bamboo', 'moon', 'peaks', 'waves'],
    weapon: [undefined],
  },
  rogue: {
    jaw: ['square', 'round', 'gaunt'],
    skin: [SKIN.light, SKIN.warm, SKIN.tanned],
    mood: ['fierce', 'sly', 'stern'],
    beard: ['bristling', 'trimmed', 'moustache', 'full'],
    headgear: ['turban', 'furHat', 'headband'],
    dress: ['pelt', 'cuirass'],
    scenery: ['flames', 'peaks', 'moon'],
    weapon: ['sabre', 'axe'],
  },
  lady: {
    jaw: ['fine', 'soft'],
    skin: [SKIN.fair, SKIN.fair, SKIN.light],
    mood: ['gentle', 'demure', 'merry'],
    beard: ['none'],
    headgear: ['highBun', 'twinBuns', 'loops', 'ponytail', 'phoenix'],
    dress: ['gown'],
    scenery: ['blossoms', 'moon', 'blossoms', 'bamboo'],
    weapon: [undefined],
  },
} satisfies Record<string, Choices>;

/**
 * Follows the keys of the table, which `satisfies` checks without widening them to string.
 */
export type Kind = keyof typeof KINDS;

/**
 * These replace the kind's own jaws for a young man; a young woman keeps those of her kind.
 */
const YOUNG_JAWS = ['youthful', 'oval'] as const;
const ADORNMENTS = ['plumBlossom', 'cinnabar', 'mole'] as const;

/** Colours that go together. Their number is prime, so they fall in step with no other list of choices. */
const LIVERIES: Pick<Look, 'cloth' | 'accent' | 'sky'>[] = [
  { cloth: hue.red, accent: hue.navy, sky: '#4b8794' },
  { cloth: hue.blue, accent: hue.white, sky: '#c08a4a' },
  { cloth: hue.green, accent: hue.orange, sky: '#b0654a' },
  { cloth: hue.purple, accent: hue.yellow, sky: '#5c86b0' },
  { cloth: hue.white, accent: hue.blue, sky: '#4c8a6c' },
  { cloth: hue.wine, accent: hue.orange, sky: '#a09a62' },
  { cloth: hue.teal, accent: hue.red, sky: '#8c6aa4' },
  { cloth: hue.black, accent: hue.red, sky: '#c2703c' },
  { cloth: hue.orange, accent: hue.teal, sky: '#4a5f9c' },
  { cloth: hue.navy, accent: hue.red, sky: '#7fa08c' },
  { cloth: hue.leather, accent: hue.green, sky: '#7490a8' },
];

/**
 * The look of person number `id`. Headgear, beard and colours go round in turn, so neighbours never share them; the
 * rest is left to chance. Whatever is `given` holds.
 */
export function lookOf(id: number, kind: Kind, given: Partial<Look> = {}): Look {
  const dice = random(`look ${id}`);
  // Warrior number 7 gets beard 7 % 6 = 1, none; headgear 7 % 7 = 0, the helmet; and livery 7 % 11
  // = 7, black with red. A negative remainder finds nothing at its index, so dice choose instead.
  const inTurn = <T>(choices: readonly T[]) => choices[id % choices.length] ?? dice.pick(choices);
  const choices: Choices = KINDS[kind];
  const female = kind === 'lady';
  const beard = given.beard ?? inTurn(choices.beard);
  // Without a given age, a beardless person is young and one bearded person in five is old.
  const age =
    given.age ?? (beard === 'none' ? 'young' : dice.pick(['grown', 'grown', 'grown', 'grown', 'old'] as const));

  // `given` is spread last so that it wins over what was chosen. A key that is present but
  // undefined wins too, so leave out any trait that should be chosen here. Women go through three
  // marks and then none: number 8 has 8 % 4 = 0, the plum blossom, and number 11 has none.
  return {
    female,
    beard,
    age,
    headgear: inTurn(choices.headgear),
    ...inTurn(LIVERIES),
    jaw: dice.pick(age === 'young' && !female ? YOUNG_JAWS : choices.jaw),
    mark: female ? [...ADORNMENTS, undefined][id % (ADORNMENTS.length + 1)] : undefined,
    skin: dice.pick(choices.skin),
    hair: dice.pick(age === 'old' ? [HAIR.grey, HAIR.white] : [HAIR.black, HAIR.black, HAIR.brown]),
    iris: dice.pick(['#6b3f1f', '#4a2c1a', '#80552a']),
    mood: dice.pick(choices.mood),
    dress: dice.pick(choices.dress),
    plate: dice.pick([hue.iron, hue.silver, hue.bronze, hue.black, hue.iron]),
    weapon: choices.weapon[dice.int(0, choices.weapon.length - 1)],
    scenery: dice.pick(choices.scenery),
    breadth: female ? 0.97 : dice.range(0.95, 1.07),
    tilt: dice.int(-4, 4),
    facesLeft: dice.chance(0.4),
    ...given,
  };
}
