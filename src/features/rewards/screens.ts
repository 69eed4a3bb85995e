import { GetDialog } from './GetDialog';
import { GoDialog } from './GoDialog';
import { ItemDesDaialog } from './ItemDesDaialog';
import { SpDialog } from './SpDialog';
import { TreasureBoxDialog } from './TreasureBoxDialog';
import { UseItemDialog } from './UseItemDialog';

export const screens = { GetDialog, GoDialog, ItemDesDaialog, SpDialog, TreasureBoxDialog, UseItemDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
