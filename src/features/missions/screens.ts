import { EnemyInfoResListView } from './EnemyInfoResListView';
import { HeroSelectListView } from './HeroSelectListView';
import { VisitHeroSeletecdView } from './VisitHeroSeletecdView';

export const screens = { EnemyInfoResListView, HeroSelectListView, VisitHeroSeletecdView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
