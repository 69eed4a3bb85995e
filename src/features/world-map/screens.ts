import { FindDialog } from './FindDialog';
import { MainMap } from './MainMap';
import { MapMiniView } from './MapMiniView';

export const screens = { MainMap, MapMiniView, FindDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
