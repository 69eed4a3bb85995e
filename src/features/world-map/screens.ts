export { FindDialog } from './FindDialog';
export { MainMap } from './MainMap';
export { MapMiniView } from './MapMiniView';

/**
 * Merged into Screens below, this makes the exports above known by name.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
