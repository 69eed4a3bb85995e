/*
 * Lists the equipment recipes of the chosen part and shows the selected one on the bench with its
 * price, bonuses and materials. `recipesOf` supplies the list to the base page, which also keeps
 * the selection. A recipe names its product by `equipId`, so the filter and the bench both go
 * through `templateOf` to reach the equipment's own data. Forging goes through the inherited
 * `exchange`.
 */
import { EquipManager } from '@/game/equipment/EquipManager';
import { MallItemManager } from '@/game/mall/MallItemManager';
import { RecipePage } from '@/game/mall/RecipePage';
import { MallType, materialsOf, priceIn, productOf } from '@/game/mall/recipes';
import type { MallItemBean } from '@/protocol';
import { Button, Plate, RichText, VirtualList } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { Needs } from '@/widgets/items/Needs';
import { Bench, BonusSection, CurrencyLine, LIST_WIDTH, Section } from './Bench';
import { bonusLines } from './bonuses';
import { Exhibit } from './Hearth';
import { isOfPart, type PartFilter } from './pieces';
import { NO_EQUIPMENT, t } from './wording';

/**
 * Takes undefined as well, because nothing may be selected when the bench is drawn.
 */
const templateOf = (recipe: MallItemBean | undefined) => EquipManager.instance.getType(recipe?.equipId);

function renderRecipe(recipe: MallItemBean, _: number, selected: boolean) {
  // A count of 0 greys the cell and, being falsy, is passed as an empty string; 3 is passed as 3,
  // ungreyed.
  const count = MallItemManager.instance.getMallCount(recipe);
  return (
    <ItemCell
      info={productOf(recipe)}
      size={112}
      count={count || ''}
      grey={count === 0}
      selected={selected}
      named
      plain
    />
  );
}

/** The smithy's page that forges new pieces. */
export class EquipComposeView extends RecipePage<PartFilter> {
  protected override recipesOf({ part }: PartFilter) {
    const recipes = MallItemManager.instance.getMallItemList(MallType.equipment);
    return recipes.filter((recipe) => isOfPart(templateOf(recipe), part));
  }

  override render() {
    return (
      <>
        <Plate width={LIST_WIDTH} padding={14}>
          <VirtualList
            name="list"
            label="可锻造的装备"
            bare
            columns={4}
            rowHeight={147}
            gap={14}
            handle={this.handle}
            items={this.mallItems.value}
            selected={this.selectId.value}
            onSelect={(_, index) => this.select(index)}
            empty={NO_EQUIPMENT}
            render={renderRecipe}
          />
        </Plate>
        {this.renderBench()}
      </>
    );
  }

  private renderBench() {
    const recipe = this.selected;
    const type = templateOf(recipe);
    // Both are needed: the recipe gives price and materials, the template gives required level and
    // bonuses. Lacking either, the bench gets no children and so falls back to its hint on how to
    // obtain equipment.
    if (!recipe || !type) return <Bench exhibits={<Exhibit type={undefined} note={NO_EQUIPMENT} />} />;
    // The price is in gold when the recipe's `gold` is above 0, otherwise in copper.
    return (
      <Bench
        exhibits={
          <Exhibit type={type} note={<RichText text={t.rich('ui_equip.佩戴等级', { level: type.requireLevel })} />} />
        }
        terms={<CurrencyLine need={priceIn(recipe, recipe.gold > 0 ? 'gold' : 'copper')} />}
        buttons={
          <Button name="btn_compose" onClick={() => this.exchange(recipe, t('ui_equip.锻造资源不足'))}>
            锻 造
          </Button>
        }
      >
        <BonusSection lines={bonusLines(type)} />
        <Section title="所需材料" grow={1.4}>
          <Needs needs={materialsOf(recipe)} />
        </Section>
      </Bench>
    );
  }
}
