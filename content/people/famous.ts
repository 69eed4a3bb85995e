/*
 * Holds the hand-picked looks of famous heroes as lists of partial looks, keyed by hero name.
 * Small helpers build the pieces: one for the face, some for clothing and weapon, one for the
 * scene behind, with shared constants for common variations. heroes.ts merges a list from left to
 * right with Object.assign, so when two pieces set the same key the later one wins and the order
 * inside a list matters. Keys that no piece sets are left to lookByRole and lookOf. A test
 * requires each name here to exist in FAMOUS_HEROES.
 */
import { hue } from '../paint/paint';
import { HAIR, type Look, SKIN } from './Look';

/**
 * Unpacked so that the table can write green instead of hue.green. The colours end up in plain
 * string parameters, so a hex literal works in their place too.
 */
const { red, wine, orange, yellow, green, jade, teal, sky, blue, navy, purple, pink } = hue;
/**
 * Metals such as gold and iron are passed to armed as the plate. trimOf in helmets.ts compares the
 * plate with hue.gold itself, so a similar hex string would not get the paler trim.
 */
const { white, black, gold, silver, iron, bronze, leather } = hue;

/**
 * A key that is absent leaves earlier choices alone when pieces are merged, but a key that is
 * present overwrites them, even when its value is undefined.
 */
type Traits = Partial<Look>;

/**
 * The beard decides the age: 'none' gives 'young', any other gives 'grown'. Since more is spread
 * last it can replace these defaults: face('gaunt', 'proud', 'long', GREYING) starts as 'grown'
 * and ends as 'old' with grey hair. Beard, age and skin are set on every call, so an entry that
 * should leave them open uses a plain object such as { mood: 'spirited', hair: HAIR.brown }
 * instead.
 */
const face = (jaw: Look['jaw'], mood: Look['mood'], beard: Look['beard'], more: Traits = {}): Traits => ({
  jaw,
  mood,
  beard,
  age: beard === 'none' ? 'young' : 'grown',
  skin: SKIN.light,
  ...more,
});

/**
 * The weapon key is there on purpose although it is undefined. Object.assign and object spread
 * copy it like any other value, so it displaces a weapon that lookByRole picked from the role,
 * such as an archer's bow. A robed hero who does carry something needs a later piece, as with
 * FANNED or { weapon: 'sword' }.
 */
const robed = (headgear: Look['headgear'], cloth: string, accent: string): Traits => ({
  headgear,
  cloth,
  accent,
  dress: 'robe',
  weapon: undefined,
});

/**
 * Takes the same arguments as robed and keeps its undefined weapon; dress comes after the spread
 * so that 'gown' replaces 'robe'. gowned('phoenix', blue, sky) gives headgear 'phoenix', blue
 * cloth, sky accent, dress 'gown' and no weapon.
 */
const gowned: typeof robed = (...attire) => ({ ...robed(...attire), dress: 'gown' });

/**
 * No return type is declared, so 'armour' needs as const: it would otherwise widen to string and
 * the result would no longer fit Traits. Heroes with neighbouring portrait ids must not share both
 * headgear and cloth, which a test checks, so look at the neighbours before changing either
 * argument.
 */
const armed = (headgear: Look['headgear'], cloth: string, accent: string, plate: string, weapon: Look['weapon']) => ({
  dress: 'armour' as const,
  ...{ headgear, cloth, accent, plate, weapon },
});

/**
 * The scene and its sky colour are set together, and no other helper touches them, so this piece
 * may stand anywhere in a list. An entry without it leaves both open.
 */
const before = (scenery: Look['scenery'], color: string): Traits => ({ scenery, sky: color });

/**
 * Changes only the dress, so it has to follow armed, which sets 'armour'; placed earlier it would
 * be overwritten. The { dress: 'pelt' } and { dress: 'cuirass' } pieces depend on the same order.
 */
const MANTLED: Traits = { dress: 'mantled' };
/**
 * Has to come after robed, whose undefined weapon would otherwise wipe out the fan.
 */
const FANNED: Traits = { weapon: 'fan' };
/**
 * Given to face as its last argument, where 'old' replaces the 'grown' that a beard brings.
 */
const AGED: Traits = { age: 'old', hair: HAIR.white };
/**
 * Differs from AGED in hair colour alone; both are 'old', so forelocks draws nothing for either.
 */
const GREYING: Traits = { age: 'old', hair: HAIR.grey };
/**
 * face accepts one object of extras, so a hero who also has a scar spreads this one: { ...SWARTHY,
 * mark: 'scar' } builds a new object and leaves the shared constant unchanged.
 */
const SWARTHY: Traits = { skin: SKIN.dark, breadth: 1.08 };
/**
 * Leaves breadth open, unlike SWARTHY; a hero who needs both adds it, as { ...TANNED, breadth: 1.1
 * } does.
 */
const TANNED: Traits = { skin: SKIN.tanned };

