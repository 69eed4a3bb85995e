export { LegionPermissionDialog } from './LegionPermissionDialog';
export { MilitaryChallengeDialog } from './MilitaryChallengeDialog';
export { NationCivilView } from './NationCivilView';
export { NationCreateView } from './NationCreateView';
export { NationInfoView as NationView } from './NationInfoView';
export { NationManagerView } from './NationManagerView';
export { NationMilitaryView } from './NationMilitaryView';
export { NationStatusView } from './NationStatusView';
export { NationUnionView } from './NationUnionView';

type Own = typeof import('./screens');
/**
 * Merges the exports above into the Screens interface of '@/ui', which types the views by name. It
 * has to be an interface, since a type alias can't be merged across modules.
 */
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
