import { signal } from '@preact/signals';
import { NetConst } from '@/protocol';
import { BaseView, Button, Column, CountPicker, Grid, Plate, toastRefusal } from '@/ui';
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
  /** The balances that a conversion leaves send the slider to their maximum. */
  private isMax = false;
  private successText = '';

  override init() {
    this.toggleChoose(COPPER_TO_FOOD);
    this.on(NetConst.ResourceUpdate, () => this.setSlider());
    for (const event of [NetConst.Resource_changeCopper_Reader, NetConst.Resource_changeFood_Reader] as const) {
      this.onSuccess(
        event,
        () => this.successText && this.showMsg(this.successText),
        (reply) => {
          this.isMax = false;
          toastRefusal(reply);
        },
      );
    }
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

  private toggleChoose(conversion: Conversion) {
    this.conversion.value = conversion;
    this.num.value = mostReceived(conversion);
  }

  private setSlider() {
    const most = mostReceived(this.conversion.value);
    this.num.value = this.isMax ? most : Math.min(this.num.value, most);
    this.isMax = false;
  }

  private convert() {
    const conversion = this.conversion.value;
    const amount = this.num.value;
    const refusal = refusalOf(conversion, amount);
    if (refusal) return this.showMsg(refusal);
    this.confirm(conversionText(conversion, 'question', amount), () => {
      this.successText = conversionText(conversion, 'success', amount);
      this.isMax = true;
      this.showLoading();
      conversion.send(amount);
    });
  }
}
