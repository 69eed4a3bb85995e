import { GodView } from './GodView';
import { InjureTroopDialog } from './InjureTroopDialog';

export const screens = { GodView, InjureTroopDialog };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
