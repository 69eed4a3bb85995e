import { ProduceLogic } from '@/rules/pricing/ProduceLogic';
import { SECOND_MS } from '@/rules/time';
import { deeds, type Lord, refuse } from '../../core';
import { itemKind } from '../lord/bag';
import { isPupil } from '../lord/guide';
import { pay } from './resources';

declare module '../../core/deeds' {
  interface Deeds {
    spedUp: { queue: SpeedQueue };
  }
}

type SpeedQueue = 'build' | 'research' | 'recruit';

/** The last three arguments of every speed-up request. */
type SpeedPayment = [useGold: boolean, itemId: string, count: number];

const QUEUES = {
  build: { items: 'build', price: ProduceLogic.getSpeedBuildingGoldCost },
  research: { items: 'build', price: ProduceLogic.getSpeedTechGoldCost },
  recruit: { items: 'recruit', price: ProduceLogic.getSpeedTroopGoldCost },
} as const;

/**
 * Takes the payment for speeding up a queue, and returns when it now ends: the present moment if it is done.
 * Gold ends it at once, for nothing within the last `freeSeconds`. Items must be in the bag.
 */
export function speedUp(
  lord: Lord,
  queue: SpeedQueue,
  finishTime: number,
  [useGold, itemId, count]: SpeedPayment,
  freeSeconds = 0,
): number {
  const { now } = lord.realm;
  let cutMs = finishTime - now;
  if (useGold) {
    if (cutMs > freeSeconds * SECOND_MS) pay(lord, { gold: QUEUES[queue].price(cutMs / SECOND_MS) });
  } else {
    const { effect, name } = itemKind(itemId);
    if (effect.kind !== 'speedUp' || effect.queue !== QUEUES[queue].items) refuse(`${name}不能用于这个队列`);
    if (count < 1) refuse('请选择使用数量');
    pay(lord, { items: { [itemId]: count } });
    // The tutorial offers one item, whatever is left to do.
    if (!isPupil(lord)) cutMs = effect.seconds * count * SECOND_MS;
  }
  deeds.emit(lord, 'spedUp', { queue });
  return Math.max(finishTime - cutMs, now);
}
