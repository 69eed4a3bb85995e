/*
 * Keeps the balance of the cure fund and the rate behind its ceiling, both from the login
 * snapshot, while later pushes change the balance alone.
 */
import { VipData } from '@/game/player/VipData';
import { onSnapshot } from '@/game/snapshot';
import { playerRecord } from '@/game/state/playerRecord';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { NetConst } from '@/protocol';

/** The fund that pays for curing wounded troops. */
export class TroopInjureFund {
  static readonly instance = new TroopInjureFund();

  private readonly fund = playerState(0);
  private readonly levelRate = playerState(0);

  init() {
    // Without `gameParams` a snapshot changes neither value, not even the balance.
    onSnapshot(this, ({ cureFund, gameParams }) => {
      if (!gameParams) return;
      this.fund.value = cureFund;
      this.levelRate.value = gameParams.cure_fund_level_rate;
    });
    gameNet.on(NetConst.CureFundUpdate, ({ cureFund }) => (this.fund.value = cureFund), this);
  }

  getFund(): number {
    return this.fund.value;
  }

  /**
   * At level 10, with a rate of 500 and 2000 from VIP, the ceiling is 10 × 500 + 2000 = 7000.
   */
  getMaxFund(): number {
    return playerRecord.value.level * this.levelRate.value + VipData.instance.getCureFund();
  }
}
