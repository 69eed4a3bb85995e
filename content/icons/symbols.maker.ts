/*
 * Draws the symbols for money, technologies, weather, queues, buffs, city effects, battles,
 * recharge offers and troop types, and writes each group under its own prefix. Some groups are
 * keyed by protocol constants, whose values become the icon ids. Others are plain lists, where the
 * position decides the id and `numbered` turns it into a key. Drawings that recur are made once at
 * the top and shared as strings, both bare and inside medals.
 */
import {
  BattleConstants as Battle,
  BuffConstants as Buff,
  CityConstants as City,
  ResourceConstants as Resource,
} from '@/protocol/constants';
import { hue, placed, sparkle } from '../paint/paint';
import { weapon } from '../paint/weapons';
import { maker } from '../pipeline/maker';
import { join } from '../pipeline/svg';
import { ARMS } from './arms';
import { woodenOx } from './beasts';
import { badged, glyph, graded, medal, writeIcons } from './icon';
import { crossed, drum, gatehouse, gourd, mallet, shield, tally, villagers } from './objects';
import { chest, coin, coins, heap, ingot, seal, sheaf } from './wealth';
import { WEATHER } from './weather';
import { book, edict, pennant, rosette, scroll, slips, tablet, trigrams } from './writings';

const { red, green, blue, purple, teal, orange, gold, silver, wine } = hue;

/**
 * This and the drawings after it are reused, so an edit reaches several groups. The hammer, for
 * one, is both the building queue's icon and the device of a buff's medal.
 */
const HAMMER = mallet();
const STUDY = slips(blue, '格物');
const LEVY = pennant(red, '兵');
const HERBS = glyph('herbs-bundle', '#8fd468');
const ATTACK = crossed('sword');
const DEFENCE = shield(blue);
const LIFE = glyph('hearts', '#f0483c');
const CAMP = crossed('sabre') + placed(6, -4, 0.8, pennant(hue.black, '寇'));

/**
 * Computed keys turn each constant's value into the icon id, so two constants of equal value would
 * leave only the later drawing. The pictures test asks for one entry per `TYPE_` constant. Silver
 * and gold share a shape, and gold has a sparkle besides its colour to tell it apart.
 */
const MONEY = {
  [Resource.TYPE_COPPER]: coins(),
  [Resource.TYPE_FOOD]: sheaf(),
  [Resource.TYPE_SILVER]: placed(0, 2, 1.04, ingot(silver)),
  [Resource.TYPE_GOLD]: placed(0, 2, 1.04, ingot(gold)) + sparkle(30, -32, 14),
  [Resource.TYPE_LEGIONMOENY]: placed(0, 0, 1.12, coin(hue.jade)),
  [Resource.TYPE_TECH]: STUDY,
  [Resource.TYPE_PEOPLE]: villagers(),
  [Resource.TYPE_EXP]: book(green, '经验'),
  [Resource.TYPE_CONTRIBUTION]: rosette(wine, '功'),
  [Resource.TYPE_HONOR]: rosette(purple, '望'),
};

/**
 * The arm's own medal, with the quality improved shown at 0.46 on the lower right corner.
 */
const speciality = (arm: keyof typeof ARMS, quality: string) =>
  badged(medal(ARMS[arm].color, ARMS[arm].device), quality);
/**
 * Unlike the shield and the heart, the swords bring a disc of their own, so as a badge they lie on
 * black and not straight on the arm's device.
 */
const EDGE = medal(hue.black, ATTACK);

/** By type, in the order of the text table "tech". */
const TECHS = [
  medal(green, sheaf()),
  medal(teal, coins()),
  medal(blue, gatehouse(teal)),
  medal(teal, LEVY),
  medal(green, glyph('boots', '#e0c088')),
  medal(wine, tally(gold)),
  medal(orange, glyph('anvil-impact', silver)),
  medal(red, ATTACK),
  medal(green, LIFE),
  medal(teal, DEFENCE),
  speciality('infantry', DEFENCE),
  speciality('cavalry', EDGE),
  speciality('archers', EDGE),
  speciality('machines', EDGE),
  speciality('machines', DEFENCE),
  speciality('machines', LIFE),
  speciality('cavalry', DEFENCE),
  speciality('cavalry', LIFE),
  speciality('archers', DEFENCE),
  speciality('archers', LIFE),
  speciality('infantry', EDGE),
  speciality('infantry', LIFE),
  medal(teal, gourd(orange)),
  medal(purple, STUDY),
  medal(blue, woodenOx()),
  medal(wine, glyph('rally-the-troops', gold)),
];

