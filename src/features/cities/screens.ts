export { CityDonateView } from './CityDonateView';
export { CityInfoView } from './CityInfoView';
export { CityVisitView } from './CityVisitView';

/**
 * Types every view exported above as a member of `Screens`, without a run-time import.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
