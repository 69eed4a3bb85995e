/*
 * Puts the recharge cards into the login snapshot, each with its price and the gold it brings, and
 * opens an order for a lord who asks for one.
 */
import { CardInfoBean, RechargeCardBean, RechargeConstants } from '@/protocol';
import { area } from '../core';
import { GOLD_PER_YUAN, openOrder } from '../model/economy/recharge';

const PRICES = [6, 30, 98, 198, 328, 648, 3000, 5000];

export default area({
  snapshot: () => ({
    rechargeCards: [
      RechargeCardBean.create({
        type: RechargeConstants.CARD_TYPE_2000,
        beans: PRICES.map((payNum) => CardInfoBean.create({ payNum, gold: payNum * GOLD_PER_YUAN })),
      }),
    ],
  }),
  requests: {
    recharge_orderId: ({ lord }) => ({ success: true, orderId: openOrder(lord) }),
  },
});