/** From 0: marches, building, recruitment and research. */
const QUEUES = [ATTACK, HAMMER, LEVY, STUDY];

/**
 * The pictures test asks for a drawing for each constant that begins with `FIEF_` or `PLAYER_`.
 * The two silence buffs look the same, which that test allows: it compares only items and
 * equipment with one another.
 */
const BUFFS = {
  [Buff.FIEF_INCREASE_CONSTRUCT_LIMIT]: medal(blue, HAMMER),
  [Buff.FIEF_INCREASE_COPPER_PRODUCE]: medal(teal, coins()),
  [Buff.FIEF_INCREASE_FOOD_PRODUCE]: medal(green, sheaf()),
  [Buff.PLAYER_FIEF_NO_WAR]: medal(teal, tablet(hue.wood, '免战')),
  [Buff.PLAYER_INCREASE_ATTACK]: medal(orange, drum(red)),
  [Buff.PLAYER_INCREASE_DEFEND]: medal(blue, scroll(green, trigrams())),
  [Buff.PLAYER_INCREASE_BATTLE_GAIN]: medal(purple, chest(red, gold)),
  [Buff.PLAYER_INCREASE_BATTLE_EXP]: medal(green, book(blue, '兵法')),
  [Buff.PLAYER_KEEP_SILENCE]: medal(hue.iron, tablet(hue.black, '禁言')),
  [Buff.PLAYER_KEEP_SILENCE_NOT_KNOW]: medal(hue.iron, tablet(hue.black, '禁言')),
  [Buff.PLAYER_BE_REFUSE_LOGIN]: medal(hue.iron, glyph('padlock', silver)),
  [Buff.PLAYER_FRESH_MAN]: medal(green, shield(teal)),
  [Buff.PLAYER_CAPTIVE_RATE]: medal(wine, glyph('manacles', silver)),
  [Buff.PLAYER_DESTROY_FIEF_BUILDING]: medal(red, badged(gatehouse(hue.black), glyph('flame', orange, 140))),
  [Buff.PLAYER_ROB_FIEF_RESORUCE]: medal(purple, woodenOx()),
};

/**
 * A new `EFFECT_TYPE_` constant needs a row here, or the pictures test will report its path as
 * absent.
 */
const CITY_EFFECTS = {
  [City.EFFECT_TYPE_COPPER]: medal(teal, coins()),
  [City.EFFECT_TYPE_FOOD]: medal(green, sheaf()),
  [City.EFFECT_TYPE_TROOP]: medal(blue, LEVY),
  [City.EFFECT_TYPE_TECH]: medal(purple, STUDY),
  [City.EFFECT_TYPE_INJURE]: medal(wine, HERBS),
  [City.EFFECT_TYPE_TECHSPEED]: medal(purple, glyph('sands-of-time', gold)),
};

/**
 * The seven medals from here to the arena serve both the campaign menu and the fight types, so an
 * edit changes the picture in both places.
 */
const LADDER = medal(teal, drum(red));
const BANDITS = medal(orange, CAMP);
/**
 * The flame is drawn at 140 because it is shrunk twice, by 0.46 as a badge and by 0.78 in the
 * medal, and ends up about 50 units wide.
 */
const RAID = medal(hue.navy, badged(chest(hue.wood, gold), glyph('flame', orange, 140)));
const FIELD = medal(green, placed(10, 0, 0.85, weapon('spear'), 24) + placed(-8, 4, 0.9, sheaf()));
const SIEGE = medal(red, gatehouse(hue.navy));
const DUEL = medal(purple, ATTACK);
const ARENA = medal(blue, crossed('halberd'));

