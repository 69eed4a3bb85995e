export { GetDialog } from './GetDialog';
export { GoDialog } from './GoDialog';
export { ItemDesDaialog } from './ItemDesDaialog';
export { SpDialog } from './SpDialog';
export { TreasureBoxDialog } from './TreasureBoxDialog';
export { UseItemDialog } from './UseItemDialog';

/**
 * An interface can't extend an import type directly, so the module's own type gets a name first.
 */
type Own = typeof import('./screens');
/**
 * Merges the exports above into Screens, keyed by export name.
 */
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
