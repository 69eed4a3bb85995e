/*
 * Paints the activity pages' banners, tab icons, daily cards and sign-in marks, and one
 * half-length portrait. The tables hold finished drawings that are built while the module loads,
 * and the maker at the end writes them out under names formed from the tables' keys. The daily
 * cards are the exception: their table holds only a colour and a treasure, and the maker paints
 * the card around them.
 */
import { horse } from '../icons/beasts';
import { icon, writeIcons } from '../icons/icon';
import { crossed, gatehouse } from '../icons/objects';
import { chest, gift, heap, ingot, pouch, seal } from '../icons/wealth';
import { pennant, rosette } from '../icons/writings';
import { box } from '../paint/curves';
import { canvas, flat, haze, hue, placed, solid, sparkle } from '../paint/paint';
import { HERO_LOOKS } from '../people/heroes';
import { figure, halfLength } from '../people/portrait';
import { maker } from '../pipeline/maker';
import type { Shapes } from '../pipeline/svg';
import { FAMOUS_HEROES } from '../tables/heroes';
import { festiveSky, headline, hoard, lantern, stampMark } from './festive';

const PAGE_WIDTH = 1146;

/**
 * Goes from the name to a portrait number and from there to the look. An unknown name is looked up
 * as 0, and a number without a look throws. The tables below call this while the module loads, so
 * such a throw stops the module from loading.
 */
function lookOfHero(name: string) {
  const look = HERO_LOOKS.get(FAMOUS_HEROES.find((hero) => hero.name === name)?.portrait ?? 0);
  if (!look) throw new Error(`${name} is no famous hero`);
  return look;
}

const hero = (name: string, x: number, y: number, scale: number) => placed(x, y, scale, figure(lookOfHero(name)));

/**
 * Positions count from the picture's top left corner. The sky comes first and the shapes lie over
 * it in the order given. `sun` uses the same coordinates, so a glow can sit behind the main
 * subject: the first title has it at (860, 110) and its hoard at (870, 116).
 */
const painting = (width: number, height: number, color: string, sun: [number, number], ...shapes: Shapes[]) =>
  canvas({ left: 0, top: 0, width, height }, 1.25, festiveSky(width, height, color, sun), shapes);

/** The foot of a task's banner lies under its description. */
const taskBanner = (title: string, color: string, host: string, emblem: string) =>
  painting(
    PAGE_WIDTH,
    260,
    color,
    [900, 90],
    placed(730, 92, 1.25, emblem),
    hero(host, 950, 92, 0.58),
    headline(title, 300, 84, 108),
  );

/**
 * The keys end up in the picture names, title_1 to title_4.
 */
const TITLES = {
  1: painting(
    PAGE_WIDTH,
    220,
    hue.red,
    [860, 110],
    placed(660, 52, 0.7, lantern()),
    placed(1080, 66, 0.8, lantern()),
    placed(870, 116, 1.45, hoard(hue.red)),
    headline('每日充值', 310, 108, 116),
  ),
  2: taskBanner('平步青云', hue.blue, '诸葛亮', seal(hue.jade)),
  3: taskBanner('厉兵秣马', hue.teal, '赵云', horse(hue.white, hue.gold)),
  4: taskBanner('开疆拓土', hue.purple, '曹操', pennant(hue.red, '征')),
};

const TAB_ICONS = {
  heroes: rosette(hue.purple, '将'),
  0: gift(hue.red),
  1: heap(3, ingot(hue.gold)),
  2: seal(hue.jade),
  3: crossed('spear'),
  4: gatehouse(hue.red),
};

/**
 * The position in this list is the number in the picture's name, so a new order would give the
 * cards other names. Treasures are drawn around (0, 0) because the maker places them at 1.3 times
 * their size, which brings the pouch to 1.1 * 1.3 = 1.43.
 */
const DAILY_CARDS = [
  { color: hue.teal, treasure: placed(0, 0, 1.1, pouch(hue.red, '福')) },
  { color: hue.purple, treasure: placed(0, 0, 1.1, gift(hue.red)) },
  { color: hue.red, treasure: hoard(hue.wine) },
];

/**
 * The raised lid, the right side, the dark opening and the front share their corners. The front
 * runs from x = -54 to 34 and from y = -4 to 48, and the side starts on that edge at x = 34. A
 * change to one outline must be carried over to its neighbours.
 */
const openChest = () =>
  solid('M-32 -18L-26 -54L60 -54L56 -18Z', hue.wine) +
  solid('M34 -4L56 -18L56 28L34 48Z', hue.wine) +
  solid('M-54 -4L-32 -18L56 -18L34 -4Z', hue.black) +
  solid(box(-54, -4, 88, 52), hue.red, flat(box(-45, -4, 6, 52) + box(19, -4, 6, 52) + box(-54, -4, 88, 4), hue.gold));

/**
 * Among the famous heroes the middle one comes last and larger, 0.54 against 0.46, so that he
 * stands in front of the other two.
 */
const PICTURES = {
  'famous-heroes': painting(
    PAGE_WIDTH,
    220,
    hue.orange,
    [880, 90],
    hero('张飞', 730, 104, 0.46),
    hero('吕布', 1030, 104, 0.46),
    hero('关羽', 880, 92, 0.54),
    headline('名将现世', 310, 108, 116),
  ),
  'first-recharge': painting(
    PAGE_WIDTH,
    780,
    hue.red,
    [230, 300],
    placed(70, 80, 1, lantern()),
    placed(1090, 70, 0.9, lantern()),
    headline('首充豪礼', 750, 130, 140),
  ),
  'sign-in': painting(
    340,
    870,
    hue.red,
    [170, 300],
    placed(50, 60, 0.7, lantern()),
    placed(290, 80, 0.7, lantern()),
    hero('大乔', 170, 300, 0.95),
    haze(170, 640, 300, 110, hue.wine),
    placed(170, 600, 1.5, hoard(hue.red)),
    haze(170, 830, 320, 150, hue.ink, 0.9),
  ),
  chest: icon(chest(hue.red, hue.gold, sparkle(-36, -34, 12))),
  'chest-open': icon(openChest()),
  signed: icon(stampMark('已签')),
  claimed: icon(placed(0, 0, 1, stampMark('已领'), -14)),
};

export default maker(async (out) => {
  // Each drawing goes to a name of its own, so the order of writing does not matter. One failure
  // rejects the whole batch.
  await Promise.all([
    ...Object.entries(TITLES).map(([kind, drawing]) => out.picture(`icon/activity/title_${kind}`, drawing)),
    ...Object.entries(PICTURES).map(([name, drawing]) => out.picture(`activities/${name}`, drawing)),
    ...DAILY_CARDS.map(({ color, treasure }, index) =>
      out.picture(
        `icon/activity/daily_bg_${index}`,
        painting(356, 530, color, [178, 230], placed(178, 226, 1.3, treasure)),
      ),
    ),
    writeIcons(out, 'activity/icon_', TAB_ICONS),
    out.picture('icon/player_head/nan_-1', halfLength(lookOfHero('貂蝉'))),
  ]);
});
