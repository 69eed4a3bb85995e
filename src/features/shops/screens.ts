import { ItemBuyDialog } from './ItemBuyDialog';
import { ItemShopView } from './ItemShopView';

export const screens = { ItemBuyDialog, ItemShopView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
