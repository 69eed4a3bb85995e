import { BattleTargetView } from './BattleTargetView';
import { GetItemDialog } from './GetItemDialog';
import { PractiseDefenceView } from './PractiseDefenceView';

export const screens = { BattleTargetView, GetItemDialog, PractiseDefenceView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
