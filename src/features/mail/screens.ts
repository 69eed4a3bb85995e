/*
 * Adds MailView to the names that the shared Screens type knows.
 */
import { MailView } from './MailView';

export const screens = { MailView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
