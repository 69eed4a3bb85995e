/*
 * Exports the speed-up dialog and merges its name into the shared `Screens` type.
 */
import { ItemListTimeDialog } from './ItemListTimeDialog';

export const screens = { ItemListTimeDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
