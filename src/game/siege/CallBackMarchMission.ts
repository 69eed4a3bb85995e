import { fiefInView } from '@/game/missions/orders';
import { request } from '@/net';
import type { MapMarchBean } from '@/protocol';
import { DialogCtrl } from '@/ui';
import type { SiegeMission } from './SiegeMission';

/** Breaks out of the siege and goes home, once the player has agreed to `tip`. */
export class CallBackMarchMission implements SiegeMission {
  constructor(private readonly tip: string) {}

  submit(march: MapMarchBean): void {
    DialogCtrl.instance.showConfirmDialog(this.tip, () => request.hero_callBackMarch(fiefInView(), march.id));
  }
}
