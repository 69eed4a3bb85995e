import { texts } from '@/rules/text';
import { DialogCtrl } from '@/ui';

const t = texts('ui-tech');

/** Tells why a research was not started, or not cancelled. */
export function toastResearchRefusal({ errorMsg }: { errorMsg?: string | undefined }) {
  if (errorMsg?.includes('金币')) DialogCtrl.instance.showMsg(t('building_info_tech.立刻研究失败'));
  else DialogCtrl.instance.showMsg(t('building_info_tech.研究失败'), errorMsg);
}
