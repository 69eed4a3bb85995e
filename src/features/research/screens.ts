export { TechListView } from './TechListView';
export { TechSuccessDialog } from './TechSuccessDialog';
export { TechSure1Dialog } from './TechSure1Dialog';
export { TechSure2Dialog } from './TechSure2Dialog';

/**
 * Derived from the exports above, so the names can't drift from them.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
