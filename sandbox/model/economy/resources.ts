/*
 * Keeps a lord's resources and brings them up to date on demand instead of by a timer. The store
 * holds amounts, the rates in force and the time of the last settling; `settle` adds what the
 * elapsed hours yielded, and reads and changes go through it first. Earning and paying meet in
 * `change`, which also tells the client. When the estate changes, the rates are replaced after the
 * old ones have been credited.
 */
import { isDeepStrictEqual } from 'node:util';
import { ExceptionCode, ResourceBean } from '@/protocol';
import { clamp } from '@/rules/numbers';
import { HOUR_MS } from '@/rules/time';
import { deeds, type Lord, lordState, refuse } from '../../core';
import { type Counts, requireAmount } from '../counts';
import { requireItem, takeItem } from '../lord/bag';
import { economyOf } from './economy';

const RESOURCES = [
  { key: 'copper', name: '铜钱', code: ExceptionCode.COPPER_NOT_ENOUGH },
  { key: 'food', name: '粮食', code: ExceptionCode.FOOD_NOT_ENOUGH },
  { key: 'silver', name: '白银', code: ExceptionCode.SILVER_NOT_ENOUGH },
  { key: 'gold', name: '黄金', code: ExceptionCode.GOLD_NOT_ENOUGH },
  { key: 'tech', name: '科技点', code: ExceptionCode.TECH_NOTNUM_EXCEPTION },
] as const;

export type Amounts = Partial<Record<(typeof RESOURCES)[number]['key'], number>>;

interface Cost extends Amounts {
  items?: Counts;
}

declare module '../../core/deeds' {
  interface Deeds {
    paid: Cost;
  }
}

const storeOf = lordState('resources', (lord) => ({
  amounts: { copper: 0, food: 0, silver: 0, gold: 0, tech: 0 },
  /** The rates that have held since the amounts were last brought up to date. */
  economy: economyOf(lord),
  settledAt: lord.realm.now,
}));

/** Output stops at the cap, but what was earned beyond it is kept. */
function settle(lord: Lord) {
  const store = storeOf(lord);
  const { amounts, economy } = store;
  const hours = Math.max(lord.realm.now - store.settledAt, 0) / HOUR_MS;
  // With 100 in store, a rate of 50 and a cap of 150, two hours give 150, not 200. Passing the
  // amount as the lower bound keeps a store that is already over its cap from being cut down to
  // it.
  const grown = (amount: number, rate: number, cap: number) => clamp(amount + rate * hours, amount, cap);
  amounts.copper = grown(amounts.copper, economy.hourCopper, economy.copperMax);
  amounts.food = grown(amounts.food, economy.hourFood, economy.foodMax);
  amounts.tech = grown(amounts.tech, economy.hourTech, economy.techMax);
  store.settledAt = lord.realm.now;
  return store;
}

/** The resources as they stand now; a copy. */
export function resourcesOf(lord: Lord): ResourceBean {
  const { amounts, economy } = settle(lord);
  // Rounding touches the copy alone. The store keeps its fractions, so frequent settling does not
  // eat up slow output.
  const [copper, food, techNum] = [amounts.copper, amounts.food, amounts.tech].map(Math.floor);
  return ResourceBean.create({ ...amounts, ...economy, copper, food, techNum });
}

const announce = (lord: Lord) => lord.push('ResourceUpdate', { resource: resourcesOf(lord) });

function change(lord: Lord, changes: Amounts, sign: 1 | -1): void {
  const { amounts } = settle(lord);
  // The fraction is dropped before the sign is applied, so a change of 10.9 adds 10 or takes 10.
  for (const { key } of RESOURCES) amounts[key] += sign * Math.floor(changes[key] ?? 0);
  if (RESOURCES.some(({ key }) => changes[key])) announce(lord);
}

export function earn(lord: Lord, amounts: Amounts): void {
  change(lord, amounts, 1);
}

/** Refuses, naming what is short, unless the lord can pay all of it. */
export function requireMeans(lord: Lord, cost: Cost): void {
  const { amounts } = settle(lord);
  for (const { key, name, code } of RESOURCES) {
    const price = cost[key] ?? 0;
    requireAmount(price);
    if (amounts[key] < price) refuse(`${name}不足`, code);
  }
  for (const [itemId, count] of Object.entries(cost.items ?? {})) requireItem(lord, itemId, count);
}

/** Takes the whole cost, or refuses and takes nothing. */
export function pay(lord: Lord, cost: Cost): void {
  // Every price and item is checked before anything is taken, because nothing below is rolled back
  // if a later step refuses.
  requireMeans(lord, cost);
  change(lord, cost, -1);
  for (const [itemId, count] of Object.entries(cost.items ?? {})) takeItem(lord, itemId, count);
  deeds.emit(lord, 'paid', cost);
}

deeds.on('estateChanged', (lord) => {
  // Settling must come before the new rates are stored, or the hours already passed would be
  // credited at rates that did not hold then.
  const store = settle(lord);
  const economy = economyOf(lord);
  if (isDeepStrictEqual(economy, store.economy)) return;
  store.economy = economy;
  announce(lord);
});
