import { bool, type Infer, int, list, record, reply, string } from '../wire';

/** One price entry of the recharge screen. */
export const CardInfoBean = record('CardInfoBean', {
  desc: string,
  gold: int,
  /** In yuan. */
  payNum: int,
  hotSale: bool,
  consumeCode: string,
});
export type CardInfoBean = Infer<typeof CardInfoBean>;

/** A payment channel's settings and its price entries. */
export const RechargeCardBean = record('RechargeCardBean', {
  aliInfoUrl: string,
  aliResultUrl: string,
  bankUrl: string,
  cardName: string,
  partner: string,
  payCallBackUrl: string,
  /** Like `public_key`, never to be logged, shown or stored. */
  private_key: string,
  public_key: string,
  seller: string,
  type: int,
  aliPay: bool,
  requestUrl: string,
  beans: list(CardInfoBean),
});
export type RechargeCardBean = Infer<typeof RechargeCardBean>;

/** A reward for recharging an amount. */
export const RechargeAwardBean = record('RechargeAwardBean', { amount: int, awardDesc: string });
export type RechargeAwardBean = Infer<typeof RechargeAwardBean>;

/** An order number for the host app's payment. `success` decides, not the result code. */
export const OrderResponse = reply('OrderResponse', { failDesc: string, orderId: string, success: bool });
export type OrderResponse = Infer<typeof OrderResponse>;

/** An order that the server has signed. */
export const HWOrderResponse = reply('HWOrderResponse', {
  failDesc: string,
  orderId: string,
  sign: string,
  success: bool,
});
export type HWOrderResponse = Infer<typeof HWOrderResponse>;

/** The details of an order. */
export const OrderInfoResponse = reply('OrderInfoResponse', { failDesc: string, orderInfo: string, success: bool });
export type OrderInfoResponse = Infer<typeof OrderInfoResponse>;

/** The result of recharging with a card. */
export const RechargeResponse = reply('RechargeResponse', {
  failDesc: string,
  success: bool,
  servicenum: string,
  /** A secret: never to be logged, shown or stored. */
  token: string,
});
export type RechargeResponse = Infer<typeof RechargeResponse>;

/** The address of a payment page. */
export const RechargeUrlResponse = reply('RechargeUrlResponse', {
  failDesc: string,
  rechargeUrl: string,
  success: bool,
  rechargeData: string,
});
export type RechargeUrlResponse = Infer<typeof RechargeUrlResponse>;

/** The first-recharge flag of each price entry. */
export const FirstChargeStatusResponse = reply('FirstChargeStatusResponse', { statusList: list(bool) });
export type FirstChargeStatusResponse = Infer<typeof FirstChargeStatusResponse>;
