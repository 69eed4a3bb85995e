import { PractiseManager } from '@/game/campaign/PractiseManager';
import { FormationManager } from '@/game/formations/FormationManager';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { FieldData } from '@/game/state/FieldData';
import { type BuildingBean, BuildingConstants, type GPSType } from '@/protocol';

/** Whether something has been done, if the player's state tells. */
export type Deed = () => boolean | undefined;

const FIRST_FORMATION = 1;

const quest = () => QuestViewManager.instance.getMainQuestBean();

export const isCurrent = (questId: number) => quest()?.questId === questId;
export const leadsTo = (kind: GPSType) => quest()?.mid === kind;
export const isClaimable = () => quest()?.finish === true;

export function isBusy(position: number): boolean {
  const { status = BuildingConstants.NORMAL_BUILDING_STATUS } = FieldData.instance.getBuildingByPos(position) ?? {};
  return status !== BuildingConstants.NORMAL_BUILDING_STATUS;
}

/** What the main quest asks for. One that can be claimed may be the one before. */
export const fulfilled: Deed = () => (quest()?.finish === false ? false : undefined);

/** The main quest's reward has been taken. One that is still open may be the next. */
export const claimed: Deed = () => (isClaimable() ? false : undefined);

/** A building has been set to the work that the main quest asks for. */
export function ordered(position: number): Deed {
  return () => isBusy(position) || fulfilled();
}

/** The hero that the main quest asks for stands at this place of the first formation. */
export function appointed(index: number): Deed {
  return () => FormationManager.instance.getHasBycol(FIRST_FORMATION, index) || fulfilled();
}

function ofPlot(position: number, test: (plot: BuildingBean) => boolean): Deed {
  return () => {
    const plot = FieldData.instance.getBuildingByPos(position);
    return plot && test(plot);
  };
}

export const built = (position: number) => ofPlot(position, ({ type }) => type > BuildingConstants.NULL_BUILDING_TYPE);

/** The next battle for land is not for this plot, which may still be waiting to be opened. */
export const conquered = (position: number) => ofPlot(position, (plot) => !PlotUnlockManager.instance.isNext(plot));

export function climbed(stageId: number): Deed {
  return () => PractiseManager.instance.getPlayerBean().maxExerId > stageId;
}
