import { request } from '@/net';
import type { HeroBean } from '@/protocol';
import { Mission } from './Mission';
import { getHeroIds } from './orders';

/** Names the heroes who defend the player's military title. */
export class DefendTitleMission extends Mission {
  constructor() {
    super(Mission.MISSION_DEFEND_TITLE);
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.nation_chooseBattleHeros(getHeroIds(heroes));
  }
}
