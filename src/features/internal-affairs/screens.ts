export { InternalDetailsView } from './InternalDetailsView';
export { InternalTroopView } from './InternalTroopView';
export { InternalView } from './InternalView';

/**
 * The module takes its own type, so a newly exported view joins Screens by itself.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
