import { GameConst } from './GameConst';
import { host } from './host';

/** Forwards purchase reports to a partner's Android app. Anywhere else it does nothing. */
export class AnalyticsApp {
  static readonly instance = new AnalyticsApp();

  onPurchase(item: string, amount: number, value: number): void {
    if (GameConst.isThree) host.call('onPurchase', [item, amount, value].join('#'));
  }

  onUse(item: string, amount: number): void {
    if (GameConst.isThree) host.call('onUse', [item, amount].join('#'));
  }
}
