/*
 * Exports the activity window and adds it to the shared `Screens` interface.
 */
import { ActivityView } from './ActivityView';

export const screens = { ActivityView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
