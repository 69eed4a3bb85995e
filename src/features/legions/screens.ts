export { CreaterLegionDialog } from './CreaterLegionDialog';
export { LegionCityView } from './LegionCityView';
export { LegionEventView } from './LegionEventView';
export { LegionListView } from './LegionListView';
export { LegionMemberInfoDialog } from './LegionMemberInfoDialog';
export { LegionMemberView } from './LegionMemberView';
export { LegionPromoteDialog } from './LegionPromoteDialog';
export { LegionShopView } from './LegionShopView';
export { LegionVerifyView } from './LegionVerifyView';
export { SelfLegionInfoView } from './SelfLegionInfoView';

/**
 * The module's own type lists its exports, so a class exported above also joins `Screens` under
 * its exported name, with nothing to add here. The merge exists in types only and leaves no
 * run-time code.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
