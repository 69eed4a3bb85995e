export { BarracksListView } from './BarracksListView';
export { DissTroopDialog } from './DissTroopDialog';
export { HeroInjureView } from './HeroInjureView';
export { RecruitView } from './RecruitView';
export { YanView } from './YanView';

/**
 * Adds the exports above to the known screens, so a new export is typed without a second list.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
