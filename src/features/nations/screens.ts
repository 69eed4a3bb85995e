import { LegionPermissionDialog } from './LegionPermissionDialog';
import { MilitaryChallengeDialog } from './MilitaryChallengeDialog';
import { NationCivilView } from './NationCivilView';
import { NationCreateView } from './NationCreateView';
import { NationInfoView } from './NationInfoView';
import { NationManagerView } from './NationManagerView';
import { NationMilitaryView } from './NationMilitaryView';
import { NationStatusView } from './NationStatusView';
import { NationUnionView } from './NationUnionView';

export const screens = {
  NationView: NationInfoView,
  NationCivilView,
  NationMilitaryView,
  MilitaryChallengeDialog,
  NationStatusView,
  NationUnionView,
  NationCreateView,
  NationManagerView,
  LegionPermissionDialog,
};

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
