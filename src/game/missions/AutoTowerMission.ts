import { request } from '@/net';
import type { HeroBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { type Defences, Mission } from './Mission';
import { getHeroIds } from './orders';

/** Starts the automatic climb of the tower, and remembers who is to fight in it. */
export class AutoTowerMission extends Mission {
  private battleHeroBeans: readonly HeroBean[] = [];

  constructor(defences: Defences = []) {
    super(Mission.MISSION_AUTO_TOWER, { name: BattleInfo.getActionName(Mission.MISSION_AUTO_TOWER), defences });
  }

  override submit(heroes: readonly HeroBean[]) {
    this.battleHeroBeans = heroes;
    request.tower_starAuto();
  }

  /** The climb is first granted, and only then told its heroes. */
  climb(fiefId: number): void {
    request.tower_autoAttack(fiefId, getHeroIds(this.getBattleHeros()));
  }

  getBattleHeros(): readonly HeroBean[] {
    return this.battleHeroBeans;
  }
}
