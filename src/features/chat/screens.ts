export { ChatMainView } from './ChatMainView';
export { PlayerInfoView } from './PlayerInfoView';
export { PlayerSearchView } from './PlayerSearchView';
export { RelationView } from './RelationView';

/**
 * Merges this module's exports into Screens, so a screen exported above needs no second entry for
 * its type.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
