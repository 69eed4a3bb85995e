/*
 * Sends the chosen march into a battle, on the side that was set beforehand.
 */
import { request } from '@/net';
import type { BattleStationBean, MapMarchBean } from '@/protocol';
import { askQuietly, closeView, PanelConst } from '@/ui';
import { SiegeMission } from './SiegeMission';

/** Joins the battle for a cell. */
export class JoinCityBattleMission extends SiegeMission {
  private isAttack = false;

  constructor(
    private readonly cityId: number,
    private readonly battle: BattleStationBean,
    accepted?: () => void,
  ) {
    super(accepted);
  }

  /**
   * Has to be called before submit, which otherwise sends false.
   */
  setIsAttack(isAttack: boolean): void {
    this.isAttack = isAttack;
  }

  override submit(march: MapMarchBean): void {
    askQuietly(request.battle_joinCityBattle(this.cityId, this.battle.id, march.id, this.isAttack), this.accepted);
    // Closes at once, without waiting for the server's answer.
    closeView(PanelConst.BattleInfoView);
  }
}
