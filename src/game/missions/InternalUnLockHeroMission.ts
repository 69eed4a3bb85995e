/*
 * Fights for the hero slot of one resource point, which the server knows by its type. The
 * preview's texts depend on the kind of mission alone, so they are the same for each point.
 */
import { request } from '@/net';
import type { HeroBean, MypBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { type Defences, Mission } from './Mission';
import { getHeroIds } from './orders';

/** The battle that opens a resource point's hero slot. */
export class InternalUnLockHeroMission extends Mission {
  constructor(
    private readonly point: MypBean,
    defences: Defences,
  ) {
    const kind = Mission.MISSION_INTERNAL_UNLOCKHERO;
    super(kind, { name: BattleInfo.getMissionName(kind), info: BattleInfo.getActionName(kind), defences });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.hero_unLockHero(this.point.type, getHeroIds(heroes));
  }
}
