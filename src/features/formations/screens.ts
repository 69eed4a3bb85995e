export { FormationView } from './FormationView';
export { HeroClassSelectView } from './HeroClassSelectView';
export { HeroTroopView } from './HeroTroopView';

/**
 * Taken from the exports above, so a view exported there joins Screens too.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
