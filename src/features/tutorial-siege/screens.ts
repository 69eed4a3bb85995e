/*
 * Exports the siege's screen and merges its name into the shared Screens type.
 */
import { SiegeBattleGuide } from './SiegeBattleGuide';

export const screens = { SiegeBattleGuide };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
