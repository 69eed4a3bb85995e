export { NationQuestView } from './NationQuestView';
export { QuestView } from './QuestView';

/**
 * Declares the views exported above in Screens under their names.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
