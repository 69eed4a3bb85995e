/*
 * Turns an item into the drawing of its icon, as a string; writing it out is left to the caller.
 * An ordered table pairs patterns for item ids with drawing functions, and the first match is
 * given the colour of the item's grade. Small factories build the drawings that recur, such as a
 * lettered tablet or a chest with its contents on the corner. The result then passes through
 * `graded`, which adds shine from grade 4 up.
 */
import { shaded } from '../art/palette';
import { box } from '../paint/curves';
import { figures, gilded } from '../paint/lettering';
import { hue, metal, placed, solid, within } from '../paint/paint';
import { weapon } from '../paint/weapons';
import { lookOf } from '../people/looks';
import { figure } from '../people/portrait';
import type { Item } from '../tables/itemKinds';
import { woodenOx } from './beasts';
import { badged, glyph, gradeColor, graded } from './icon';
import { drum, gourd, jadeShard, keg, mallet, pill, spiritFlame, tally } from './objects';
import { chest, coins, crystals, gem, gift, heap, ingot, ore, pouch, sack, seal } from './wealth';
import { book, edict, pennant, scroll, slips, tablet, talisman, trigrams } from './writings';

/** Draws an item in the colour of its grade. */
type Draw = (color: string, item: Item) => string;

/**
 * Grades 1 and 2 get bronze, 3 gets silver, and 4 and above get gold.
 */
const fittings = ({ grade }: Item) => (grade > 3 ? hue.gold : grade > 2 ? hue.silver : hue.bronze);
/**
 * The blessing is a finished drawing, made once when the table is built. Only the talisman behind
 * it takes the colour of the item's grade.
 */
const charm =
  (text: string, blessing: string): Draw =>
  (color) =>
    badged(talisman(color, text), blessing);
const order =
  (text: string): Draw =>
  (color) =>
    tablet(color, text);
/**
 * Used in three ways: as a row of the table, as the chest under `holding`, and as the fallback for
 * an id that no row matches. A change here shows in all of them.
 */
const strongbox: Draw = (color, item) => chest(shaded(color, 0.15), fittings(item));
/**
 * The contents are shrunk to 0.46 by `badged` and set on the lower right corner, so they should be
 * drawn at full icon size.
 */
const holding =
  (contents: string): Draw =>
  (color, item) =>
    badged(strongbox(color, item), contents);

/** A hero's card, showing a face of that quality. */
function heroCard(color: string, { grade }: Item): string {
  // The cloth takes the card's colour, so the sitter changes with the grade in dress as well as in
  // looks.
  const sitter = lookOf(grade, 'warrior', { cloth: color, accent: hue.red, weapon: undefined, age: 'grown' });
  // The opening lies 7 units inside the card on each side: 84 less 70 across and 108 less 94 down
  // both leave 14. Change one box and the other must follow, or the frame becomes uneven.
  const opening = box(-35, -47, 70, 94, 4);
  const card = metal(box(-42, -54, 84, 108, 7), color);
  // A blank copy of the card is laid first, tilted the other way, so that it peeps out from
  // behind. In the front card the opening serves both as the clip for the figure and as the ground
  // painted behind it.
  return (
    placed(-8, 0, 0.94, card, -14) +
    placed(6, 0, 1, card + within(opening, solid(opening, shaded(color, 0.55)), placed(0, 0, 0.36, figure(sitter))), 6)
  );
}

