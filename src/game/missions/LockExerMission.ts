/*
 * Fights the holders of a plot through the building request, though the plot is described by the
 * same kind of stage as in the campaign. The preview takes its name, text and drops from that
 * stage.
 */
import { request } from '@/net';
import type { ExerBean, HeroBean } from '@/protocol';
import { type Defences, Mission } from './Mission';
import { getHeroIds } from './orders';

/** A battle against those who hold a plot of the home city. */
export class LockExerMission extends Mission {
  constructor(
    private readonly fiefId: number,
    private readonly stage: ExerBean,
    defences: Defences,
  ) {
    super(Mission.MISSION_LOCKEXER, { name: stage.name, info: stage.desc, defences, drops: stage.drop });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.building_attack(this.fiefId, getHeroIds(heroes), this.stage.exerId);
  }
}
