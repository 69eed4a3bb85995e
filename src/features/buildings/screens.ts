export { AllBuildView } from './AllBuildView';
export { BuildingView } from './BuildingView';
export { BuildSuccessDialog } from './BuildSuccessDialog';
export { BuildView } from './BuildView';
export { DeleteDialog } from './DeleteDialog';

/**
 * Adds this module's exports to the Screens interface, so a new screen is typed once exported
 * above.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
