export { EnemyInfoResListView } from './EnemyInfoResListView';
export { HeroSelectListView } from './HeroSelectListView';
export { VisitHeroSeletecdView } from './VisitHeroSeletecdView';

/**
 * The type of this very module, so a screen exported above needs no second entry here.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
