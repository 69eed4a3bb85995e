import { FieldManager } from '@/game/fief/FieldManager';
import { FieldData } from '@/game/state/FieldData';
import { serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import { AnalyticsApp } from '@/platform/AnalyticsApp';
import { NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import type { CureClock } from '@/rules/troops/curing';
import { DialogCtrl } from '@/ui';

const t = texts('ui-hero');

/** After either of these the list of the wounded is out of date. */
export const CURE_REPLIES = [
  NetConst.Troop_cureAllInjureTroops_Reader,
  NetConst.Troop_cureInjureTroops_Reader,
] as const;

export function cureClock(): CureClock {
  return {
    now: serverNow(),
    shorten: (minutes) => FieldManager.instance.getMaxTime(minutes),
  };
}

export function askForWounded() {
  request.troop_getInjureTroopsTime(FieldData.instance.lastId.value);
}

export function reportCure(name: string, gold: number) {
  AnalyticsApp.instance.onPurchase(name, gold, gold / 10);
}

/** Whether the lord has the gold is for the server to say. `reportName` is what the host's analytics call it. */
export function offerCureAll(gold: number, reportName: string, isStillDue = () => true) {
  DialogCtrl.instance.showConfirmDialog(t('hero_injure_cure.确认', { gold }), () => {
    if (!isStillDue()) return;
    DialogCtrl.instance.showLoading();
    reportCure(reportName, gold);
    request.troop_cureAllInjureTroops(FieldData.instance.lastId.value, true);
  });
}
