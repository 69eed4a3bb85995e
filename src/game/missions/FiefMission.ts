import { request } from '@/net';
import type { FiefInfoBean, HeroBean } from '@/protocol';
import { type Defences, Mission } from './Mission';
import { getHeroIds, homeOf, refreshMapAround } from './orders';

/** A raid on another lord's fief. */
export class FiefMission extends Mission {
  constructor(
    private readonly fief: FiefInfoBean,
    defences: Defences = [],
  ) {
    super(Mission.MISSION_FIEF, { name: fief.fiefName, defences, cell: fief });
  }

  override submit(heroes: readonly HeroBean[]) {
    request.battle_attackFief(this.fief.fiefId, homeOf(heroes), getHeroIds(heroes));
    refreshMapAround(this.fief);
  }
}
