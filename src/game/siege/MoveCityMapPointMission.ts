/*
 * Sends a march to one cell of the siege map, and works out how long the heroes need to get there.
 */
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import type { HeroBean, MapMarchBean } from '@/protocol';
import type { Cell } from '@/rules/world/MapConst';
import { askQuietly } from '@/ui';
import { SiegeMission } from './SiegeMission';

/** Moves to a friendly cell, or attacks any other. */
export class MoveCityMapPointMission extends SiegeMission {
  constructor(
    private readonly target: Cell,
    accepted?: () => void,
  ) {
    super(accepted);
  }

  override submit(march: MapMarchBean): void {
    askQuietly(request.battle_moveCityMapPoint(this.target.x, this.target.y, march.id), this.accepted);
  }

  /**
   * Measured from the current fief to the target. An answer of 0 means that there is no current
   * fief, not an instant march.
   */
  override getMarchSecondsNew(heroes: readonly HeroBean[]): number {
    const fief = FieldData.instance.curFiefDataBean?.fief;
    return fief ? this.getMarchSeconds(fief, this.target, heroes) : 0;
  }
}
