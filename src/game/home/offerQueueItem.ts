/*
 * Opens the list of items that lengthen the build queue and hands the picked one to `payWithItem`,
 * which sends the request at once or first offers to buy the item.
 */
import { payWithItem } from '@/game/items/buyAndUse';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { texts } from '@/rules/text';
import { ask, DialogConst, DialogCtrl, openDialog } from '@/ui';

const t = texts('ui-building');

function lengthenQueue() {
  const question = request.building_addBuildingLimit(FieldData.instance.lastId.value);
  ask(question, () => DialogCtrl.instance.showMsg(t('建筑队列增加成功')));
}

/** Lets the player lengthen the build queue with an item, bought if need be. */
export function offerQueueItem(settled?: () => void) {
  openDialog(DialogConst.ItemListDialog, {
    items: ItemTypeManager.instance.getBuildItems(),
    // `settled` follows the sending of the request, not its reply, and does not run if the
    // purchase is never confirmed.
    fun1: (item: ItemType) => payWithItem(item, lengthenQueue, settled),
  });
}
