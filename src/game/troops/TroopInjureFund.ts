import { VipData } from '@/game/player/VipData';
import { onSnapshot } from '@/game/snapshot';
import { playerRecord } from '@/game/state/playerRecord';
import { gameNet } from '@/net';
import { NetConst } from '@/protocol';

/** The fund that pays for curing wounded troops. */
export class TroopInjureFund {
  static readonly instance = new TroopInjureFund();

  private fund = 0;
  private levelRate = 0;

  init() {
    onSnapshot(this, ({ cureFund, gameParams }) => {
      if (!gameParams) return;
      this.fund = cureFund;
      this.levelRate = gameParams.cure_fund_level_rate;
    });
    gameNet.on(
      NetConst.CureFundUpdate,
      ({ cureFund }) => {
        this.fund = cureFund;
      },
      this,
    );
  }

  getFund(): number {
    return this.fund;
  }

  getMaxFund(): number {
    return playerRecord.value.level * this.levelRate + VipData.instance.getCureFund();
  }
}
