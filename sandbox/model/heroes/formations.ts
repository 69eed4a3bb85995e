import { DeHeroBean, DeHeroListBean, DiListBean } from '@/protocol';
import { upTo } from '../../../content/tables/rows';
import { type Lord, lordState, refuse } from '../../core';
import { profileOf } from '../lord/profile';
import { heroOf, rosterOf } from './heroes';

const FORMATIONS = 3;
const PLACES = 5;
/** The lord's level at which each slot opens, through the first formation first. */
const SLOT_LEVELS = [1, 1, 1, 6, 10, 14, 18, 22, 25, 28, 31, 34, 38, 42, 46];
const VACANT = 0;

/** The id of the hero in each slot. */
const storedSlots = lordState('formations', () => SLOT_LEVELS.map(() => VACANT));

/** A hero who has left the lord's service has left his slot too. */
function slotsOf(lord: Lord): number[] {
  const serving = new Set(rosterOf(lord).map(({ id }) => id));
  const slots = storedSlots(lord);
  for (const [slot, heroId] of slots.entries()) if (!serving.has(heroId)) slots[slot] = VACANT;
  return slots;
}

const slotAt = (formation: number, position: number) => PLACES * (formation - 1) + position - 1;
const openSlots = (lord: Lord) => SLOT_LEVELS.filter((level) => level <= profileOf(lord).level).length;

export const placedHeroIds = (lord: Lord) => slotsOf(lord).filter((heroId) => heroId !== VACANT);
export const heroIdAt = (lord: Lord, formation: number, position: number) =>
  slotsOf(lord)[slotAt(formation, position)] || undefined;
export const isPlaced = (lord: Lord, heroId: number) => placedHeroIds(lord).includes(heroId);

/**
 * The occupant takes the place that the hero leaves. If the hero had none, the occupant is off the board, and his id
 * is returned.
 */
export function placeHero(lord: Lord, formation: number, position: number, heroId: number): number | undefined {
  const slot = slotAt(formation, position);
  if (position < 1 || position > PLACES || slot < 0 || slot >= openSlots(lord)) refuse('该位置尚未解锁');
  const slots = slotsOf(lord);
  const left = slots.indexOf(heroOf(lord, heroId).id);
  const occupant = slots[slot] ?? VACANT;
  if (left >= 0) slots[left] = occupant;
  slots[slot] = heroId;
  return left < 0 && occupant !== VACANT ? occupant : undefined;
}

export function unplaceHero(lord: Lord, heroId: number): void {
  const slots = slotsOf(lord);
  const slot = slots.indexOf(heroId);
  if (slot >= 0) slots[slot] = VACANT;
}

/** Puts the first heroes of the roster into the first slots. */
export function lineUp(lord: Lord, count: number): void {
  const slots = slotsOf(lord);
  for (const [slot, { id }] of rosterOf(lord)
    .slice(0, Math.min(count, openSlots(lord)))
    .entries())
    slots[slot] = id;
}

export function formationRecords(lord: Lord) {
  const slots = slotsOf(lord);
  const entriesOf = (formation: number) =>
    upTo(PLACES)
      .map((col) => DeHeroBean.create({ col, id: slots[slotAt(formation, col)] ?? VACANT }))
      .filter(({ id }) => id !== VACANT);
  return {
    colMax: openSlots(lord),
    list: upTo(FORMATIONS).map((col) => DeHeroListBean.create({ col, heros: entriesOf(col) })),
    listmax: SLOT_LEVELS.map((level, slot) => DiListBean.create({ dmax: slot + 1, level })),
  };
}
