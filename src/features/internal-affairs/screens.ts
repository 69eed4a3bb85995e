import { InternalDetailsView } from './InternalDetailsView';
import { InternalTroopView } from './InternalTroopView';
import { InternalView } from './InternalView';

export const screens = { InternalDetailsView, InternalTroopView, InternalView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
