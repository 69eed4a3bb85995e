/*
 * Sells items and turns them into what they hold. The effect from itemKind decides what an item
 * can do: startBuff accepts buffs, and contentsOf turns the kinds that can be opened into a
 * reward. Both refuse a wrong kind before anything leaves the bag.
 */
import { BuffConstants } from '@/protocol';
import { EQUIPMENT } from '../../content/tables/equipment';
import { area, deeds, type Lord, refuse } from '../core';
import {
  addBuff,
  addItem,
  countItem,
  grant,
  itemKind,
  pay,
  priceOf,
  type Reward,
  requireHeroPlace,
  requireOwnFief,
  rewardFields,
  shopRecords,
  takeItem,
  takeOrBuy,
} from '../model';

declare module '../core/deeds' {
  interface Deeds {
    itemBought: { itemId: string; count: number };
  }
}

/** Starts an item's buff, buying the item if the bag lacks it. `typeId` is the only buff that will do. */
function startBuff(lord: Lord, itemId: string, typeId?: number): void {
  const { effect, name } = itemKind(itemId);
  // Without a typeId the effect is compared with itself, so every buff passes.
  if (effect.kind !== 'buff' || effect.typeId !== (typeId ?? effect.typeId)) refuse(`${name}不能在这里使用`);
  takeOrBuy(lord, itemId);
  addBuff(lord, effect);
}

/**
 * Works out the reward without taking the item. Equipment is picked at random on each call, so one
 * result must serve both the grant and the reply.
 */
function contentsOf(lord: Lord, itemId: string): Reward {
  const { effect, name } = itemKind(itemId);
  switch (effect.kind) {
    case 'resource':
      return { [effect.resource]: effect.amount };
    case 'chest':
      return effect.contents;
    case 'equipment':
      return {
        equips: { [lord.realm.random.pick(EQUIPMENT.filter(({ quality }) => quality === effect.quality)).id]: 1 },
      };
    case 'hero':
      // Room for the hero is required here, before the item is paid for.
      requireHeroPlace(lord);
      return { heroes: [{ quality: effect.quality }] };
    default:
      return refuse(`${name}不能打开`);
  }
}

/** The bag and the item shop. */
export default area({
  requests: {
    item_buyItem({ lord }, shopItemId, count) {
      const offer = shopRecords().find(({ id }) => id === shopItemId) ?? refuse('商品已下架');
      const { itemId = '' } = offer;
      // A count of zero or less is stopped before it reaches the price.
      if (count < 1) refuse('请选择购买数量');
      pay(lord, priceOf(lord, offer, count));
      addItem(lord, itemId, count);
      deeds.emit(lord, 'itemBought', { itemId, count });
    },

    item_useItem({ lord }, itemId) {
      startBuff(lord, itemId);
    },

    resource_addCopperBuff({ lord }, fiefId, itemId) {
      requireOwnFief(lord, fiefId);
      startBuff(lord, itemId, BuffConstants.FIEF_INCREASE_COPPER_PRODUCE);
    },

    resource_addFoodBuff({ lord }, fiefId, itemId) {
      requireOwnFief(lord, fiefId);
      startBuff(lord, itemId, BuffConstants.FIEF_INCREASE_FOOD_PRODUCE);
    },

    item_openChest({ lord }, itemId) {
      const contents = contentsOf(lord, itemId);
      pay(lord, { items: { [itemId]: 1 } });
      // The first hero granted goes into the reply; for contents without heroes it is undefined.
      const [hero] = grant(lord, contents);
      const { troop: _, ...gains } = rewardFields(contents);
      return { ...gains, hero, title: itemKind(itemId).name };
    },

    item_dropItem({ lord }, itemId) {
      // The whole stack is dropped. A count of 0 is falsy, so it leads to the refusal.
      takeItem(lord, itemId, countItem(lord, itemId) || refuse('背包里没有这种道具'));
    },
  },
});
