import { bool, type Infer, int, list, record, reply, string } from '../wire';

/** An amount of gold and its price. */
export const CardInfoBean = record('CardInfoBean', {
  desc: string,
  gold: int,
  /** In yuan. */
  payNum: int,
  hotSale: bool,
  consumeCode: string,
});
export type CardInfoBean = Infer<typeof CardInfoBean>;

/** A way to pay, and what can be bought with it. */
export const RechargeCardBean = record('RechargeCardBean', {
  aliInfoUrl: string,
  aliResultUrl: string,
  bankUrl: string,
  cardName: string,
  partner: string,
  payCallBackUrl: string,
  /** As secret as `public_key`: keep both out of logs, screens and storage. */
  private_key: string,
  public_key: string,
  seller: string,
  type: int,
  aliPay: bool,
  requestUrl: string,
  beans: list(CardInfoBean),
});
export type RechargeCardBean = Infer<typeof RechargeCardBean>;

export const RechargeAwardBean = record('RechargeAwardBean', { amount: int, awardDesc: string });
export type RechargeAwardBean = Infer<typeof RechargeAwardBean>;

/** For the host app to pay. `success` decides, not the result code. */
export const OrderResponse = reply('OrderResponse', { failDesc: string, orderId: string, success: bool });
export type OrderResponse = Infer<typeof OrderResponse>;

export const HWOrderResponse = reply('HWOrderResponse', {
  failDesc: string,
  orderId: string,
  sign: string,
  success: bool,
});
export type HWOrderResponse = Infer<typeof HWOrderResponse>;

export const OrderInfoResponse = reply('OrderInfoResponse', { failDesc: string, orderInfo: string, success: bool });
export type OrderInfoResponse = Infer<typeof OrderInfoResponse>;

export const RechargeResponse = reply('RechargeResponse', {
  failDesc: string,
  success: bool,
  servicenum: string,
  /** Secret: keep it out of logs, screens and storage. */
  token: string,
});
export type RechargeResponse = Infer<typeof RechargeResponse>;

export const RechargeUrlResponse = reply('RechargeUrlResponse', {
  failDesc: string,
  rechargeUrl: string,
  success: bool,
  rechargeData: string,
});
export type RechargeUrlResponse = Infer<typeof RechargeUrlResponse>;

/** A flag for each `CardInfoBean`. */
export const FirstChargeStatusResponse = reply('FirstChargeStatusResponse', { statusList: list(bool) });
export type FirstChargeStatusResponse = Infer<typeof FirstChargeStatusResponse>;
