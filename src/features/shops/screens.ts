export { ItemBuyDialog } from './ItemBuyDialog';
export { ItemShopView } from './ItemShopView';

/**
 * Adds the screens exported above to the typed screen names.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
