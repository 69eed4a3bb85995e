/*
 * Exports the map as a screen and adds its name to the shared `Screens` type.
 */
import { FiledMap } from './FiledMap';

export const screens = { FiledMap };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
