export { MainView } from './MainView';
export { OffLineDialog } from './OffLineDialog';

/**
 * Taken from this module's own exports, so a view exported above joins Screens without a second
 * entry.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
