import { SweepInfo } from '@/game/home/SweepInfo';
import { request } from '@/net';
import type { HeroBean, SweepBean } from '@/protocol';
import { type Defences, Mission } from './Mission';
import { getHeroIds, homeOf } from './orders';

/** An attack on a bandit camp that is named by its place in the server's list. */
export class SweepMission extends Mission {
  constructor(
    defences: Defences,
    private readonly camp: SweepBean,
  ) {
    super(Mission.MISSION_SWEEP, { name: SweepInfo.getName(camp.type), defences });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.sweep_attack(homeOf(heroes), getHeroIds(heroes), this.camp.index);
  }
}
