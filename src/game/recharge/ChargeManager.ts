import { Player } from '@/game/player/Player';
import { UserData } from '@/game/player/UserData';
import { VipData } from '@/game/player/VipData';
import { playerState } from '@/game/state/playerState';
import { request } from '@/net';
import { GameConst } from '@/platform/GameConst';
import { host } from '@/platform/host';
import { type OrderResponse, RechargeConstants } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, closeView, DialogCtrl, PanelConst } from '@/ui';

const t = texts('ui-charge');

const PAID = '1';

interface Order {
  /** The offer's place in the list. */
  readonly goodsID: number;
  /** Its price in yuan. */
  readonly amount: number;
}

function payRequestText({ amount, goodsID }: Order, orderId = ''): string {
  const { playerId, playerName, level } = Player.instance.getBean();
  const { serverId, serverName } = UserData;
  const vipLevel = VipData.instance.getLevel();
  const ext = '';
  return [playerId, serverId, serverName, playerName, level, vipLevel, amount, orderId, goodsID, ext].join('#');
}

/** Gets an order id for an offer and hands both to the host app, which takes the payment. */
export class ChargeManager {
  static readonly instance = new ChargeManager();

  /** The offer tapped last, until it has an order id. Any will do, for none is tied to an offer. */
  private readonly chosen = playerState<Order | undefined>(undefined);

  init() {
    host.on('JavaPayBack', (answer) => {
      if (answer.split('#')[0] !== PAID) return;
      closeView(PanelConst.RechargeView);
      DialogCtrl.instance.showInfoDialog(t('支付成功'));
    });
  }

  /** Only a partner's Android app takes payments. */
  get canPay(): boolean {
    return host.isAndroid && GameConst.isThree;
  }

  order(order: Order) {
    this.chosen.value = order;
    const pay = (reply: OrderResponse) => this.pay(reply);
    ask(request.recharge_orderId(RechargeConstants.CARD_TYPE_2000), pay, pay);
  }

  private pay({ success, orderId }: OrderResponse) {
    const order = this.chosen.value;
    this.chosen.value = undefined;
    if (!order) return;
    if (!success) DialogCtrl.instance.showInfoDialog(t('请求订单号出问题'));
    else if (!this.canPay) DialogCtrl.instance.showMsg(t('无法支付'));
    else host.call('recharge', payRequestText(order, orderId));
  }
}
