export { ChangeNameDialog } from './ChangeNameDialog';
export { ChangeNoticeDialog } from './ChangeNoticeDialog';
export { SelectedPlayerIconView } from './SelectedPlayerIconView';

type Own = typeof import('./screens');
/**
 * Acts on types alone: it adds the classes above to `Screens` and registers nothing at run time.
 */
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
