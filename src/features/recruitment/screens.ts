import { FavorHeroInfoDialog } from './FavorHeroInfoDialog';
import { FavorView } from './FavorView';
import { HeroCapitulateView } from './HeroCapitulateView';
import { HeroCaptureView } from './HeroCaptureView';
import { HeroFamousView } from './HeroFamousView';
import { HeroGlamourReplaceView } from './HeroGlamourReplaceView';
import { HeroIncludingView } from './HeroIncludingView';
import { HeroMoneyDialog } from './HeroMoneyDialog';

export const screens = {
  FavorHeroInfoDialog,
  FavorView,
  HeroCapitulateView,
  HeroCaptureView,
  HeroFamousView,
  HeroGlamourReplaceView,
  HeroIncludingView,
  HeroMoneyDialog,
};

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
