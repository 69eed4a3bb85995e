/*
 * Gives the base mission a bare cell as target, then reads it back through `getX` and `getY` for
 * the order.
 */
import { request } from '@/net';
import type { DropResult, HeroBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { type Defences, Mission } from './Mission';
import { fiefInView, getHeroIds } from './orders';

/** An attack on a bandit camp outside the home city. */
export class SweepNewMission extends Mission {
  constructor(
    name: string,
    x: number,
    y: number,
    defences: Defences,
    readonly terrainId: number,
    drops: DropResult | undefined,
  ) {
    // `?? ''` keeps the word "undefined" out of the title.
    const info = `${BattleInfo.getMissionName(Mission.MISSION_SWEEP) ?? ''}${name}`;
    super(Mission.MISSION_SWEEP, { name, info, defences, drops, cell: { x, y } });
  }

  protected override send(heroes: readonly HeroBean[]) {
    // Sets out from the fief in view, even if the first hero belongs to another.
    return request.battle_attackFlat(this.getX(), this.getY(), fiefInView(), getHeroIds(heroes));
  }
}
