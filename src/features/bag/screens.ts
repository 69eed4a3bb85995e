import { ItemBuyAndUseDialog } from './ItemBuyAndUseDialog';
import { ItemDropDialog } from './ItemDropDialog';
import { ItemListDialog } from './ItemListDialog';
import { ItemShowDialog } from './ItemShowDialog';
import { ItemStorageView } from './ItemStorageView';
import { ItemUseDialog } from './ItemUseDialog';
import { UseItemBuffDialog } from './UseItemBuffDialog';

export const screens = {
  ItemBuyAndUseDialog,
  ItemDropDialog,
  ItemListDialog,
  ItemShowDialog,
  ItemStorageView,
  ItemUseDialog,
  UseItemBuffDialog,
};

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
