export { ItemBuyAndUseDialog } from './ItemBuyAndUseDialog';
export { ItemDropDialog } from './ItemDropDialog';
export { ItemListDialog } from './ItemListDialog';
export { ItemShowDialog } from './ItemShowDialog';
export { ItemStorageView } from './ItemStorageView';
export { ItemUseDialog } from './ItemUseDialog';
export { UseItemBuffDialog } from './UseItemBuffDialog';

/**
 * The module imports its own type, so adding an export above is enough to add its name to Screens.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
