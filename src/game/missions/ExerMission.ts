/*
 * Sends heroes from a given fief against a campaign stage, whose name, description, defenders and
 * drops feed the preview. The fief is fixed at construction, so a later change of the fief in view
 * does not affect the request.
 */
import { request } from '@/net';
import type { ExerBean, HeroBean } from '@/protocol';
import { type Defences, Mission } from './Mission';
import { getHeroIds } from './orders';

/** An attack on a stage of the campaign. */
export class ExerMission extends Mission {
  constructor(
    private readonly fiefId: number,
    private readonly stage: ExerBean,
    defences: Defences,
  ) {
    super(Mission.MISSION_EXER, { name: stage.name, info: stage.desc, defences, drops: stage.drop });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.exer_attack(this.fiefId, getHeroIds(heroes), this.stage.exerId);
  }
}
