/*
 * Exports NoticeView as a screen and adds its type to Screens.
 */
import { NoticeView } from './NoticeView';

export const screens = { NoticeView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
