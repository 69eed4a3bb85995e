/*
 * Shows the recipes of one mall type as a list, with the chosen one's picture, description and
 * costs beside it. The list, the selection and the exchange itself come from RecipePage; this
 * class tells it which recipes to hold and draws them. Choosing a row calls select, and the
 * details are drawn from the selected recipe.
 */
import { MallItemManager } from '@/game/mall/MallItemManager';
import { RecipePage } from '@/game/mall/RecipePage';
import { costsOf, productOf } from '@/game/mall/recipes';
import type { MallItemBean } from '@/protocol';
import { TextUtils, texts } from '@/rules/text';
import { Button, Column, Heading, Label, List, Plate, RichText, Row, Scroll } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { Needs } from '@/widgets/items/Needs';
import { Showcase } from '@/widgets/Showcase';

const t = texts('ui-mall');

/**
 * One row of the list. It is a plain function outside the class, as it needs nothing but the
 * recipe and the mall manager.
 */
function renderRecipe(recipe: MallItemBean) {
  const product = productOf(recipe);
  // How many times the recipe can be exchanged. At 0 the line is left out rather than shown as a
  // zero.
  const count = MallItemManager.instance.getMallCount(recipe);
  return (
    <>
      <ItemCell info={product} size={124} plain />
      <Column grow gap={4}>
        <Label size="large" tone="gold" bold truncate>
          {product.name}
        </Label>
        {count > 0 && <Label size="small" tone="green">{`可兑换${count}次`}</Label>}
      </Column>
    </>
  );
}

/** The market's recipes of one kind. */
export class MallView extends RecipePage<{ mallType: number }> {
  /**
   * The type comes from the argument that the page is opened with, so opening it again with
   * another type can show another list.
   */
  protected override recipesOf({ mallType }: { mallType: number }) {
    return MallItemManager.instance.getMallItemList(mallType);
  }

  /**
   * Gives two neighbours without a window around them: MarketView places them side by side in its
   * own. With no recipe selected, the right one is left out.
   */
  override render() {
    return (
      <>
        <Plate width={460} padding={16}>
          <List
            name="list"
            label="可兑换的物品"
            handle={this.handle}
            items={this.mallItems.value}
            selected={this.selectId.value}
            onSelect={(_, index) => this.select(index)}
            empty="暂无可兑换的物品"
            render={renderRecipe}
          />
        </Plate>
        {this.selected && this.renderDetails(this.selected)}
      </>
    );
  }

  /**
   * Takes the recipe as an argument, so the product, the costs and the exchange button all refer
   * to the one that was selected at this drawing. The button also hands exchange the text for a
   * lack of resources.
   */
  private renderDetails(recipe: MallItemBean) {
    const product = productOf(recipe);
    return (
      <Column name="details" grow gap={12}>
        <Showcase
          scenery="market/counter"
          height={330}
          caption={
            <Label size="huge" tone="gold" title>
              {product.name}
            </Label>
          }
        >
          <ItemCell info={product} size={140} plain />
        </Showcase>
        <Plate grow gap={0}>
          <Row grow gap={28}>
            <Column grow gap={8}>
              <Heading>道具说明</Heading>
              <Scroll>
                <RichText text={TextUtils.interpret(product.des)} />
              </Scroll>
            </Column>
            <Column gap={8}>
              <Heading>所需材料</Heading>
              <Needs needs={costsOf(recipe)} gap={24} />
            </Column>
          </Row>
          <Row justify="center">
            <Button name="btn_exchange" onClick={() => this.exchange(recipe, t('资源不足'))}>
              兑 换
            </Button>
          </Row>
        </Plate>
      </Column>
    );
  }
}
