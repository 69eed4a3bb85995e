import { request } from '@/net';
import type { MapMarchBean } from '@/protocol';
import type { Cell } from '@/rules/world/MapConst';
import type { SiegeMission } from './SiegeMission';

/** Moves to a friendly cell, or attacks any other. */
export class MoveCityMapPointMission implements SiegeMission {
  constructor(private readonly target: Cell) {}

  submit(march: MapMarchBean): void {
    request.battle_moveCityMapPoint(this.target.x, this.target.y, march.id);
  }
}
