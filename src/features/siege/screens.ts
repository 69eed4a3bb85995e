export { SiegeAttackView } from './SiegeAttackView';
export { SiegeBattle } from './SiegeBattle';
export { WinDialog } from './WinDialog';

/**
 * Adds the screens exported above to the typed names of screens.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
