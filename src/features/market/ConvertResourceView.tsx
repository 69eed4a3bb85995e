/*
 * Lets the player choose a direction of trade and an amount, and sends the conversion. Two signals
 * hold that choice, and the scales, the offers and the picker are drawn from them. toggleChoose
 * sets both together, a resource push can lower the amount, and convert checks, confirms and sends
 * what is chosen.
 */
import { signal } from '@preact/signals';
import { NetConst } from '@/protocol';
import { ask, BaseView, Button, Column, CountPicker, Grid, Plate } from '@/ui';
import {
  COPPER_TO_FOOD,
  type Conversion,
  conversionText,
  FOOD_TO_COPPER,
  mostReceived,
  refusalOf,
} from './conversions';
import { Offer } from './Offer';
import { Scales } from './Scales';

/** The market's page that turns copper into food and food into copper. */
export class ConvertResourceView extends BaseView {
  private readonly conversion = signal(COPPER_TO_FOOD);
  /** The amount to receive. */
  private readonly num = signal(0);

  override init() {
    this.toggleChoose(COPPER_TO_FOOD);
    // A push may lower the amount but does not raise it: with 50 chosen, a fall to 400 copper
    // leaves 40, while a rise to 9000 keeps 50.
    this.on(NetConst.ResourceUpdate, () => {
      this.num.value = Math.min(this.num.value, mostReceived(this.conversion.value));
    });
  }

  override render() {
    const conversion = this.conversion.value;
    return (
      <Column grow gap={12}>
        <Scales conversion={conversion} />
        <Grid
          name="list"
          label="兑换方向"
          columns={2}
          items={[COPPER_TO_FOOD, FOOD_TO_COPPER]}
          selected={(offered) => offered === conversion}
          onSelect={(offered) => offered !== conversion && this.toggleChoose(offered)}
          render={(offered, _, chosen) => <Offer conversion={offered} amount={chosen ? this.num.value : undefined} />}
        />
        <Plate row gap={48}>
          <CountPicker grow label="获取数量" value={this.num} max={mostReceived(conversion)} />
          <Button name="btn_convert" onClick={() => this.convert()}>
            兑 换
          </Button>
        </Plate>
      </Column>
    );
  }

  /**
   * The amount is reset with the direction, since the old one was measured in the other resource
   * and against another balance.
   */
  private toggleChoose(conversion: Conversion) {
    this.conversion.value = conversion;
    this.num.value = mostReceived(conversion);
  }

  private convert() {
    // Both values are read once, so the question, the request and the success text speak of the
    // same conversion even if the player changes the picker meanwhile.
    const conversion = this.conversion.value;
    const amount = this.num.value;
    const refusal = refusalOf(conversion, amount);
    if (refusal) return this.showMsg(refusal);
    this.confirm(conversionText(conversion, 'question', amount), () =>
      ask(conversion.send(amount), () => {
        this.showMsg(conversionText(conversion, 'success', amount));
        // Moves to the new maximum only if the choice is still the one that was sent; a later
        // choice is left alone.
        if (this.conversion.value === conversion && this.num.value === amount) this.toggleChoose(conversion);
      }),
    );
  }
}
