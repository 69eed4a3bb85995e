import { ChangeNameDialog } from './ChangeNameDialog';
import { ChangeNoticeDialog } from './ChangeNoticeDialog';
import { SelectedPlayerIconView } from './SelectedPlayerIconView';

export const screens = { ChangeNameDialog, ChangeNoticeDialog, SelectedPlayerIconView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
