export { RechargeView } from './RechargeView';
export { VipView } from './VipView';

/**
 * Taken from the module itself, so a screen exported above joins `Screens` without further change.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
