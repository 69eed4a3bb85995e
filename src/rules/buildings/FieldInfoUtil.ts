import { BuffConstants, type BuildingBean, BuildingConstants, type FiefDataBean, present } from '@/protocol';

export function hasFiefBuff(fief: FiefDataBean, typeId: number): boolean {
  return present(fief.buffers).some((buff) => buff.typeId === typeId);
}

/** Dismantling takes a place in the queue, too. */
export function isInBuildQueue({ status }: BuildingBean): boolean {
  return status === BuildingConstants.UPGRADE_BUILDING_STATUS || status === BuildingConstants.DOWN_BUILDING_STATUS;
}

/** The build queue of a fief. */
export const FieldInfoUtil = {
  getBuildQueueSize(fief: FiefDataBean): number {
    return hasFiefBuff(fief, BuffConstants.FIEF_INCREASE_CONSTRUCT_LIMIT)
      ? BuildingConstants.BUILDING_LIMIT_UNDER_BUFF
      : BuildingConstants.BUILDING_LIMIT_WITH_NO_BUFF;
  },

  getCurrentBuild(fief: FiefDataBean): BuildingBean[] {
    return present(fief.buildings).filter(isInBuildQueue);
  },

  getCurrentBuildNum(fief: FiefDataBean): number {
    return FieldInfoUtil.getCurrentBuild(fief).length;
  },

  hasQueueRoom(fief: FiefDataBean): boolean {
    return FieldInfoUtil.getCurrentBuildNum(fief) < FieldInfoUtil.getBuildQueueSize(fief);
  },

  /** Seconds, with their fraction, after the percentage cuts of technology and VIP. */
  buildTime(cd: number, techCut: number, vipCut: number): number {
    return (((cd * (100 - techCut)) / 100) * (100 - vipCut)) / 100;
  },
};
