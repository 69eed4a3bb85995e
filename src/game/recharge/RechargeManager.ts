import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { present, type RechargeCardBean } from '@/protocol';

/** What the server offers for money, as the last login told. */
export class RechargeManager {
  static readonly instance = new RechargeManager();

  private readonly rechargeinfo = playerState<RechargeCardBean[]>([]);

  init() {
    onSnapshot(this, ({ rechargeCards }) => (this.rechargeinfo.value = present(rechargeCards)));
  }

  getrechargeinfo(): RechargeCardBean[] {
    return this.rechargeinfo.value;
  }
}
