import { NationQuestView } from './NationQuestView';
import { QuestView } from './QuestView';

export const screens = { QuestView, NationQuestView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
