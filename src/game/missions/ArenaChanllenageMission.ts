/*
 * Sends heroes against one arena opponent, whose name and defenders fill the preview. The target
 * has no cell, so its march time is 0 and acceptance does not refresh the world map.
 */
import { request } from '@/net';
import type { AthleticPlayer, HeroBean } from '@/protocol';
import { type Defences, Mission } from './Mission';
import { getHeroIds } from './orders';

/** Challenges a lord in the arena. */
export class ArenaChanllenageMission extends Mission {
  constructor(
    private readonly opponent: AthleticPlayer,
    defences: Defences,
  ) {
    super(Mission.MISSION_ARENA_CHANLLENAGE, { name: opponent.playerName, defences });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.athletics_attack(this.opponent.playerId, getHeroIds(heroes));
  }
}
