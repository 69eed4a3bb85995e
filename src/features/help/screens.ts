/*
 * Offers the help view and adds its name to Screens.
 */
import { HelpView } from './HelpView';

export const screens = { HelpView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
