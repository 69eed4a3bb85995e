import { getTimeBuild } from '@/game/home/fiefValues';
import { requireResources } from '@/game/items/costs';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { type BuildingBean, BuildingConstants } from '@/protocol';
import { BuildingTypeManager } from '@/rules/buildings/BuildingTypeManager';
import { FieldInfoUtil } from '@/rules/buildings/FieldInfoUtil';
import { ask } from '@/ui';
import { refuseWork } from './refuseWork';

const fiefs = FieldData.instance;

/** What the next level of a building takes, and what stands in its way. */
export interface UpgradePlan {
  readonly cost: { readonly copper: number; readonly food: number };
  /** Seconds by the rule, and after the player's cuts. */
  readonly baseTime: number;
  readonly time: number;
  /** The hall level that it needs; nothing for the hall itself. */
  readonly hall: { readonly level: number; readonly met: boolean } | undefined;
  readonly queue: { readonly running: number; readonly size: number; readonly met: boolean };
  /** The first thing that forbids it, resources aside. */
  readonly obstacle: 'maxLevel' | 'hall' | 'queue' | undefined;
}

export function upgradePlan({ type, level }: Pick<BuildingBean, 'type' | 'level'>): UpgradePlan {
  const isAtMax = level >= BuildingConstants.MAX_BUILDING_LEVEL;
  const rule = isAtMax ? undefined : BuildingTypeManager.instance.getRule(type, level + 1);
  const { copper = 0, food = 0, cd = 0 } = rule ?? {};
  const fief = fiefs.curFiefDataBean;
  const running = fief ? FieldInfoUtil.getCurrentBuildNum(fief) : 0;
  const size = fief ? FieldInfoUtil.getBuildQueueSize(fief) : 0;
  const queue = { running, size, met: running < size };
  const isHall = type === BuildingConstants.HALL_BUILDING_TYPE;
  const hall = isHall ? undefined : { level: level + 1, met: level < fiefs.getHallLevel() };
  const plan = { cost: { copper, food }, baseTime: cd, time: getTimeBuild(cd), hall, queue };
  if (isAtMax) return { ...plan, obstacle: 'maxLevel' };
  if (hall && !hall.met) return { ...plan, obstacle: 'hall' };
  return { ...plan, obstacle: queue.met ? undefined : 'queue' };
}

/** Sends the upgrade, or shows where to get the first resource that is short. True if it was sent. */
export function requestUpgrade(building: BuildingBean): boolean {
  if (!requireResources(upgradePlan(building).cost)) return false;
  ask(request.building_upgradeBuilding(fiefs.lastId.value, building.position), undefined, refuseWork);
  return true;
}
