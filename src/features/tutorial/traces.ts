import { PractiseManager } from '@/game/campaign/PractiseManager';
import { EquipManager } from '@/game/equipment/EquipManager';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { present } from '@/protocol';
import { sumBy } from '@/rules/numbers';

export const mainQuest = () => QuestViewManager.instance.getMainQuestBean();

/** The quest that can be claimed. */
export const claim = () => (mainQuest()?.finish ? String(mainQuest()?.questId) : undefined);

/** What a lord has built, recruited, researched, forged, hired and conquered. Any such order changes it for good. */
export function estate(): string {
  const { buildings, curFiefDataBean, heros } = FieldData.instance;
  return [
    sumBy(buildings, ({ type, level, status }) => 1000 * type + 10 * level + status),
    sumBy(present(curFiefDataBean?.playerTroops), ({ count }) => count),
    sumBy(heros, ({ currTroop }) => currTroop),
    TechManager.instance.getAllTechLevel(),
    sumBy(EquipManager.instance.getAllEquips(), ({ id }) => id),
    // A piece that takes another's place leaves the sum of the wearers as it was.
    sumBy(EquipManager.instance.getAllEquips(), ({ id, heroId }) => id * heroId),
    heros.length,
    PractiseManager.instance.getPlayerBean().maxExerId,
    PlotUnlockManager.instance.getplayerexerBean().maxExerId,
  ].join();
}
