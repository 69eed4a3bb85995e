export { BattleTargetView } from './BattleTargetView';
export { GetItemDialog } from './GetItemDialog';
export { PractiseDefenceView } from './PractiseDefenceView';

type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  // Every export above becomes a member of `Screens`, keyed by its export name.
  interface Screens extends Own {}
}
