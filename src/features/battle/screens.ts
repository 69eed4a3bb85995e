import { Fight } from './Fight';

export const screens = { Fight };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