/** How legend and the stage show the great names. What is not said here is left to the generator. */
export const FAMOUS_LOOKS: Record<string, Traits[]> = {
  刘备: [
    face('oval', 'kind', 'goatee'),
    armed('coronet', green, red, gold, 'sword'),
    MANTLED,
    before('blossoms', '#c99a58'),
  ],
  关羽: [
    face('square', 'proud', 'long', { skin: SKIN.red, hair: HAIR.black }),
    armed('kerchief', green, red, gold, 'glaive'),
    MANTLED,
    before('moon', '#a08a4c'),
  ],
  张飞: [
    face('round', 'fierce', 'bristling', SWARTHY),
    armed('kerchief', black, red, iron, 'serpent'),
    before('flames', '#b0503a'),
  ],
  赵云: [
    face('youthful', 'spirited', 'none'),
    armed('wingedHelmet', blue, white, silver, 'spear'),
    before('banners', '#5c96c0'),
  ],
  诸葛亮: [face('oval', 'calm', 'wisps'), robed('silkCap', white, navy), FANNED, before('moon', '#3f7a92')],
  马超: [
    face('youthful', 'stern', 'none'),
    armed('hornedHelmet', white, white, silver, 'spear'),
    before('peaks', '#c2703c'),
  ],
  黄忠: [face('square', 'stern', 'full', AGED), armed('helmet', orange, red, gold, 'bow'), before('peaks', '#4c8a6c')],
  庞统: [face('round', 'sly', 'moustache', TANNED), robed('rattanHat', leather, teal), before('waves', '#8c6aa4')],
  姜维: [
    face('youthful', 'spirited', 'none'),
    armed('headband', teal, green, silver, 'spear'),
    before('peaks', '#a09a62'),
  ],
  魏延: [face('gaunt', 'fierce', 'trimmed', TANNED), armed('hornedHelmet', wine, green, bronze, 'glaive')],
  法正: [face('gaunt', 'sly', 'goatee'), robed('courtCap', green, black)],
  黄月英: [{ hair: HAIR.auburn, mood: 'spirited' }, gowned('twinBuns', yellow, green), before('bamboo', '#4c8a6c')],
  严颜: [face('gaunt', 'proud', 'long', GREYING), armed('casque', green, red, iron, 'bow')],
  关平: [face('oval', 'calm', 'none'), armed('topknot', green, green, silver, 'sabre')],
  马岱: [face('oval', 'calm', 'moustache'), armed('furHat', teal, white, silver, 'sabre')],
  廖化: [face('gaunt', 'stern', 'trimmed', GREYING), armed('turban', green, yellow, iron, 'spear')],
  周仓: [face('square', 'fierce', 'bristling', SWARTHY), armed('rattanHat', navy, red, iron, 'glaive')],
  曹操: [
    face('gaunt', 'sly', 'trimmed'),
    armed('coronet', wine, red, black, 'sword'),
    MANTLED,
    before('waves', '#3a4a8c'),
  ],
  司马懿: [
    face('gaunt', 'sly', 'wisps', { skin: SKIN.fair, tilt: 5 }),
    robed('courtCap', purple, black),
    before('moon', '#4a3f6c'),
  ],
  郭嘉: [face('gaunt', 'calm', 'none', { skin: SKIN.fair }), robed('topknot', sky, navy), before('bamboo', '#5a6aa0')],
  张辽: [
    face('oval', 'stern', 'moustache'),
    armed('wingedHelmet', navy, blue, iron, 'halberd'),
    before('banners', '#c08a4a'),
  ],
  夏侯惇: [
    face('square', 'stern', 'trimmed', { mark: 'patch', facesLeft: true }),
    armed('topknot', blue, red, black, 'sabre'),
    before('flames', '#5a5f8c'),
  ],
  典韦: [
    face('square', 'fierce', 'bristling', { ...SWARTHY, mark: 'scar' }),
    armed('headband', orange, yellow, black, 'halberd'),
  ],
  许褚: [face('round', 'stern', 'moustache', { breadth: 1.16 }), armed('casque', blue, red, bronze, 'axe')],
  夏侯渊: [face('round', 'proud', 'trimmed'), armed('helmet', navy, blue, bronze, 'bow')],
  荀彧: [face('oval', 'kind', 'goatee'), robed('courtCap', blue, white), before('bamboo', '#a09a62')],
  徐晃: [face('square', 'calm', 'goatee'), armed('kerchief', white, blue, iron, 'axe')],
  张郃: [face('gaunt', 'proud', 'goatee'), armed('wingedHelmet', purple, purple, silver, 'spear')],
  于禁: [face('gaunt', 'stern', 'wisps'), armed('helmet', navy, white, iron, 'bow')],
  曹仁: [face('square', 'calm', 'full'), armed('hornedHelmet', blue, blue, iron, 'glaive')],
  甄宓: [gowned('phoenix', blue, sky), before('waves', '#6a8cc0')],
  周瑜: [
    face('youthful', 'spirited', 'none', { skin: SKIN.fair }),
    armed('coronet', red, red, silver, 'sword'),
    MANTLED,
    before('flames', '#3f4f8c'),
  ],
  孙权: [
    face('square', 'calm', 'trimmed', { hair: '#5c2c4a', iris: '#2f9a78' }),
    robed('crown', red, black),
    before('waves', '#4b8794'),
  ],
  孙策: [
    face('oval', 'spirited', 'none', { skin: SKIN.warm }),
    armed('headband', red, red, gold, 'spear'),
    before('waves', '#4a6fa8'),
  ],
  陆逊: [
    face('youthful', 'calm', 'none'),
    robed('silkCap', white, red),
    { weapon: 'sword' },
    before('flames', '#8c5a4a'),
  ],
  太史慈: [face('oval', 'stern', 'wisps'), armed('helmet', red, white, bronze, 'bow')],
  甘宁: [
    face('gaunt', 'sly', 'none', { ...TANNED, mark: 'scar' }),
    armed('headband', teal, yellow, bronze, 'sabre'),
    before('waves', '#3f7a92'),
  ],
  吕蒙: [
    face('square', 'calm', 'trimmed'),
    armed('topknot', white, red, iron, 'sword'),
    MANTLED,
    before('waves', '#5a6aa0'),
  ],
  鲁肃: [face('round', 'kind', 'goatee'), robed('courtCap', orange, wine)],
  孙尚香: [
    { mood: 'spirited', hair: HAIR.brown },
    armed('ponytail', red, red, gold, 'bow'),
    before('blossoms', '#4b8794'),
  ],
  黄盖: [
    face('square', 'fierce', 'full', GREYING),
    armed('headband', wine, red, iron, 'sabre'),
    before('flames', '#4a5f9c'),
  ],
  周泰: [face('gaunt', 'stern', 'moustache', { ...TANNED, mark: 'scar' }), armed('helmet', black, red, black, 'sabre')],
  大乔: [gowned('highBun', red, pink), before('blossoms', '#7fa08c')],
  小乔: [{ mood: 'merry', jaw: 'soft' }, gowned('twinBuns', pink, jade), before('blossoms', '#6a9cc8')],
  程普: [face('oval', 'calm', 'full', GREYING), armed('wingedHelmet', red, red, iron, 'serpent')],
  吕布: [
    face('youthful', 'stern', 'none', { skin: SKIN.warm }),
    armed('pheasant', red, red, gold, 'halberd'),
    before('flames', '#5a2f5c'),
  ],
  貂蝉: [
    { mood: 'demure', jaw: 'fine', mark: 'plumBlossom', tilt: -6, hair: HAIR.black },
    gowned('loops', pink, purple),
    before('moon', '#5a4a9c'),
  ],
  贾诩: [face('gaunt', 'sly', 'wisps', GREYING), robed('silkCap', black, purple), FANNED],
  董卓: [
    face('round', 'fierce', 'full', { breadth: 1.18, skin: SKIN.warm }),
    robed('crown', purple, wine),
    before('flames', '#6c3a3a'),
  ],
  袁绍: [
    face('oval', 'proud', 'goatee'),
    armed('wingedHelmet', yellow, red, gold, 'sword'),
    MANTLED,
    before('banners', '#8c6aa4'),
  ],
  张角: [face('gaunt', 'fierce', 'long', GREYING), robed('turban', yellow, yellow), before('moon', '#5a4a6c')],
  颜良: [face('square', 'fierce', 'full'), armed('helmet', yellow, red, bronze, 'glaive')],
  文丑: [face('round', 'fierce', 'bristling', TANNED), armed('hornedHelmet', navy, yellow, black, 'spear')],
  华雄: [face('square', 'fierce', 'trimmed', TANNED), armed('furHat', wine, red, black, 'glaive')],
  公孙瓒: [face('oval', 'proud', 'moustache'), armed('helmet', white, white, silver, 'spear')],
  孟获: [
    face('round', 'fierce', 'bristling', { ...TANNED, breadth: 1.1 }),
    armed('buffaloHorns', orange, teal, gold, 'axe'),
    { dress: 'pelt' },
    before('bamboo', '#4c8a4c'),
  ],
  祝融: [
    { skin: SKIN.warm, mood: 'spirited', hair: HAIR.auburn },
    armed('ponytail', red, orange, bronze, 'spear'),
    { dress: 'pelt' },
    before('flames', '#4c7a5c'),
  ],
  蔡文姬: [gowned('highBun', white, teal), before('peaks', '#b09a70')],
  管亥: [
    face('square', 'fierce', 'trimmed', TANNED),
    armed('turban', leather, yellow, iron, 'sabre'),
    { dress: 'cuirass' },
  ],
};
