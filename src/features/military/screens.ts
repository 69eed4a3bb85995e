import { AlarmDialog } from './AlarmDialog';
import { BattleInfoDialog } from './BattleInfoDialog';
import { BattleInfoView } from './BattleInfoView';
import { EnemyFiefListView } from './EnemyFiefListView';

export const screens = { AlarmDialog, BattleInfoDialog, BattleInfoView, EnemyFiefListView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
