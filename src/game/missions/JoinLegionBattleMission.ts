/*
 * Joins a legion battle with heroes from the fief in view. That fief is read when the heroes are
 * sent, not when the mission is made. The target has no cell, so the march time comes out as 0.
 */
import { request } from '@/net';
import type { HeroBean, LegionBattleStationBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { type Defences, Mission } from './Mission';
import { fiefInView, getHeroIds } from './orders';

/** Joins a battle between two legions. */
export class JoinLegionBattleMission extends Mission {
  constructor(
    defences: Defences,
    private readonly battle: LegionBattleStationBean,
  ) {
    super(Mission.MISSION_LEGION_BATTLE, { name: BattleInfo.getActionName(Mission.MISSION_LEGION_BATTLE), defences });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.legion_joinLegionBattle(this.battle.battleId, fiefInView(), getHeroIds(heroes));
  }
}
