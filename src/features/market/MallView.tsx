import { MallItemManager } from '@/game/mall/MallItemManager';
import { RecipePage } from '@/game/mall/RecipePage';
import { costsOf, productOf } from '@/game/mall/recipes';
import type { MallItemBean } from '@/protocol';
import { TextUtils, texts } from '@/rules/text';
import { Button, Column, Heading, Label, List, Plate, RichText, Row, Spacer } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { Needs } from '@/widgets/items/Needs';

const t = texts('ui-mall');

function renderRecipe(recipe: MallItemBean) {
  const product = productOf(recipe);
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
  protected override recipesOf({ mallType }: { mallType: number }) {
    return MallItemManager.instance.getMallItemList(mallType);
  }

  override render() {
    return (
      <>
        <Plate width={560} padding={16}>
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

  private renderDetails(recipe: MallItemBean) {
    const product = productOf(recipe);
    return (
      <Plate name="details" grow>
        <Row gap={32} align="start">
          <Plate glow padding={24} align="center" gap={8} width={290}>
            <ItemCell info={product} size={170} plain />
            <Label size="huge" tone="gold" title>
              {product.name}
            </Label>
          </Plate>
          <Column grow>
            <Heading>道具说明</Heading>
            <RichText text={TextUtils.interpret(product.des)} />
          </Column>
        </Row>
        <Heading center>所需材料</Heading>
        <Needs needs={costsOf(recipe)} gap={64} />
        <Spacer />
        <Row justify="center">
          <Button name="btn_exchange" onClick={() => this.exchange(recipe, t('资源不足'))}>
            兑 换
          </Button>
        </Row>
      </Plate>
    );
  }
}
