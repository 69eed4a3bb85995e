import { Item } from '@/game/items/Item';
import { describeNeed, isMet } from '@/game/items/needs';
import { showGetDialog } from '@/game/items/showGetDialog';
import type { MallItemBean } from '@/protocol';
import { GameRuleManager } from '@/rules/tables/GameRuleManager';
import { texts } from '@/rules/text';
import { DialogCtrl } from '@/ui';
import { costsOf, materialsOf, priceIn } from './recipes';

const t = texts('ui-mall');

/** The recipes of the market and the smithy, and how far the player's goods go towards each. */
export class MallItemManager {
  static readonly instance = new MallItemManager();

  tabNames: readonly string[] = [];
  private recipes: readonly MallItemBean[] = [];

  init() {
    this.tabNames = t('兑换.标签').split(',');
    this.recipes = GameRuleManager.instance.getMall();
  }

  getMallItemList(mallType: number): MallItemBean[] {
    return this.recipes.filter((recipe) => recipe.mallType === mallType).sort((a, b) => a.sort - b.sort);
  }

  getMallItemType(pageIndex: number): number {
    return pageIndex + 1;
  }

  /** How many times the player could exchange now. A recipe that costs nothing cannot be exchanged. */
  getMallCount(recipe: MallItemBean | undefined): number {
    const times = (recipe ? costsOf(recipe) : []).map((cost) => Math.floor(describeNeed(cost).num / cost.count));
    return times.length > 0 ? Math.max(Math.min(...times), 0) : 0;
  }

  checkCanExchange(): boolean {
    return this.recipes.some((recipe) => this.getMallCount(recipe) > 0);
  }

  /** Shows where to get the first cost that is short. Gold has no such place, so its lack ends in the message. */
  setLackRes(recipe: MallItemBean, message: string) {
    const lack = [priceIn(recipe, 'copper'), ...materialsOf(recipe)].find((need) => !isMet(need));
    if (lack) showGetDialog(new Item(lack.id, lack.type));
    else DialogCtrl.instance.showMsg(message);
  }
}
