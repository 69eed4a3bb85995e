/*
 * Describes each of the three queues as a `Flow` and hands the speed-up dialog a context built
 * from it. The queue in that context is a picture of the moment of opening, while `finishTime`
 * looks up the present record on each call, so the time left follows whatever the server has
 * pushed since. An order from the dialog first checks that the same work is still running, then
 * goes to the server, and the reply only leads to a message.
 */
import { reportGold } from '@/game/items/costs';
import { FieldData } from '@/game/state/FieldData';
import { secondsUntil } from '@/game/TimeManager';
import { cancelResearch } from '@/game/tech/research';
import type { Tech } from '@/game/tech/Tech';
import { TechManager } from '@/game/tech/TechManager';
import { type Question, request } from '@/net';
import type { BuildingBean, CommonResponse } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { ProduceLogic } from '@/rules/pricing/ProduceLogic';
import { texts } from '@/rules/text';
import { ask, DialogConst, DialogCtrl, openDialog, toastRefusal } from '@/ui';
import {
  atSameWork,
  buildDuration,
  canFinishFree,
  currentProduce,
  isSameBatch,
  isUpgrading,
  produceDuration,
} from './queueTimes';
import { type SpeedupContext, SpeedupModel } from './SpeedupContext';

const buildingText = texts('ui-building');
const techText = texts('ui-tech');
const barracksText = texts('ui_barracks');
const fiefs = FieldData.instance;

const toast = (text: string) => DialogCtrl.instance.showMsg(text);
const tellFree = () => toast(buildingText('building_speedup.免费加速成功'));

/** What differs between the three queues. */
interface Flow extends Pick<SpeedupContext, 'queue' | 'items' | 'allFinishTime' | 'getGoldCost' | 'cancel'> {
  /** When this very work ends; nothing once it has, though the next may run by then. */
  finishTime(): number | undefined;
  /**
   * Gold is sent as true, no item and a count of 0; an item as false, its id and a count of 1.
   */
  send(useGold: boolean, itemId: string | undefined, count: number): Question<CommonResponse>;
  itemTip(name: string): string;
  readonly goldTip: string;
  readonly endedTip: string;
  /** The name under which the host app's analytics file the gold spent. */
  readonly purchase: string;
}

/** Every speed-up of a building, of research or of recruitment starts here. The new state arrives by push. */
export class SpeedUpManager {
  static readonly instance = new SpeedUpManager();

  /** Finishes an upgrade that is nearly done at once and for free; otherwise opens the dialog. */
  openSpeedBuilding(building: BuildingBean) {
    const { position } = building;
    const send: Flow['send'] = (...payment) =>
      request.building_speedUpBuilding(fiefs.lastId.value, position, ...payment);
    // The free finish is sent as a gold order, and no dialog opens for it.
    if (canFinishFree(building)) return ask(send(true, undefined, 0), tellFree);
    // A building in this dialog that isn't being upgraded is taken to be under dismantling, and
    // the messages are worded to match.
    const work = isUpgrading(building) ? '建造' : '拆除';
    this.offer({
      queue: { type: SpeedupModel.BUILDING, building },
      items: ItemTypeManager.instance.getSpeedupItems(),
      allFinishTime: buildDuration(building),
      // The server cannot tell this order from the free finish.
      getGoldCost: (seconds) =>
        canFinishFree(atSameWork(building) ?? building) ? 0 : ProduceLogic.getSpeedBuildingGoldCost(seconds),
      // An upgrade that began at level 3 gives undefined as soon as the record says level 4, even
      // if the next upgrade is already running.
      finishTime: () => atSameWork(building)?.finishTime,
      send,
      cancel: () => ask(request.building_cancleBuilding(fiefs.lastId.value, position)),
      itemTip: (name) => buildingText(`building_speedup.加速${work}成功`, { name }),
      goldTip: buildingText(`building_speedup.金币加速${work}成功`),
      endedTip: buildingText('building_speedup.已完成'),
      purchase: '加速建筑',
    });
  }

