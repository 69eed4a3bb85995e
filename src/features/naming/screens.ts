import { ChangeNameDialog } from './ChangeNameDialog';

export const screens = { ChangeNameDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
