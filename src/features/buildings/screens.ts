import { AllBuildView } from './AllBuildView';
import { BuildingView } from './BuildingView';
import { BuildSuccessDialog } from './BuildSuccessDialog';
import { BuildView } from './BuildView';
import { DeleteDialog } from './DeleteDialog';

export const screens = { AllBuildView, BuildingView, BuildSuccessDialog, BuildView, DeleteDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
