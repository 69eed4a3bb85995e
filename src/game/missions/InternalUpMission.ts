/*
 * Fights to raise a resource point's level, naming the point in the preview and its type in the
 * request. The gains are there for display and are not sent.
 */
import { request } from '@/net';
import type { HeroBean, KeyValueBean, MypBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { type Defences, Mission } from './Mission';
import { getHeroIds } from './orders';

/** The battle that raises a resource point's level. `gains` are what the next level brings. */
export class InternalUpMission extends Mission {
  constructor(
    private readonly point: MypBean,
    readonly gains: readonly KeyValueBean[],
    defences: Defences,
  ) {
    const kind = Mission.MISSION_INTERNAL_UP;
    super(kind, {
      name: BattleInfo.getMissionName(kind, { name: point.name ?? '' }),
      info: BattleInfo.getActionName(kind),
      defences,
    });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.hero_mypUpLevel(this.point.type, getHeroIds(heroes));
  }

  getInternalUpName(): string {
    return this.point.name ?? '';
  }
}
