import { request } from '@/net';
import type { FiefInfoBean, HeroBean } from '@/protocol';
import { type Defences, Mission } from './Mission';
import { getHeroIds, homeOf, refreshMapAround } from './orders';

/** Strikes back at the raider whom a mail names. */
export class RevengeMission extends Mission {
  constructor(
    private readonly fief: FiefInfoBean,
    defences: Defences,
    private readonly mailId: string,
  ) {
    super(Mission.MISSION_REVENGE, { name: fief.fiefName, defences, cell: fief });
  }

  override submit(heroes: readonly HeroBean[]) {
    request.battle_revengeFief(this.fief.fiefId, homeOf(heroes), getHeroIds(heroes), this.mailId);
    refreshMapAround(this.fief);
  }
}
