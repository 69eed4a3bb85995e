export { RoleView } from './RoleView';
export { UpLevelDialog } from './UpLevelDialog';

/**
 * Named first, since an interface can't extend an import type directly.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