  openSpeedTech(tech: Tech) {
    // Taken now, because the level is what later tells this research from the next one of the same
    // type.
    const { type, level } = tech.bean;
    this.offer({
      queue: { type: SpeedupModel.TECH, tech },
      items: ItemTypeManager.instance.getSpeedupItems(),
      allFinishTime: TechManager.instance.getTimeTech(tech),
      getGoldCost: ProduceLogic.getSpeedTechGoldCost,
      finishTime: () => {
        const { bean } = TechManager.instance.getTech(type) ?? tech;
        // Two things end the work: a level that has changed, or a finish time that has passed
        // while the push with the new level is still on its way.
        return bean.level === level && secondsUntil(bean.finishTime) > 0 ? bean.finishTime : undefined;
      },
      send: (...payment) => request.tech_speedUpTech(type, ...payment),
      cancel: () => cancelResearch(tech.bean),
      itemTip: (name) => techText('building_info_tech.加速成功', { name }),
      goldTip: techText('building_info_tech.黄金加速招募成功提示'),
      endedTip: techText('building_info_tech.已完成'),
      purchase: '加速研究',
    });
  }

  openSpeedProduce() {
    const produce = currentProduce();
    // With no recruitment running in the fief in view there is nothing to speed up, so no dialog
    // opens.
    if (!produce) return;
    this.offer({
      queue: { type: SpeedupModel.TROOP, produce },
      items: ItemTypeManager.instance.getProduceItems(),
      allFinishTime: produceDuration(produce),
      getGoldCost: ProduceLogic.getSpeedTroopGoldCost,
      finishTime: () => {
        const now = currentProduce();
        // The batch that follows doesn't count as this one, so an order meant for the old batch
        // can't be spent on it.
        return isSameBatch(produce, now) ? now?.allFinishTime : undefined;
      },
      send: (...payment) => request.troop_speedProduce(fiefs.lastId.value, Plot.barracks, ...payment),
      cancel: () => ask(request.troop_cancelProduce(fiefs.lastId.value, Plot.barracks, 0)),
      itemTip: (name) => barracksText('ui_barracks.加速招募成功提示', { name }),
      goldTip: barracksText('ui_barracks.黄金加速招募成功提示'),
      endedTip: barracksText('ui_barracks.已完成'),
      purchase: '加速招募',
    });
  }

  private offer(flow: Flow) {
    const { queue, items, allFinishTime, getGoldCost } = flow;
    // Ended work counts as finishing at time 0, long past, and the negative result is raised to 0.
    const getRestTime = () => Math.max(secondsUntil(flow.finishTime() ?? 0), 0);
    // Written as a negation so that NaN is turned away too; `getRestTime() <= 0` would be false
    // for NaN and let the dialog open.
    if (!(getRestTime() > 0)) return;
    // The work may end while the dialog is open, so the check runs at the moment of the order; an
    // order that comes too late gets a message and sends nothing.
    const whileRunning = (act: () => void) => (flow.finishTime() === undefined ? toast(flow.endedTip) : act());
    const spend = ({ itemId, name }: ItemType, refused: () => void) =>
      ask(
        flow.send(false, itemId, 1),
        () => toast(flow.itemTip(name)),
        (reply) => {
          toastRefusal(reply);
          // Tells the caller that the item was not used, after the player has seen the reason.
          refused();
        },
      );
    const payGold = () => {
      const price = getGoldCost(allFinishTime);
      // A price of 0 is the free finish of a building: no gold is reported, and the message below
      // speaks of a free speed-up.
      if (price > 0) reportGold(flow.purchase, price);
      ask(flow.send(true, undefined, 0), price > 0 ? () => toast(flow.goldTip) : tellFree);
    };
    const context: SpeedupContext = {
      queue,
      items,
      allFinishTime,
      getGoldCost,
      getRestTime,
      // Each order is wrapped separately, so using several items in a row repeats the check before
      // each one.
      use: (item, refused) => whileRunning(() => spend(item, refused)),
      finishWithGold: () => whileRunning(payGold),
      cancel: () => whileRunning(flow.cancel),
    };
    openDialog(DialogConst.ItemListTimeDialog, context);
  }
}