/** The first row whose pattern is found in an item's id draws it; with no row, it is a chest. */
const DRAWINGS: [RegExp, Draw][] = [
  [/yaoyiling/, order('征役')],
  [/huoyaotong/, keg],
  [/caishenfu/, charm('招财', coins())],
  [/shennongfu/, charm('神农', sack(hue.straw))],
  [/fushenfu/, charm('福神', chest(hue.red, hue.gold))],
  [/lianbingfu/, charm('练兵', drum(hue.red))],
  [/mianzhanpai/, () => tablet(hue.wood, '免战')],
  [/zhangu/, (color, { grade }) => drum(grade > 2 ? color : hue.red)],
  [/bazhentu/, (color) => scroll(color, trigrams())],
  [/taofazhaoshu/, (color) => edict(color, '讨伐')],
  [/fuchoujiaowen/, () => edict(hue.wine, '檄文')],
  [/muniuliuma/, woodenOx],
  [/zhaoxianling/, order('招贤')],
  [/zhaoxianbang/, () => edict(hue.red, '招贤')],
  [/huangbang/, () => edict(hue.yellow, '皇榜')],
  [/xunbaotu/, () => edict(hue.straw, '寻宝')],
  [/xisuidan/, () => pill(hue.sky)],
  [/jiangzhongdan/, () => pill(hue.purple)],
  [/jingdan/, () => pill(hue.gold)],
  [/huoxuedan/, () => gourd(hue.copper)],
  [/huandan/, gourd],
  [/jingyanshu/, (color) => book(color, '兵法')],
  [/qianfengling/, order('迁封')],
  [/qiansanling/, order('遣散')],
  [/qiangguanling/, order('抢关')],
  [/yuxi/, () => seal('#a8e2c4')],
  [/^xingjunling/, () => pennant(hue.red, '疾')],
  [/xingjunling/, (color) => pennant(color, '令')],
  [/lugong(shouce|tuce|guji)/, (color) => badged(slips(color, '鲁公'), mallet(color))],
  [/lugong(baodian|milu)/, (color) => book(color, '鲁公')],
  [/zhaomu/, order('征军')],
  [/binghun/, () => spiritFlame(hue.sky) + placed(0, 2, 0.62, weapon('sword'), 180)],
  [/qianghuashi/, () => crystals(hue.jade)],
  [/jinjiebaoshi/, () => gem('#e8384a')],
  [/shougu/, () => glyph('crossed-bones', hue.paper)],
  [/pige/, () => glyph('animal-hide', '#b9783e')],
  [/wumu/, () => glyph('wood-pile', '#86644c')],
  [/jingtiekuang/, () => ore('#6d5f58', hue.iron)],
  [/baiyinkuang/, () => ore(hue.iron, '#eef4fa')],
  [/wujinkuang/, () => ore(hue.black, hue.gold)],
  [/zijinkuang/, () => ore('#54406a', '#d27af0')],
  [/jiaochangling/, order('校场')],
  [/^chujixingjunfu/, () => tally(hue.wood)],
  [/xingjunfu/, (_, { grade }) => tally(grade > 4 ? hue.gold : grade > 3 ? hue.silver : hue.copper)],
  [/wujiangsuipian/, jadeShard],
  [/tongqianbao/, (color, { grade }) => badged(pouch(grade > 1 ? color : hue.leather, '钱'), coins())],
  [/xiaoliangshibao/, () => sack(hue.straw)],
  [/daliangshibao/, () => heap(3, sack(hue.paper))],
  [/baiyinbao/, (color) => badged(pouch(color, '银'), ingot(hue.silver))],
  [/jinbilibao/, () => badged(pouch(hue.red, '金'), ingot(hue.gold))],
  [/lugongjinnang/, (color) => pouch(color, '鲁')],
  [/mubingjinnang/, (color) => pouch(color, '兵')],
  [/lugong/, holding(book(hue.red, '鲁公'))],
  [/cailiaobao/, () => badged(pouch(hue.wood, '材'), glyph('anvil', hue.silver, 120))],
  [/kuangshixiang/, holding(ore(hue.iron, hue.white))],
  [/zizhong/, () => badged(chest(hue.wood, hue.iron), sack(hue.straw))],
  [/zhuangbeibaoxiang/, (color, item) => strongbox(color, item) + placed(8, 8, 0.78, weapon('sword'), 42)],
  [/baoxiang/, strongbox],
  [/jiangbao/, heroCard],
  [/vipdalibao/, (color, { id }) => gift(color) + gilded(figures(id.replace('vipdalibao', 'V'), 0, 26, 46))],
  [/libao/, () => gift(hue.red)],
];

/**
 * The pictures test wants each item to look different. A row that ignores colour and item draws
 * the same thing for grades 1 to 3, because `graded` adds nothing below 4, so two such items must
 * not share that row.
 */
export function itemIcon(item: Item): string {
  // Order matters because patterns overlap: the id `vipdalibao3` fits both `vipdalibao` and
  // `libao`, and the earlier row wins and letters the gift "V3". Put a narrow pattern above a
  // broad one. The patterns carry no global flag, so `test` keeps no position between calls. When
  // nothing matches, the empty array leaves `draw` undefined and the default steps in.
  const [, draw = strongbox] = DRAWINGS.find(([pattern]) => pattern.test(item.id)) ?? [];
  return graded(item.grade, draw(gradeColor(item.grade), item));
}
