import { DialogConst, DialogCtrl, guide, openDialog } from '@/ui';
import type { Item } from './Item';

/** Says that a thing is short and shows where to get it. The tutorial is never interrupted by this. */
export function showGetDialog(item: Item, showTip = true) {
  if (guide.running) return;
  if (showTip) DialogCtrl.instance.showMsg(item.tip);
  if (item.getList()) openDialog(DialogConst.GetDialog, item);
}
