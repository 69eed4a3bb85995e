import { CityDonateView } from './CityDonateView';
import { CityInfoView } from './CityInfoView';
import { CityVisitView } from './CityVisitView';

export const screens = { CityDonateView, CityInfoView, CityVisitView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
