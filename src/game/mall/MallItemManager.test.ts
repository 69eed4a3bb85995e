/*
 * Checks how MallItemManager counts possible exchanges and what it does when a cost is short,
 * using real recipes from the rule tables. Each case logs in a player with just the given goods
 * and then looks its recipe up by id. The expected figures therefore depend on the table's prices
 * and change with them.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { showGetDialog } from '@/game/items/showGetDialog';
import { logIn, startTestGame } from '@/game/testing';
import { MallItemBean, PlayerEquipBean, PlayerItem, ResourceBean } from '@/protocol';
import { DialogCtrl } from '@/ui';
import { MallItemManager } from './MallItemManager';
import { MallType } from './recipes';

// Vitest hoists this above the imports, so MallItemManager gets the mocked dialog too.
vi.mock('@/game/items/showGetDialog');

const mall = MallItemManager.instance;
const idle = (equipId: string, count: number) => Array.from({ length: count }, () => ({ equipId }));

interface Goods {
  copper?: number;
  gold?: number;
  items?: Record<string, number>;
  equips?: Partial<PlayerEquipBean>[];
}

/**
 * Goods left out are simply not held. An id that is not on the equipment list yields a blank
 * recipe, which has no costs.
 */
function holding({ items = {}, equips = [], ...resources }: Goods, recipeId: number): MallItemBean {
  logIn({
    resource: ResourceBean.create(resources),
    playerItems: Object.entries(items).map(([itemId, count]) => PlayerItem.create({ itemId, count })),
    equips: equips.map((equip, id) => PlayerEquipBean.create({ id, ...equip })),
  });
  return mall.getMallItemList(MallType.equipment).find(({ id }) => id === recipeId) ?? MallItemBean.create();
}

beforeAll(() => startTestGame(mall));
// Without this, calls from one row would count towards the exactly-once check of the next.
afterEach(() => vi.resetAllMocks());

it.each<[string, number, Goods, number]>([
  ['the scarcest material', 1, { copper: 20_000, items: { shougu: 20, wumu: 9 } }, 1],
  [
    'gold, where there is no copper cost',
    56,
    { gold: 2500, items: { jinjiebaoshi: 300 }, equips: idle('equip46', 9) },
    2,
  ],
  ['nothing, for a recipe without costs', 0, { copper: 20_000 }, 0],
])('counts exchanges by %s', (_, recipeId, goods, count) => {
  expect(mall.getMallCount(holding(goods, recipeId))).toBe(count);
});

/**
 * Two pieces of one kind, one of them with a hero. Recipe 6 is still expected to fall short on
 * equipment.
 */
const oneWorn = [{ equipId: 'equip1' }, { equipId: 'equip1', heroId: 4 }];

it.each<[string, number, Goods]>([
  ['铜币', 1, { copper: 9999 }],
  ['乌木', 1, { copper: 10_000, items: { shougu: 10 } }],
  ['乌木枪', 6, { copper: 20_000, items: { jingtiekuang: 5 }, equips: oneWorn }],
])('sends the player to %s when that is the first cost short', (name, recipeId, goods) => {
  const recipe = holding(goods, recipeId);
  mall.setLackRes(recipe, '资源不足');
  expect(mall.getMallCount(recipe)).toBe(0);
  expect(showGetDialog).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ name }));
});

it('only toasts when gold alone is short', () => {
  const showMsg = vi.spyOn(DialogCtrl.instance, 'showMsg');
  // The materials suffice and only gold is missing, which setLackRes leaves out of its search.
  mall.setLackRes(holding({ items: { jinjiebaoshi: 100 }, equips: idle('equip46', 3) }, 56), '资源不足');
  expect(showMsg).toHaveBeenCalledWith('资源不足');
  expect(showGetDialog).not.toHaveBeenCalled();
});
