import {
  CommonResponse,
  FirstChargeStatusResponse,
  HWOrderResponse,
  OrderInfoResponse,
  OrderResponse,
  RechargeResponse,
  RechargeUrlResponse,
} from '../records';
import { int, string } from '../wire';
import { ask } from './ask';

/** Payments. The client sends only `recharge_orderId`; the rest serve other stores. */
export const rechargeRequests = {
  recharge_recharge: ask(228, RechargeResponse).with<
    [cardNumber: string, cardPassword: string, cardType: number, amount: number]
  >(string, string, int, int),
  /** The reply goes on to the host app, which takes the payment. */
  recharge_orderId: ask(242, OrderResponse).with<[cardType: number]>(int),
  recharge_genUrl: ask(243, RechargeUrlResponse).with<[cardType: number, amount: number]>(int, int),
  recharge_getOrderInfo: ask(266, OrderInfoResponse).with<[cardType: number]>(int),
  recharge_googlePayCall: ask(283, CommonResponse).with<[receipt: string, signature: string]>(string, string),
  recharge_mmPayCall: ask(294, CommonResponse).with<[receipt: string]>(string),
  recharge_amazonPayCall: ask(302, CommonResponse).with<[userId: string, receipt: string]>(string, string),
  recharge_telecomSpacePayCall: ask(305, CommonResponse).with<[orderId: string, receipt: string]>(string, string),
  recharge_paycall: ask(308, CommonResponse).with<[cardType: number, orderId: string, receipt: string]>(
    int,
    string,
    string,
  ),
  recharge_VnPavoCreditsRequestBillingUrl: ask(329, RechargeUrlResponse).with<
    [cardType: number, text1: string, text2: string, text3: string, text4: string, text5: string]
  >(int, string, string, string, string, string),
  recharge_unicomWoStorePayCall: ask(332, OrderResponse).with<[cardType: number, text: string]>(int, string),
  recharge_jinliPayCall: ask(339, OrderResponse).with<[cardType: number, text: string]>(int, string),
  recharge_VnPavoMePayCall: ask(343, RechargeUrlResponse).with<
    [cardType: number, text1: string, text2: string, text3: string, text4: string]
  >(int, string, string, string, string),
  recharge_twPoint: ask(344, OrderResponse),
  recharge_HWPayCall: ask(357, HWOrderResponse).with<[cardType: number, amount: number]>(int, int),
  recharge_KetuPayCall: ask(358, OrderResponse).with<[cardType: number, amount: number, text1: string, text2: string]>(
    int,
    int,
    string,
    string,
  ),
  recharge_getFirstChargeStatus: ask(364, FirstChargeStatusResponse),
};
