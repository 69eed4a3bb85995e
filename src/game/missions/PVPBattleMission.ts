import { gameNet } from '@/net';
import { eventType, type HeroBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { type Defences, Mission } from './Mission';

declare module '@/net/events' {
  interface ClientEvents {
    PVPBattleMission_PEIBING: { isAttack: boolean; beans: readonly HeroBean[] };
  }
}

/** Hands the chosen heroes to the PvP room, which sends the request itself. */
export class PVPBattleMission extends Mission {
  constructor(
    defences: Defences,
    readonly battleId: number,
    private readonly isAttack: boolean,
  ) {
    super(Mission.MISSION_PVP_BATTLE, { name: BattleInfo.getActionName(Mission.MISSION_PVP_BATTLE), defences });
  }

  override submit(heroes: readonly HeroBean[]) {
    gameNet.emit(eventType.PVPBattleMission_PEIBING, { isAttack: this.isAttack, beans: heroes });
  }
}