/** From 1, as the campaign menu numbers them; the last is internal affairs. */
const BATTLE_TARGETS = [LADDER, BANDITS, RAID, FIELD, SIEGE, DUEL, ARENA, medal(teal, edict(red, '内政'))];

/**
 * Keyed by constant, so the order of rows is free here, unlike in the list of battle targets
 * above, where moving an entry changes its number.
 */
const FIGHT_TYPES = {
  [Battle.TYPE_BATTLE_RESOURCE_FIELD]: FIELD,
  [Battle.TYPE_BATTLE_RESOURCE_POINT]: medal(green, coins()),
  [Battle.TYPE_BATTLE_LIST_NPC]: BANDITS,
  [Battle.TYPE_BATTLE_FIEF]: RAID,
  [Battle.TYPE_BATTLE_SWEEP_NPC]: medal(wine, crossed('sabre')),
  [Battle.TYPE_BATTLE_CITY]: SIEGE,
  [Battle.TYPE_BATTLE_EXER]: LADDER,
  [Battle.TYPE_BATTLE_ATHLETIC]: ARENA,
  [Battle.TYPE_BATTLE_TOWER]: medal(blue, glyph('pagoda', gold)),
  [Battle.TYPE_BATTLE_CREATE_NATION_NPC]: medal(wine, seal(hue.jade)),
  [Battle.TYPE_BATTLE_CREATE_NATION_PLAYER]: medal(red, seal(gold)),
  [Battle.TYPE_BATTLE_LEGION]: medal(blue, pennant(red, '盟')),
  [Battle.TYPE_BATTLE_PVP]: DUEL,
  [Battle.TYPE_BATTLE_NATION_FIGHT]: medal(orange, pennant(wine, '国')),
};

const GOLD = ingot(gold);
/**
 * Draws the three larger offers. The middle ingot is listed last and set lower, 38 against 30, so
 * it lies over the two beside it. These offers are then graded 5, which adds the glow, the star
 * and two sparkles; the three smaller ones are graded 1 and get no shine.
 */
const hoard = (color: string) =>
  join(
    placed(0, -16, 0.86, chest(color, gold)),
    [-34, 34, 0].map((x) => placed(x, x ? 30 : 38, 0.46, GOLD)),
  );

/** From 0, the smallest offer. */
const RECHARGE = [
  placed(0, 4, 0.7, GOLD),
  heap(3, GOLD),
  heap(6, GOLD),
  hoard(hue.wood),
  hoard(red),
  hoard(purple),
].map((drawing, tier) => graded(tier < 3 ? 1 : 5, drawing));

/**
 * Ids follow position: with `first` at 1, the drawing at index 0 becomes `tech/1`. Inserting one
 * in the middle shifts the id of each that follows, so new drawings belong at the end unless the
 * game's numbering moves too.
 */
const numbered = (first: number, drawings: string[]) =>
  Object.fromEntries(drawings.map((drawing, index) => [first + index, drawing]));

export default maker(async (out) => {
  // The start passed to `numbered` must match the game's count: techs and battle targets begin at
  // 1, weather, queues and offers at 0. Battle targets and offers are written at 256 pixels, the
  // rest at the default 192. Troop types take their ids from the `type` of each arm and use the
  // same medal that lies under the specialities.
  await Promise.all([
    writeIcons(out, 'money_icon/', MONEY),
    writeIcons(out, 'tech/', numbered(1, TECHS)),
    writeIcons(out, 'weather/', numbered(0, WEATHER)),
    writeIcons(out, 'arraylist_icon/', numbered(0, QUEUES)),
    writeIcons(out, 'buff_half/', BUFFS),
    writeIcons(out, 'city_icon/city_effect_', CITY_EFFECTS),
    writeIcons(out, 'battletarget_icon/', numbered(1, BATTLE_TARGETS), 256),
    writeIcons(out, 'fighttype/', FIGHT_TYPES),
    writeIcons(out, 'recharge/gold_', numbered(0, RECHARGE), 256),
    writeIcons(
      out,
      'hero/type_',
      Object.fromEntries(Object.values(ARMS).map(({ type, color, device }) => [type, medal(color, device)])),
    ),
  ]);
});
