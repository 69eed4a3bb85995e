/*
 * Sends heroes against the holder of a title, who is identified to the server by rank alone. No
 * target is passed on, so the preview getters yield undefined, no defenders and coordinates of 0.
 */
import { request } from '@/net';
import type { HeroBean, TitleFightRankBean } from '@/protocol';
import { Mission } from './Mission';
import { getHeroIds } from './orders';

/** Challenges the holder of a military title. */
export class ChallengeTitleMission extends Mission {
  constructor(private readonly title: TitleFightRankBean) {
    super(Mission.MISSION_CHALLENGE_TITLE);
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.nation_attack(getHeroIds(heroes), this.title.rank);
  }
}
