/*
 * Offers the broadcast strip as a screen and adds its type to Screens.
 */
import { TopDialog } from './TopDialog';

export const screens = { TopDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
