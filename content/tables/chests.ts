/*
 * Drafts the items that are opened: resource packs, chests of fixed contents, random draws and VIP
 * gifts. Each builder derives the player's description and the effect from the same arguments, so
 * the two agree on amounts and quality. `sold` and `soldForSilver` wrap a draft to add its shop
 * offer, and a draft left unwrapped gets no shop row. The finished list goes to the item table,
 * which adds bag tab and sort number.
 */
import { type ChestContents, type ItemDraft, type PackResource, sold, soldForSilver } from './itemKinds';
import { MATERIALS } from './materials';
import { upTo } from './rows';
import { SPEED_UPS, TREASURES } from './treasures';

/**
 * A gift's grade is half its level, rounded up, plus 1, so level 10 reaches grade 6, the highest;
 * level 11 would give 7.
 */
const VIP_LEVELS = 10;
const RESOURCE_NAMES: Record<PackResource, string> = { copper: '铜钱', food: '粮食', silver: '白银', gold: '黄金' };
const QUALITY_NAMES = ['白色', '绿色', '蓝色', '紫色', '金色'];

/**
 * Resources and items share one lookup because `chest` merges both into one list of keys. An id
 * absent from here would show as "undefined" in the description, so whatever a chest holds must be
 * listed in one of these sources. It has to be filled before CHESTS, which reads it while the
 * module loads.
 */
const NAMES = new Map([
  ...Object.entries(RESOURCE_NAMES),
  ...[...TREASURES, ...SPEED_UPS, ...MATERIALS].map(({ id, name }) => [id, name] as const),
]);

function pack(id: string, name: string, grade: number, resource: PackResource, amount: number): ItemDraft {
  const desc = `打开后获得${amount}${RESOURCE_NAMES[resource]}。`;
  return { id, name, grade, desc, effect: { kind: 'resource', resource, amount } };
}

/**
 * Resources come first in the text, then items, each in the order written. The effect keeps
 * `contents` whole, with `items` still nested.
 */
function chest(id: string, name: string, grade: number, contents: ChestContents): ItemDraft {
  const { items, ...resources } = contents;
  const lines = Object.entries({ ...resources, ...items }).map(([key, count]) => `${NAMES.get(key)}×${count}`);
  return { id, name, grade, desc: `打开后获得${lines.join('、')}。`, effect: { kind: 'chest', contents } };
}

/**
 * `quality` counts from 1, while the array counts from 0: quality 3 reads index 2, blue. It
 * doubles as the grade of the unopened item.
 */
function draw(kind: 'equipment' | 'hero', id: string, name: string, quality: number): ItemDraft {
  const colour = QUALITY_NAMES[quality - 1];
  const desc = `打开后随机获得${kind === 'hero' ? `一名${colour}武将` : `一件${colour}装备`}。`;
  return { id, name, grade: quality, desc, effect: { kind, quality } };
}

function vipGift(level: number): ItemDraft {
  return chest(`vipdalibao${level}`, `VIP${level}大礼包`, Math.ceil(level / 2) + 1, {
    copper: 20_000 * level,
    food: 50_000 * level,
    items: { lugongtuce: 2 * level, qianghuashi: 10 * level, zhaoxianbang: level },
  });
}

/**
 * Position sets the sort number, counted from 500: the third entry gets 502. Inserting an entry
 * shifts those after it.
 */
export const CHESTS: readonly ItemDraft[] = [
  soldForSilver(10, 'produce', pack('tongqianbao1', '小铜钱包', 1, 'copper', 10_000)),
  soldForSilver(45, 'produce', { ...pack('tongqianbao2', '铜钱包', 2, 'copper', 50_000), icon: 'tongbi1' }),
  sold(160, 'produce', pack('tongqianbao3', '大铜钱包', 3, 'copper', 200_000)),
  soldForSilver(10, 'produce', pack('xiaoliangshibao', '小粮食包', 1, 'food', 30_000)),
  soldForSilver(45, 'produce', { ...pack('daliangshibao', '大粮食包', 2, 'food', 150_000), icon: 'liangshi1' }),
  pack('baiyinbao', '白银包', 3, 'silver', 500),
  pack('8jinbilibao', '黄金礼包', 4, 'gold', 8),
  sold(25, 'speed', chest('lugongjinnang', '鲁公锦囊', 2, { items: { lugongshouce: 5 } })),
  sold(100, 'speed', chest('lugongmixia', '鲁公秘匣', 3, { items: { lugongtuce: 3, lugongguji: 1 } })),
  sold(450, 'speed', chest('lugongbaoxiang', '鲁公宝箱', 5, { items: { lugongbaodian: 1, lugongmilu: 1 } })),
  sold(100, 'speed', chest('mubingjinnang', '募兵锦囊', 3, { items: { zhaomuling: 2, gaojizhaomu: 1 } })),
  soldForSilver(30, 'produce', chest('cailiaobao', '锻造材料包', 2, { items: { shougu: 20, pige: 15, wumu: 25 } })),
  sold(120, 'produce', chest('kuangshixiang', '矿石箱', 3, { items: { jingtiekuang: 30, baiyinkuang: 15 } })),
  chest('xiaoxingzizhong', '小型辎重', 2, { copper: 5000, food: 20_000 }),
  chest('xiaoxingbaoxiang', '小型宝箱', 2, { items: { qianghuashi: 3, jingtiekuang: 5, lugongshouce: 1 } }),
  chest('zhongxingbaoxiang', '中型宝箱', 3, { items: { qianghuashi: 8, baiyinkuang: 10, zhongjijingyanshu: 1 } }),
  chest('daxingbaoxiang', '大型宝箱', 4, { items: { jinjiebaoshi: 5, wujinkuang: 10, zijinkuang: 5 } }),
  chest('xinshoulibao', '新手礼包', 3, { copper: 20_000, food: 50_000, items: { lugongshouce: 5, zhaoxianling: 2 } }),
  draw('equipment', 'zhuangbeibaoxiang', '装备宝箱', 3),
  draw('equipment', 'gaojizhuangbeibaoxiang', '高级装备宝箱', 4),
  sold(200, 'hot', draw('hero', 'wujiangbao', '武将包', 3)),
  sold(800, 'hot', draw('hero', 'liangjiangbao', '良将包', 4)),
  draw('hero', 'mingjiangbao', '名将包', 5),
  ...upTo(VIP_LEVELS).map(vipGift),
];
