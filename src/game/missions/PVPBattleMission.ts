import type { HeroBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { Mission } from './Mission';

/** Hands the chosen heroes to the PvP room, which sends them when its player is ready. */
export class PVPBattleMission extends Mission {
  constructor(private readonly take: (heroes: readonly HeroBean[]) => void) {
    super(Mission.MISSION_PVP_BATTLE, { name: BattleInfo.getActionName(Mission.MISSION_PVP_BATTLE) });
  }

  protected override send(heroes: readonly HeroBean[]) {
    this.take(heroes);
    return undefined;
  }
}
