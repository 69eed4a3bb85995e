export { Fight } from './Fight';

/**
 * This module's own type, so each export above joins Screens by itself.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
