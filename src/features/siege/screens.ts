import { SiegeAttackView } from './SiegeAttackView';
import { SiegeBattle } from './SiegeBattle';
import { WinDialog } from './WinDialog';

export const screens = { SiegeBattle, SiegeAttackView, WinDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
