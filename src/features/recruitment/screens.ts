export { FavorHeroInfoDialog } from './FavorHeroInfoDialog';
export { FavorView } from './FavorView';
export { HeroCapitulateView } from './HeroCapitulateView';
export { HeroCaptureView } from './HeroCaptureView';
export { HeroFamousView } from './HeroFamousView';
export { HeroGlamourReplaceView } from './HeroGlamourReplaceView';
export { HeroIncludingView } from './HeroIncludingView';
export { HeroMoneyDialog } from './HeroMoneyDialog';

/**
 * The type of this module itself, so that a view exported above needs no second entry in a list of
 * names.
 */
type Own = typeof import('./screens');
/**
 * Declaration merging: the shared interface gains one member for each export of this module.
 */
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
