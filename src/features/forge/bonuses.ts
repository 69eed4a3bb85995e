import type { PlayerEquipBean } from '@/protocol';
import type { Tone } from '@/ui';

const ATTRIBUTES = [
  { key: 'attack', label: '攻击：' },
  { key: 'manage', label: '统率：' },
  { key: 'defend', label: '防御：' },
  { key: 'intelli', label: '智力：' },
  { key: 'power', label: '武力：' },
  { key: 'hp', label: '生命：' },
] as const;

/** Pieces and templates both have these. */
export type Bonuses = Record<`${(typeof ATTRIBUTES)[number]['key']}Add`, number>;

export interface BonusLine {
  readonly label: string;
  readonly value: number;
  /** What the work at hand brings. */
  readonly change?: { readonly value: number; readonly tone: Tone };
}

export function bonusLines(bonuses: Bonuses): BonusLine[] {
  return ATTRIBUTES.map(({ key, label }) => ({ label, value: bonuses[`${key}Add`] })).filter(({ value }) => value > 0);
}

/** The bonuses that the next level raises, each with its gain. */
export function gainLines(equip: PlayerEquipBean): BonusLine[] {
  return ATTRIBUTES.flatMap(({ key, label }) => {
    const gain = equip[`${key}Stren`];
    return gain > 0 ? { label, value: equip[`${key}Add`], change: { value: gain, tone: 'green' } } : [];
  });
}

function toneOf(difference: number): Tone {
  if (difference === 0) return 'plain';
  return difference > 0 ? 'green' : 'red';
}

/** The bonuses that either has, side by side. */
export function comparedLines(current: Bonuses, target: Bonuses): BonusLine[] {
  return ATTRIBUTES.flatMap(({ key, label }) => {
    const [value, next] = [current[`${key}Add`], target[`${key}Add`]];
    return value > 0 || next > 0 ? { label, value, change: { value: next, tone: toneOf(next - value) } } : [];
  });
}
