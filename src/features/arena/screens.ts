import { ArenaAddTimesView } from './ArenaAddTimesView';
import { ArenaBonusDialog } from './ArenaBonusDialog';
import { ArenaMainView } from './ArenaMainView';
import { ArenaRankListView } from './ArenaRankListView';
import { ArenaRecordListView } from './ArenaRecordListView';

export const screens = { ArenaAddTimesView, ArenaBonusDialog, ArenaMainView, ArenaRankListView, ArenaRecordListView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
