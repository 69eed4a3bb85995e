import { RechargeView } from './RechargeView';
import { VipView } from './VipView';

export const screens = { RechargeView, VipView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
