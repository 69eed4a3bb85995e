/*
 * Moves heroes from the fief in view to another one.
 */
import { request } from '@/net';
import type { FiefDataBean, HeroBean } from '@/protocol';
import { type Defences, Mission } from './Mission';
import { fiefInView, getHeroIds } from './orders';

/** Moves heroes to another of the player's fiefs. */
export class DispatchHeroMission extends Mission {
  constructor(
    private readonly destination: FiefDataBean,
    defences: Defences = [],
  ) {
    const { fief } = destination;
    // A fief A at 3,5 is shown as "A(3,5)", and one without a name as "(3,5)". If the destination
    // holds no fief, the mission has no name.
    super(Mission.MISSION_DISPATCH, { name: fief && `${fief.fiefName ?? ''}(${fief.x},${fief.y})`, defences });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.hero_send(fiefInView(), getHeroIds(heroes), this.destination.fief?.fiefId ?? 0);
  }
}
