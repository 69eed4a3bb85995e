/*
 * Offers the wheel view and adds its name to `Screens`.
 */
import { WheelMainView } from './WheelMainView';

export const screens = { WheelMainView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
