/*
 * Attacks another lord's fief by its id, and takes a player who has waited for the answer back to
 * the map.
 */
import { gameNet, request } from '@/net';
import { eventType, type FiefInfoBean, type HeroBean } from '@/protocol';
import { closeView, PanelConst } from '@/ui';
import { type Defences, Mission } from './Mission';
import { getHeroIds, homeOf } from './orders';

/** A raid on another lord's fief. */
export class FiefMission extends Mission {
  constructor(
    private readonly fief: FiefInfoBean,
    defences: Defences = [],
  ) {
    super(Mission.MISSION_FIEF, { name: fief.fiefName, defences, cell: fief });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.battle_attackFief(this.fief.fiefId, homeOf(heroes), getHeroIds(heroes));
  }

  /**
   * Runs only when settle has returned true. A player who has moved on keeps the views he has
   * open.
   */
  protected override leadOn() {
    closeView(PanelConst.EnemyFiefListView);
    gameNet.emit(eventType.openditu);
  }
}
