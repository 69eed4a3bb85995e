import { BarracksListView } from './BarracksListView';
import { DissTroopDialog } from './DissTroopDialog';
import { HeroInjureView } from './HeroInjureView';
import { RecruitView } from './RecruitView';
import { YanView } from './YanView';

export const screens = { BarracksListView, DissTroopDialog, HeroInjureView, RecruitView, YanView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
