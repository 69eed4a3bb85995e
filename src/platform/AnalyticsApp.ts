import { GameConst } from './GameConst';
import { host } from './host';

/** Forwards purchase reports to a partner's Android app. Anywhere else it does nothing. */
export class AnalyticsApp {
  static readonly instance = new AnalyticsApp();

  /** `yuan` is what the gold or silver spent is worth. */
  onPurchase(item: string, amount: number, yuan: number): void {
    if (GameConst.isThree) host.call('onPurchase', [item, amount, Number(yuan.toFixed(2))].join('#'));
  }

  onUse(item: string, amount: number): void {
    if (GameConst.isThree) host.call('onUse', [item, amount].join('#'));
  }
}
