export { GodView } from './GodView';
export { InjureTroopDialog } from './InjureTroopDialog';

/**
 * Merged into `Screens` below, so an export above is enough to register a screen's name and type.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
