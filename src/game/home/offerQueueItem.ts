import { payWithItem } from '@/game/items/buyAndUse';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { DialogConst, openDialog } from '@/ui';

/** Lets the player lengthen the build queue with an item, bought if need be. The home map hears the reply. */
export function offerQueueItem(settled?: () => void) {
  openDialog(DialogConst.ItemListDialog, {
    items: ItemTypeManager.instance.getBuildItems(),
    fun1: (item: ItemType) =>
      payWithItem(item, () => request.building_addBuildingLimit(FieldData.instance.lastId.value), settled),
  });
}
