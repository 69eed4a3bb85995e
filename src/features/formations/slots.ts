import type { FormationSlotRef } from '@/game/formations/FormationManager';

const POSITIONS = 5;

/** The fifteen slots are numbered from 0, through the first formation first, and open in that order. */
export const FORMATIONS = [
  { name: '编队一', slots: [0, 1, 2, 3, 4] },
  { name: '编队二', slots: [5, 6, 7, 8, 9] },
  { name: '编队三', slots: [10, 11, 12, 13, 14] },
] as const;

export function slotRef(slot: number): FormationSlotRef {
  return { col: Math.floor(slot / POSITIONS) + 1, index: (slot % POSITIONS) + 1 };
}
