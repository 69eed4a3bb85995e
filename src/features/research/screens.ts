import { TechListView } from './TechListView';
import { TechSuccessDialog } from './TechSuccessDialog';
import { TechSure1Dialog } from './TechSure1Dialog';
import { TechSure2Dialog } from './TechSure2Dialog';

export const screens = { TechListView, TechSuccessDialog, TechSure1Dialog, TechSure2Dialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
