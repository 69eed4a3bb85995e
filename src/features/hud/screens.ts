import { MainView } from './MainView';
import { OffLineDialog } from './OffLineDialog';

export const screens = { MainView, OffLineDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
