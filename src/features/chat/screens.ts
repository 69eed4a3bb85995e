import { ChatMainView } from './ChatMainView';
import { PlayerInfoView } from './PlayerInfoView';
import { PlayerSearchView } from './PlayerSearchView';
import { RelationView } from './RelationView';

export const screens = { ChatMainView, PlayerInfoView, PlayerSearchView, RelationView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
