import { PractiseManager } from '@/game/campaign/PractiseManager';
import { FormationManager } from '@/game/formations/FormationManager';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { FieldData } from '@/game/state/FieldData';
import { BuildingConstants } from '@/protocol';

/** Whether something has been done, as far as the player's state tells. */
export type Deed = () => boolean | undefined;

const FIRST_FORMATION = 1;

const quest = () => QuestViewManager.instance.getMainQuestBean();
const building = (position: number) => FieldData.instance.getBuildingByPos(position);

export const isCurrent = (questId: number) => quest()?.questId === questId;
export const isClaimable = () => quest()?.finish === true;

export function isBusy(position: number): boolean {
  const { status = BuildingConstants.NORMAL_BUILDING_STATUS } = building(position) ?? {};
  return status !== BuildingConstants.NORMAL_BUILDING_STATUS;
}

/** What a main quest asks for. Only the current quest tells. */
export function fulfilled(questId: number): Deed {
  return () => (isCurrent(questId) ? isClaimable() : undefined);
}

/** When another quest is the current one, and can't be claimed yet, this one's reward has been taken. */
export function claimed(questId: number): Deed {
  return () => !isCurrent(questId) && (!isClaimable() || undefined);
}

/** A building has been set to the work that a main quest asks for. */
export function ordered(position: number, questId: number): Deed {
  return () => isBusy(position) || fulfilled(questId)();
}

export function built(position: number): Deed {
  return () => (building(position)?.type ?? 0) > BuildingConstants.NULL_BUILDING_TYPE;
}

/** The next battle for land is not for this plot, which may still be waiting to be opened. */
export function conquered(position: number): Deed {
  return () => {
    const plot = building(position);
    return plot === undefined || !PlotUnlockManager.instance.isNext(plot);
  };
}

export function climbed(stageId: number): Deed {
  return () => PractiseManager.instance.getPlayerBean().maxExerId > stageId;
}

/** The hero at this place of the first formation has his soldiers too. */
export function appointed(index: number, questId: number): Deed {
  return () => {
    const hero = FormationManager.instance.getHeroAt({ col: FIRST_FORMATION, index });
    return fulfilled(questId)() && (hero?.currTroop ?? 0) > 0;
  };
}
