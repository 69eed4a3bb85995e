import { request } from '@/net';
import type { BattleStationBean, MapMarchBean } from '@/protocol';
import { closeView, PanelConst } from '@/ui';
import type { SiegeMission } from './SiegeMission';

/** Joins the battle for a cell. */
export class JoinCityBattleMission implements SiegeMission {
  private isAttack = false;

  constructor(
    private readonly cityId: number,
    private readonly battle: BattleStationBean,
  ) {}

  setIsAttack(isAttack: boolean): void {
    this.isAttack = isAttack;
  }

  submit(march: MapMarchBean): void {
    request.battle_joinCityBattle(this.cityId, this.battle.id, march.id, this.isAttack);
    closeView(PanelConst.BattleInfoView);
  }
}
