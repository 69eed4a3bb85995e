/*
 * Adds GuideDialog to the shared Screens interface through declaration merging.
 */
import { GuideDialog } from './GuideDialog';

export const screens = { GuideDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
