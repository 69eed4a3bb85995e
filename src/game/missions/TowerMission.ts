/*
 * Sends heroes from the given fief to the tower.
 */
import { request } from '@/net';
import type { HeroBean, TowerNpc } from '@/protocol';
import { type Defences, Mission } from './Mission';
import { getHeroIds } from './orders';

/** A floor of the tower. */
export class TowerMission extends Mission {
  constructor(
    private readonly fiefId: number,
    private readonly floor: TowerNpc,
    defences: Defences,
  ) {
    super(Mission.MISSION_TOWER, { name: floor.missionName, defences });
  }

  protected override send(heroes: readonly HeroBean[]) {
    // The order names no floor: `floor` serves for display here.
    return request.tower_attack(this.fiefId, getHeroIds(heroes));
  }

  override getMissioName() {
    // This is `floor.name`, whereas the base class was given `floor.missionName`.
    return this.floor.name;
  }
}
