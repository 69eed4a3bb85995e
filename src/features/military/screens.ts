export { AlarmDialog } from './AlarmDialog';
export { BattleInfoDialog } from './BattleInfoDialog';
export { BattleInfoView } from './BattleInfoView';
export { EnemyFiefListView } from './EnemyFiefListView';

type Own = typeof import('./screens');
/**
 * Merges this module's own exports into `Screens`, so its keys follow the export list above.
 */
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
