export { MarketView } from './MarketView';

/**
 * The module imports its own type, so a view exported above also becomes a name in Screens.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
