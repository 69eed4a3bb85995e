import { CreaterLegionDialog } from './CreaterLegionDialog';
import { LegionCityView } from './LegionCityView';
import { LegionEventView } from './LegionEventView';
import { LegionListView } from './LegionListView';
import { LegionMemberInfoDialog } from './LegionMemberInfoDialog';
import { LegionMemberView } from './LegionMemberView';
import { LegionPromoteDialog } from './LegionPromoteDialog';
import { LegionShopView } from './LegionShopView';
import { LegionVerifyView } from './LegionVerifyView';
import { SelfLegionInfoView } from './SelfLegionInfoView';

export const screens = {
  LegionListView,
  CreaterLegionDialog,
  SelfLegionInfoView,
  LegionMemberView,
  LegionMemberInfoDialog,
  LegionPromoteDialog,
  LegionVerifyView,
  LegionShopView,
  LegionCityView,
  LegionEventView,
};

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
