/*
 * Sells gold for yuan through orders that are opened first and settled later by their id.
 * `openOrder` puts a new id on the lord's open list, and `settleOrder` accepts an id only while it
 * stands there, then credits the gold and adds it to the day's total.
 */
import { deeds, type Lord, lordState } from '../../core';
import { dailyState } from '../daily';
import { profileOf, updateProfile } from '../lord/profile';
import { addPaidGold } from '../lord/vip';
import { earn } from './resources';

declare module '../../core/deeds' {
  interface Deeds {
    recharged: { gold: number };
  }
}

export const GOLD_PER_YUAN = 10;

const ordersOf = lordState('orders', () => ({ open: [] as string[] }));
const todayOf = dailyState('recharges', () => ({ gold: 0 }));

export const goldBoughtToday = (lord: Lord) => todayOf(lord).gold;

export function openOrder(lord: Lord): string {
  const orderId = `W${lord.realm.nextId()}`;
  ordersOf(lord).open.push(orderId);
  return orderId;
}

/** What a payment service reports to the server. An order pays once, and a lord's first pays double. */
export function settleOrder(lord: Lord, orderId: string, yuan: number): void {
  const orders = ordersOf(lord);
  if (!orders.open.includes(orderId)) throw new Error(`There is no open order ${orderId}`);
  orders.open = orders.open.filter((open) => open !== orderId);
  const gold = yuan * GOLD_PER_YUAN;
  // The flag is read here, before `updateProfile` sets it. A first order of 6 yuan earns 120 gold,
  // but `addPaidGold`, the day's total and the event get 60.
  earn(lord, { gold: profileOf(lord).firstCharge ? gold : 2 * gold });
  updateProfile(lord, { firstCharge: true });
  addPaidGold(lord, gold);
  todayOf(lord).gold += gold;
  deeds.emit(lord, 'recharged', { gold });
}
