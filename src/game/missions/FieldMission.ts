/*
 * Attacks a point on the map that is known by its coordinates alone.
 */
import { request } from '@/net';
import type { DropResult, HeroBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { type Defences, Mission } from './Mission';
import { getHeroIds, homeOf } from './orders';

/** An attack on farmland, a wood or a mine. */
export class FieldMission extends Mission {
  constructor(
    name: string,
    x: number,
    y: number,
    defences: Defences,
    readonly terrainId: number,
    drops: DropResult | undefined,
  ) {
    const info = BattleInfo.getMissionName(Mission.MISSION_FIELD);
    super(Mission.MISSION_FIELD, { name, info, defences, drops, cell: { x, y } });
  }

  protected override send(heroes: readonly HeroBean[]) {
    // The coordinates are kept only in the target's cell, so they are read back through the base
    // class.
    const [x, y] = [this.getX(), this.getY()];
    return request.battle_attackMapPoint(x, y, homeOf(heroes), getHeroIds(heroes));
  }
}
