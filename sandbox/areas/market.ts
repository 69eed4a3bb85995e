/*
 * Trades goods for goods: copper against food at the rates of ResourceLogic, and recipes that turn
 * copper, gold, items and unworn equipment into a new item or piece. The handlers check the count
 * first, take the price next and hand out the result last. A finished recipe is also announced as
 * a deed, for whoever listens to deeds.
 */
import { ExceptionCode, type MallItemBean, present } from '@/protocol';
import { ResourceLogic } from '@/rules/pricing/ResourceLogic';
import { GameRuleManager } from '@/rules/tables/GameRuleManager';
import { area, deeds, type Lord, refuse } from '../core';
import { earn, equipKind, grant, type Piece, pay, piecesOf, removePiece } from '../model';

declare module '../core/deeds' {
  interface Deeds {
    forged: { equipId: string; count: number };
    exchanged: { itemId: string; count: number };
  }
}

function requirePositive(count: number): void {
  if (count <= 0) refuse('请选择要兑换的数量');
}

/** The unworn pieces that a recipe would melt down, the least strengthened first. */
function piecesToMelt(lord: Lord, recipe: MallItemBean, times: number): Piece[] {
  return present(recipe.needEquips).flatMap(({ id = '', value }) => {
    // A heroId of 0 marks a piece that no hero wears.
    const spare = piecesOf(lord).filter(({ equipId, heroId }) => equipId === id && heroId === 0);
    if (spare.length < value * times) refuse(`${equipKind(id).name}不足`, ExceptionCode.NOT_ENOUGH_EQUIP);
    // A recipe that needs 2 of a piece, made 3 times, takes the 6 weakest. The filter above made a
    // new array, so sorting leaves the lord's own list alone.
    return spare.sort((a, b) => a.level - b.level).slice(0, value * times);
  });
}

export default area({
  requests: {
    resource_changeCopper({ lord }, copper) {
      requirePositive(copper);
      pay(lord, { food: ResourceLogic.foodExchCopper(copper) });
      earn(lord, { copper });
    },
    resource_changeFood({ lord }, food) {
      requirePositive(food);
      pay(lord, { copper: ResourceLogic.copperExchFood(food) });
      earn(lord, { food });
    },

    mall_exchangeMallItem({ lord }, recipeId, count) {
      requirePositive(count);
      const recipe = GameRuleManager.instance.getMall().find(({ id }) => id === recipeId) ?? refuse('没有这种配方');
      // Chosen before anything is paid, since a shortage of pieces refuses the whole exchange.
      const melted = piecesToMelt(lord, recipe, count);
      const items = present(recipe.needItems).map((need) => [need.itemId, need.count * count]);
      pay(lord, { copper: recipe.copper * count, gold: recipe.gold * count, items: Object.fromEntries(items) });
      for (const piece of melted) removePiece(lord, piece);

      const { equipId, itemId = '' } = recipe;
      grant(lord, equipId ? { equips: { [equipId]: count } } : { items: { [itemId]: count } });
      if (equipId) deeds.emit(lord, 'forged', { equipId, count });
      else deeds.emit(lord, 'exchanged', { itemId, count });
    },
  },
});
