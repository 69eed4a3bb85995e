import { FieldData } from '@/game/state/FieldData';
import { secondsUntil } from '@/game/TimeManager';
import type { Tech } from '@/game/tech/Tech';
import { TechManager } from '@/game/tech/TechManager';
import { gameNet, request } from '@/net';
import { AnalyticsApp } from '@/platform/AnalyticsApp';
import { type BuildingBean, NetConst } from '@/protocol';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { Plot } from '@/rules/buildings/places';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { ProduceLogic } from '@/rules/pricing/ProduceLogic';
import { texts } from '@/rules/text';
import { DialogConst, DialogCtrl, openDialog, replyHandler } from '@/ui';
import { buildDuration, canFinishFree, currentProduce, isUpgrading, produceDuration } from './queueTimes';
import { type SpeedupContext, SpeedupModel } from './SpeedupContext';

const buildingText = texts('ui-building');
const techText = texts('ui-tech');
const barracksText = texts('ui_barracks');
const fiefs = FieldData.instance;

/** What differs between the three queues. */
interface Flow extends Pick<SpeedupContext, 'queue' | 'items' | 'allFinishTime' | 'getGoldCost'> {
  /** When the queue ends; nothing if it no longer runs. */
  finishTime(): number | undefined;
  send(useGold: boolean, itemId: string | undefined, count: number): void;
  itemTip(name: string): string;
  readonly goldTip: string;
  readonly endedTip: string;
  /** The name under which the host app's analytics file the gold spent. */
  readonly purchase: string;
}

/** Every speed-up of a building, of research or of recruitment starts here. The new state arrives by push. */
export class SpeedUpManager {
  static readonly instance = new SpeedUpManager();

  private speedUpSuccessTip = '';

  init() {
    const onReply = replyHandler(() => DialogCtrl.instance.showMsg(this.speedUpSuccessTip));
    gameNet.on(NetConst.Building_speedUpBuilding_Reader, onReply, this);
    gameNet.on(NetConst.Tech_speedUpTech_Reader, onReply, this);
    gameNet.on(NetConst.Troop_speedProduce_Reader, onReply, this);
    // The speed-up dialog closes as it cancels.
    gameNet.on(NetConst.Troop_cancelProduce_Reader, replyHandler(), this);
  }

  /** Finishes an upgrade that is nearly done at once and for free; otherwise opens the dialog. */
  openSpeedBuilding(building: BuildingBean) {
    const { position } = building;
    const send: Flow['send'] = (...payment) =>
      request.building_speedUpBuilding(fiefs.lastId.value, position, ...payment);
    if (canFinishFree(building)) {
      this.speedUpSuccessTip = buildingText('building_speedup.免费加速成功');
      return send(true, undefined, 0);
    }
    const work = isUpgrading(building) ? '建造' : '拆除';
    this.offer({
      queue: { type: SpeedupModel.BUILDING, building },
      items: ItemTypeManager.instance.getSpeedupItems(),
      allFinishTime: buildDuration(building),
      getGoldCost: ProduceLogic.getSpeedBuildingGoldCost,
      finishTime: () => {
        const current = fiefs.getBuildingByPos(position);
        return current && isInBuildQueue(current) ? current.finishTime : undefined;
      },
      send,
      itemTip: (name) => buildingText(`building_speedup.加速${work}成功`, { name }),
      goldTip: buildingText(`building_speedup.金币加速${work}成功`),
      endedTip: buildingText('building_speedup.已完成'),
      purchase: '加速建筑',
    });
  }

  openSpeedTech(tech: Tech) {
    const { type } = tech.bean;
    this.offer({
      queue: { type: SpeedupModel.TECH, tech },
      items: ItemTypeManager.instance.getSpeedupItems(),
      allFinishTime: TechManager.instance.getTimeTech(tech),
      getGoldCost: ProduceLogic.getSpeedTechGoldCost,
      finishTime: () => {
        const { finishTime } = (TechManager.instance.getTech(type) ?? tech).bean;
        return secondsUntil(finishTime) > 0 ? finishTime : undefined;
      },
      send: (...payment) => request.tech_speedUpTech(type, ...payment),
      itemTip: (name) => techText('building_info_tech.加速成功', { name }),
      goldTip: techText('building_info_tech.黄金加速招募成功提示'),
      endedTip: techText('building_info_tech.已完成'),
      purchase: '加速研究',
    });
  }

  openSpeedProduce() {
    const produce = currentProduce();
    if (!produce) return;
    this.offer({
      queue: { type: SpeedupModel.TROOP, produce },
      items: ItemTypeManager.instance.getProduceItems(),
      allFinishTime: produceDuration(produce),
      getGoldCost: ProduceLogic.getSpeedTroopGoldCost,
      finishTime: () => currentProduce()?.allFinishTime,
      send: (...payment) => request.troop_speedProduce(fiefs.lastId.value, Plot.barracks, ...payment),
      itemTip: (name) => barracksText('ui_barracks.加速招募成功提示', { name }),
      goldTip: barracksText('ui_barracks.黄金加速招募成功提示'),
      endedTip: barracksText('ui_barracks.已完成'),
      purchase: '加速招募',
    });
  }

  private offer(flow: Flow) {
    const { queue, items, allFinishTime, getGoldCost } = flow;
    const getRestTime = () => Math.max(secondsUntil(flow.finishTime() ?? 0), 0);
    const whileRunning = (tip: string, send: () => void) => {
      if (flow.finishTime() === undefined) return DialogCtrl.instance.showMsg(flow.endedTip);
      this.speedUpSuccessTip = tip;
      send();
    };
    const payGold = () => {
      const price = getGoldCost(allFinishTime);
      AnalyticsApp.instance.onPurchase(flow.purchase, price, price / 10);
      flow.send(true, undefined, 0);
    };
    if (!(getRestTime() > 0)) return;
    const context: SpeedupContext = {
      queue,
      items,
      allFinishTime,
      getGoldCost,
      getRestTime,
      use: (item, count) => whileRunning(flow.itemTip(item.name), () => flow.send(false, item.itemId, count)),
      finishWithGold: () => whileRunning(flow.goldTip, payGold),
    };
    openDialog(DialogConst.ItemListTimeDialog, context);
  }
}
