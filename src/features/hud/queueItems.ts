/*
 * Builds the rows of the queue list, for the fief's construction, recruiting and research as well
 * as for marches. A row is busy if it has a time property and idle if it has none, and queueItems
 * sorts by that difference alone. Busy rows are made anew from the managers at each call, so they
 * show the state of that moment. A tap leads to the building at work, or for an idle queue to the
 * place where work is started.
 */
import { glideToBuilding } from '@/game/home/homeMap';
import { GPS } from '@/game/navigation';
import { buildDuration, canFinishFree, currentProduce, isUpgrading, produceDuration } from '@/game/speedups/queueTimes';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { FieldData } from '@/game/state/FieldData';
import { secondsUntil } from '@/game/TimeManager';
import { TechManager } from '@/game/tech/TechManager';
import { type BuildingBean, GPSType, queueType } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { FieldInfoUtil } from '@/rules/buildings/FieldInfoUtil';
import { Plot } from '@/rules/buildings/places';
import { texts } from '@/rules/text';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { openView, PanelConst } from '@/ui';
import { marchItems } from './marchItems';
import type { BusyItem, IdleItem, QueueItem } from './QueueItem';

const t = texts('ui_main');
const fiefs = FieldData.instance;
const speedUps = SpeedUpManager.instance;

/**
 * These rows are shared, and with several free queues the same object appears more than once in a
 * list. They must not be changed, and object identity cannot tell two of them apart.
 */
const IDLE_BUILD: IdleItem = { type: queueType.build, onTap: () => openView(PanelConst.AllBuildView) };
const IDLE_PRODUCE: IdleItem = { type: queueType.Produce, onTap: () => GPS(GPSType.OpenBarracksListView, 1) };
const IDLE_TECH: IdleItem = { type: queueType.Tech, onTap: () => GPS(GPSType.OpenTechListView, 1) };

/**
 * Being free changes only the label and the look; the handler is the same either way.
 */
const speedButton = (onClick: () => void, isFree = false): BusyItem['button'] =>
  isFree
    ? { label: t('left_list_btn.免费'), kind: 'gold', onClick }
    : { label: t('left_list_btn.加速'), kind: 'lacquer', onClick };

/**
 * A running job that is not an upgrade is shown as a demolition.
 */
function buildItem(building: BuildingBean): BusyItem {
  const name = BuildingInfo.instance.getName(building.type);
  return {
    type: queueType.build,
    name1: t('left_list_build_value', { name, lv: building.level }),
    name2: isUpgrading(building) ? t('left_list_build.升级中') : '拆除中',
    time: building.finishTime,
    allTime: buildDuration(building),
    button: speedButton(() => speedUps.openSpeedBuilding(building), canFinishFree(building)),
    onTap: () => glideToBuilding(building.position),
  };
}

function buildItems(): QueueItem[] {
  const fief = fiefs.curFiefDataBean;
  // Without a fief there is not even an idle row, while the recruiting and research rows still
  // appear.
  if (!fief) return [];
  const running = FieldInfoUtil.getCurrentBuild(fief);
  // A queue size of 2 with 1 job running leaves 1 idle row. Should more run than the size allows,
  // the negative length makes Array.from give an empty list.
  const free = FieldInfoUtil.getBuildQueueSize(fief) - running.length;
  return [...running.map(buildItem), ...Array.from({ length: free }, () => IDLE_BUILD)];
}

/**
 * A troop type without data leaves the name empty, so the row shows just the number.
 */
function produceItem(): QueueItem {
  const produce = currentProduce();
  if (!produce) return IDLE_PRODUCE;
  return {
    type: queueType.Produce,
    name1: `${BarracksTypeManager.instance.getTroopData(produce.type)?.name ?? ''}${produce.number}`,
    name2: t('left_list_barracks.招募中'),
    time: produce.allFinishTime,
    allTime: produceDuration(produce),
    button: speedButton(() => speedUps.openSpeedProduce()),
    onTap: () => glideToBuilding(Plot.barracks),
  };
}

function techItem(): QueueItem {
  // Research is looked up by the fief id in lastId, while construction goes by the current fief
  // bean.
  const tech = TechManager.instance.getStudyingTech(fiefs.lastId.value);
  if (!tech) return IDLE_TECH;
  return {
    type: queueType.Tech,
    name1: tech.type.name,
    name2: t('left_list_tech.研究中'),
    time: tech.bean.finishTime,
    allTime: TechManager.instance.getTimeTech(tech),
    button: speedButton(() => speedUps.openSpeedTech(tech)),
    onTap: () => glideToBuilding(Plot.academy),
  };
}

/** Troops that stand in a city arrived long ago. They must not hide those on their way. */
const arrival = ({ time }: BusyItem) => (secondsUntil(time) > 0 ? time : Number.MAX_VALUE);

/** On the world map every march and alarm; at home the one that ends first, then the fief's queues, busy before idle. */
export function queueItems(atHome: boolean): QueueItem[] {
  const marches = marchItems();
  if (!atHome) return marches;
  // Sorts a copy, and equal times keep their order, so an alarm goes before a march of the same
  // time. If everything has arrived, all compare as equal and the first of the list is shown. No
  // marches give no row.
  const earliest = marches.toSorted((a, b) => arrival(a) - arrival(b)).slice(0, 1);
  const queues = [...buildItems(), produceItem(), techItem()];
  // Filtering twice keeps the order of build, recruit and research within each half. With only
  // research busy, the result is research, build, recruit.
  return [...earliest, ...queues.filter((item) => 'time' in item), ...queues.filter((item) => !('time' in item))];
}
