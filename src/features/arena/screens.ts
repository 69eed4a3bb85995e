export { ArenaAddTimesView } from './ArenaAddTimesView';
export { ArenaBonusDialog } from './ArenaBonusDialog';
export { ArenaMainView } from './ArenaMainView';
export { ArenaRankListView } from './ArenaRankListView';
export { ArenaRecordListView } from './ArenaRecordListView';

/**
 * Takes the types of this module's own exports, so that a view exported above joins Screens
 * without a second list.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
