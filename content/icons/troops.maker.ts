/*
 * Turns each row of the troop table into three pictures: a medal, a portrait with that medal in
 * front, and a half-length figure. The row's arm, tier and host decide the uniform, face, weapon
 * and gear. The uniform is used twice, for the soldier's look and for the colours of the gear, so
 * the two match. The gear then goes into the medal and, except for archers, into the foreground of
 * the half-length.
 */
import { repeat } from '../art/svg';
import { star } from '../paint/curves';
import { hue, placed, solid } from '../paint/paint';
import { type Weapon, weapon } from '../paint/weapons';
import { HAIR, type Look, SKIN } from '../people/Look';
import { lookOf } from '../people/looks';
import { halfLength, portrait } from '../people/portrait';
import { maker } from '../pipeline/maker';
import { TROOPS, type Troop } from '../tables/troops';
import { ARMS } from './arms';
import { horse } from './beasts';
import { icon, medal } from './icon';
import { ballista, catapult, shield } from './objects';

/**
 * Matched against the troop's id, so this outfit goes to a single troop whatever its tier.
 */
const RATTAN_TROOP = 21;
/**
 * Ids of the machines drawn as catapults; other troops of that arm get a ballista.
 */
const STONE_THROWERS = [8, 16];

/**
 * Keys are hosts, except that levy and regular split the host 'regular' by tier. Those two leave
 * out cloth because uniformOf fills it in from the arm. With `satisfies` the keys stay literal, so
 * a lookup by host is checked by the compiler.
 */
const UNIFORMS = {
  levy: { headgear: 'kerchief', dress: 'cuirass', plate: hue.leather, accent: hue.red, sky: '#7fa08c' },
  regular: { headgear: 'casque', dress: 'armour', plate: hue.iron, accent: hue.red, sky: '#c08a4a' },
  turban: {
    headgear: 'turban',
    dress: 'cuirass',
    plate: hue.wood,
    cloth: hue.straw,
    accent: hue.yellow,
    sky: '#6a6a8c',
  },
  bandit: { headgear: 'headband', dress: 'pelt', plate: hue.iron, cloth: hue.black, accent: hue.wine, sky: '#6a8a5c' },
  garrison: {
    headgear: 'helmet',
    dress: 'armour',
    plate: hue.gold,
    cloth: hue.purple,
    accent: hue.red,
    sky: '#a8503c',
  },
} satisfies Record<string, Partial<Look>>;

/** Each arm's men have a face of their own, the recruit's and the veteran's. */
const FACES: Partial<Record<Troop['arm'], readonly Partial<Look>[]>> = {
  infantry: [
    { jaw: 'square', mood: 'stern', beard: 'none', skin: SKIN.warm },
    { jaw: 'square', mood: 'fierce', beard: 'bristling', skin: SKIN.tanned },
  ],
  cavalry: [
    { jaw: 'oval', mood: 'proud', beard: 'moustache', skin: SKIN.tanned, headgear: 'furHat' },
    { jaw: 'oval', mood: 'proud', beard: 'trimmed', skin: SKIN.light, headgear: 'wingedHelmet' },
  ],
  archers: [
    { jaw: 'youthful', mood: 'calm', beard: 'none', skin: SKIN.light, headgear: 'headband', age: 'young' },
    { jaw: 'gaunt', mood: 'stern', beard: 'goatee', skin: SKIN.warm, headgear: 'helmet' },
  ],
  machines: [
    { jaw: 'round', mood: 'kind', beard: 'goatee', skin: SKIN.warm, headgear: 'topknot' },
    { jaw: 'round', mood: 'stern', beard: 'full', skin: SKIN.dark, hair: HAIR.grey },
  ],
};

/** The player's own troops wear the colour of their arm. */
function uniformOf({ host, tier, arm }: Troop) {
  if (host !== 'regular') return UNIFORMS[host];
  return { ...UNIFORMS[tier > 1 ? 'regular' : 'levy'], cloth: ARMS[arm].color };
}

/**
 * A crossbow needs the regular host and a tier above 1, and gear tests for that result, so a
 * change here also changes the archers' medals. Machines give undefined.
 */
function weaponOf({ arm, tier, host }: Troop): Weapon | undefined {
  const byArm = {
    infantry: tier > 1 ? 'halberd' : 'sabre',
    archers: host === 'regular' && tier > 1 ? 'crossbow' : 'bow',
    cavalry: 'spear',
    machines: undefined,
    retinue: 'glaive',
  } as const;
  return byArm[arm];
}

/**
 * Later spreads win, so the order matters: uniform, rattan outfit, age, then face. A regular
 * archer of tier 1 starts with the levy's kerchief and 'grown', and the face turns these into a
 * headband and 'young'. Infantry faces name no headgear, so they keep the uniform's. A condition
 * that is false spreads nothing, and an arm without faces simply adds none.
 */
function soldier(troop: Troop): Look {
  const rattan: Partial<Look> = { headgear: 'rattanHat', dress: 'cuirass', plate: hue.straw, cloth: hue.green };
  return lookOf(troop.id, troop.host === 'bandit' ? 'rogue' : 'warrior', {
    ...uniformOf(troop),
    ...(troop.id === RATTAN_TROOP && rattan),
    age: 'grown',
    ...(troop.host === 'regular' && FACES[troop.arm]?.[troop.tier > 1 ? 1 : 0]),
    weapon: weaponOf(troop),
    scenery: 'banners',
    facesLeft: false,
  });
}

/** What tells the arm at a glance: the shield, the mount or the engine. */
function gear(troop: Troop): string {
  const { cloth, plate } = uniformOf(troop);
  if (troop.arm === 'machines') return STONE_THROWERS.includes(troop.id) ? catapult(cloth) : ballista(cloth);
  if (troop.arm === 'cavalry') return troop.tier > 1 ? horse(hue.white, plate) : horse();
  // Machines and cavalry have returned by now, so what is left is archers, infantry and the
  // retinue.
  if (weaponOf(troop) === 'crossbow') return placed(0, 4, 0.82, weapon('crossbow'), -40);
  return troop.arm === 'infantry' ? shield(cloth) : ARMS[troop.arm].device;
}

/**
 * Subtracting (tier - 1) / 2 centres the row: tier 3 puts its stars at x -25, 0 and 25, and tier 1
 * has one at 0.
 */
const tierStars = ({ tier }: Troop) =>
  repeat(tier, (index) => solid(star([(index - (tier - 1) / 2) * 25, 49], 5, 14, 6.5), '#ffe25a'));

export default maker(async (out) => {
  // flatMap puts the three promises of a troop straight into the list; nested arrays of them would
  // not be awaited.
  await Promise.all(
    TROOPS.flatMap((troop) => {
      const mark = medal(ARMS[troop.arm].color, gear(troop)) + tierStars(troop);
      // Archers get no foreground piece here, since their bow or crossbow already comes with the
      // soldier's look.
      const carried = troop.arm === 'archers' ? '' : placed(-70, 212, 2, gear(troop));
      return [
        out.picture(`icon/troop_icon/${troop.id}`, icon(mark)),
        out.picture(
          `icon/bingzhong_icon/${troop.id}`,
          portrait(soldier(troop), { pixels: 256, foreground: placed(-86, 96, 1.05, mark) }),
        ),
        out.picture(
          `icon/bingzhong_half_icon/${troop.id}`,
          halfLength(soldier(troop), { pixels: 400, foreground: carried }),
        ),
      ];
    }),
  );
});
