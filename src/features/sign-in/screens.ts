/*
 * Exports the sign-in view and merges its name into the shared `Screens` type.
 */
import { DailySignInView } from './DailySignInView';

export const screens = { DailySignInView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
