/*
 * Holds the recipe list and the selection for pages that supply their own recipes through
 * recipesOf. An exchange passes the stock check first, then a confirmation if strengthened
 * equipment is at stake, and only then goes to the server.
 */
import { signal } from '@preact/signals';
import { AwardManager } from '@/game/rewards/AwardManager';
import { showRewards } from '@/game/rewards/showRewards';
import { request } from '@/net';
import type { MallItemBean } from '@/protocol';
import { ask, BaseView, ListHandle } from '@/ui';
import { MallItemManager } from './MallItemManager';
import { mayTakeStrengthened } from './recipes';

/** A page on which the player picks a recipe and exchanges it once a tap. */
export abstract class RecipePage<Data> extends BaseView<Data> {
  protected readonly mallItems = signal<readonly MallItemBean[]>([]);
  /**
   * An index into mallItems, not a recipe's id.
   */
  protected readonly selectId = signal(0);
  protected readonly handle = new ListHandle();

  protected abstract recipesOf(data: Data): MallItemBean[];

  /**
   * Undefined while the list is empty.
   */
  protected get selected(): MallItemBean | undefined {
    return this.mallItems.value[this.selectId.value];
  }

  override open(data: Data) {
    this.mallItems.value = this.recipesOf(data);
    // Comes after the list is set, so that selected already reads from the new recipes.
    this.select(0);
    this.handle.scrollTo(0);
  }

  protected select(index: number) {
    this.selectId.value = index;
  }

  protected exchange(recipe: MallItemBean, lackMessage: string) {
    const mall = MallItemManager.instance;
    if (mall.getMallCount(recipe) <= 0) return mall.setLackRes(recipe, lackMessage);
    // Wrapped in a function so that it can wait for the player's consent. The rewards shown are
    // derived from the recipe, once the server has accepted.
    const send = () =>
      ask(request.mall_exchangeMallItem(recipe.id, 1), () => showRewards(AwardManager.getAwardOfMallItemBean(recipe)));
    if (mayTakeStrengthened(recipe)) this.confirm('强化过的同种装备可能会被用掉，是否继续？', send);
    else send();
  }
}
