import { fiefInView } from '@/game/missions/orders';
import { request } from '@/net';
import type { MapMarchBean } from '@/protocol';
import { askQuietly, DialogCtrl } from '@/ui';
import { SiegeMission } from './SiegeMission';

/** Breaks out of the siege and goes home, once the player has agreed to `tip`. */
export class CallBackMarchMission extends SiegeMission {
  constructor(private readonly tip: string) {
    super();
  }

  override submit(march: MapMarchBean): void {
    DialogCtrl.instance.showConfirmDialog(this.tip, () =>
      askQuietly(request.hero_callBackMarch(fiefInView(), march.id)),
    );
  }
}
