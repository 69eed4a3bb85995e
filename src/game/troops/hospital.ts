import { FieldManager } from '@/game/fief/FieldManager';
import { reportGold } from '@/game/items/costs';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import { type BuildingBean, BuildingConstants, type BuildingGoldInfoResponse, present } from '@/protocol';
import { texts } from '@/rules/text';
import { type CureClock, cureAllGold } from '@/rules/troops/curing';
import { ask, askQuietly, DialogCtrl, ignoreRefusal } from '@/ui';

const t = texts('ui-hero');

export function cureClock(): CureClock {
  return {
    now: serverNow(),
    shorten: (minutes) => FieldManager.instance.getMaxTime(minutes),
  };
}

/** How fast a hospital cures at its last, present and next level. Another building is not asked about. */
export function askForRates({ type, position }: BuildingBean, show: (rates: BuildingGoldInfoResponse) => void) {
  if (type !== BuildingConstants.GOD_BUILDING_TYPE) return;
  askQuietly(request.building_getGodBuildingMsg(FieldData.instance.lastId.value, position), show, ignoreRefusal);
}

/** The screens that show the wounded follow the reply. */
export function askForWounded() {
  askQuietly(request.troop_getInjureTroopsTime(FieldData.instance.lastId.value));
}

/** Cures all the wounded, once the lord has agreed to the price of those who lie there by then. */
export function cureAll(reportName: string, extraSteps = 0, agreed = -1) {
  const fiefId = FieldData.instance.lastId.value;
  ask(request.troop_getInjureTroopsTime(fiefId), ({ troops }) => {
    const wounded = present(troops);
    if (wounded.length === 0) return;
    const gold = cureAllGold(wounded, playerRecord.value.level, cureClock(), extraSteps);
    if (gold <= agreed) {
      reportGold(reportName, gold);
      ask(request.troop_cureAllInjureTroops(fiefId, true), askForWounded);
    } else {
      const question = t('hero_injure_cure.确认', { gold });
      DialogCtrl.instance.showConfirmDialog(question, () => cureAll(reportName, extraSteps, gold));
    }
  });
}
