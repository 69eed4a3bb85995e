import type { EquipBean } from '@/protocol';

/** One kind of equipment: its rule record, in which the texts are always present. */
export type EquipType = EquipBean & Record<'equipId' | 'name' | 'icon' | 'desc', string>;
