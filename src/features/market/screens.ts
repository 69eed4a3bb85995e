import { MarketView } from './MarketView';

export const screens = { MarketView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
