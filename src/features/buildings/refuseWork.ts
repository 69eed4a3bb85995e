import { offerQueueItem } from '@/game/home/offerQueueItem';
import { type CommonResponse, ExceptionCode } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl, toastRefusal } from '@/ui';

const t = texts('ui-building');

/** Tells why the server has not set a building to work, and what can be done about it. */
export function refuseWork(reply: CommonResponse) {
  if (reply.ok === ExceptionCode.BUILDING_REACH_LIMIT)
    DialogCtrl.instance.showConfirmDialog('建筑队列不足，是否跳转使用征役令', offerQueueItem);
  else if (reply.ok === ExceptionCode.BUILDING_LV_GT_HALL) DialogCtrl.instance.showMsg(t('建筑等级'));
  else toastRefusal(reply);
}
