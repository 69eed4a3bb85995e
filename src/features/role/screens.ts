import { RoleView } from './RoleView';
import { UpLevelDialog } from './UpLevelDialog';

export const screens = { RoleView, UpLevelDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
