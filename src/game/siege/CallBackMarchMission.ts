import { fiefInView } from '@/game/missions/orders';
import { request } from '@/net';
import type { MapMarchBean } from '@/protocol';
import { texts } from '@/rules/text';
import { askQuietly, DialogCtrl } from '@/ui';
import { SiegeMission } from './SiegeMission';

const t = texts('ui-battle');

/** Breaks out of the siege and goes home, once the player has agreed. */
export class CallBackMarchMission extends SiegeMission {
  override submit(march: MapMarchBean): void {
    DialogCtrl.instance.showConfirmDialog(t('battle_situation.部队召回确认', { name: march.firstHeroName }), () =>
      askQuietly(request.hero_callBackMarch(fiefInView(), march.id)),
    );
  }
}
