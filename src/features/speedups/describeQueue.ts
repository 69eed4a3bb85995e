/*
 * Turns a queue into the picture, title, two steps and cancel texts that the dialog draws.
 * `describeQueue` picks the card by the queue's type. Nothing is kept between calls, so calling it
 * again is how a card catches up with changed data.
 */
import { currentProduce, isSameBatch, isUpgrading } from '@/game/speedups/queueTimes';
import { SpeedupModel, type SpeedupQueue } from '@/game/speedups/SpeedupContext';
import type { Tech } from '@/game/tech/Tech';
import { AssetConst } from '@/platform/AssetConst';
import type { BuildingBean, ProduceBean } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { texts } from '@/rules/text';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';

const buildingText = texts('ui-building');
const techText = texts('ui-tech');
const barracksText = texts('ui_barracks');

/** How the dialog presents a queue. */
export interface QueueCard {
  readonly picture: string;
  readonly title: string;
  /** From and to of a level, or what remains and what is done of a batch. */
  readonly steps: readonly [string, string];
  readonly cancelLabel: string;
  readonly cancelQuestion: string;
}

/**
 * `as const` makes it a pair, as `steps` demands, and not an array of unknown length.
 */
const levels = (from: number, to: number) => [`${from}级`, `${to}级`] as const;

function buildingCard(building: BuildingBean): QueueCard {
  // What is not an upgrade is taken for a dismantle: level 9 then steps to 8 instead of 10.
  const isUpgrade = isUpgrading(building);
  const name = BuildingInfo.instance.getName(building.type);
  return {
    picture: AssetConst.getBuildSmallUrl(building.type),
    title: isUpgrade ? buildingText('building_speed_up', { name }) : `${name}拆除中`,
    steps: levels(building.level, building.level + (isUpgrade ? 1 : -1)),
    cancelLabel: isUpgrade ? '取消建造' : '取消拆除',
    cancelQuestion: buildingText(`building_speedup.${isUpgrade ? '取消建造提示' : '加速拆除.取消是否'}`),
  };
}

function techCard({ type, bean }: Tech): QueueCard {
  return {
    picture: AssetConst.getTechIdUrl(bean.type),
    title: type.name,
    steps: levels(bean.level, bean.level + 1),
    cancelLabel: '取消研究',
    cancelQuestion: techText('building_info_tech.取消确认'),
  };
}

/** Its troops may come one by one while the dialog is open. */
function troopCard(opened: ProduceBean): QueueCard {
  const now = currentProduce();
  // The running batch is read only if it is the one opened; otherwise the opened bean's figures
  // stay. With 100 ordered and 40 done, 60 remain.
  const { type, number, curr } = now && isSameBatch(opened, now) ? now : opened;
  return {
    picture: AssetConst.getTroopIdUrl(type),
    title: `${BarracksTypeManager.instance.getTroopData(type)?.name ?? ''}招募`,
    steps: [`剩余${number - curr}个`, `已完成${curr}个`],
    cancelLabel: '取消招募',
    cancelQuestion: barracksText('ui_barracks.取消招募提示'),
  };
}

export function describeQueue(queue: SpeedupQueue): QueueCard {
  if (queue.type === SpeedupModel.BUILDING) return buildingCard(queue.building);
  // With buildings dealt with, the check for research leaves a recruitment, so `queue.produce` is
  // there.
  return queue.type === SpeedupModel.TECH ? techCard(queue.tech) : troopCard(queue.produce);
}
