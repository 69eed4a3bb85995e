import { FormationView } from './FormationView';
import { HeroClassSelectView } from './HeroClassSelectView';
import { HeroTroopView } from './HeroTroopView';

export const screens = { FormationView, HeroClassSelectView, HeroTroopView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
