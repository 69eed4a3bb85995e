import { type DailyQuestBean, GPSType, type MainQuestBean } from '@/protocol';

export type ListedQuest = MainQuestBean | DailyQuestBean;

const hasButton = ({ finish, mid }: ListedQuest) => finish || mid !== GPSType.Null;

/** The server's order, with the quests that offer nothing to tap at the end. */
export function inListOrder(quests: readonly ListedQuest[] | undefined): ListedQuest[] | undefined {
  return quests && [...quests.filter(hasButton), ...quests.filter((quest) => !hasButton(quest))];
}
