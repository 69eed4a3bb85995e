/*
 * Exports this feature's screen and adds its type to the shared `Screens` interface.
 */
import { RankView } from './RankView';

export const screens = { RankView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
