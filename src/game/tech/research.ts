/*
 * Sends the requests that start or cancel research, and tells the player when one is refused.
 */
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import type { TechBean } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, DialogCtrl } from '@/ui';

const t = texts('ui-tech');

/**
 * A refusal that mentions 金币 (gold) gets its own text without the server's message; any other
 * passes `errorMsg` on, even when undefined.
 */
function tellRefusal({ errorMsg }: { errorMsg?: string | undefined }) {
  if (errorMsg?.includes('金币')) DialogCtrl.instance.showMsg(t('building_info_tech.立刻研究失败'));
  else DialogCtrl.instance.showMsg(t('building_info_tech.研究失败'), errorMsg);
}

export function startResearch(type: number, withGold: boolean) {
  ask(request.tech_upgradeTech(FieldData.instance.lastId.value, type, withGold), undefined, tellRefusal);
}

/**
 * The fief comes from the technology's bean, whereas starting uses `lastId`.
 */
export function cancelResearch({ fiefId, type }: TechBean) {
  ask(request.tech_cancleUpTech(fiefId, type), undefined, tellRefusal);
}
