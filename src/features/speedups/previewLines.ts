/*
 * Makes before-and-after rows for the effect table out of a building's level changes.
 * `previewLines` works from the rules at once, while `curePreview` turns changes that the caller
 * has obtained into the same kind of row.
 */
import { type BuildingBean, BuildingConstants } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import {
  type LevelChange,
  limitChange,
  nextLevel,
  outputChanges,
  recruitChanges,
  type TroopChange,
} from '@/rules/buildings/levelChanges';
import type { EffectLine } from '@/widgets/EffectTable';

function line(name: string, { before, after }: LevelChange, unit = ''): EffectLine {
  return { name, before: `${before}${unit}`, after: `${after}${unit}` };
}

/** What the level under construction will bring. A hospital's figures come from the server: see `curePreview`. */
export function previewLines({ type, level }: BuildingBean): EffectLine[] {
  const name = BuildingInfo.instance.getName(type);
  const next = nextLevel(level);
  // The hall shows its limit alone, and no row when there is no higher level to reach.
  if (type === BuildingConstants.HALL_BUILDING_TYPE)
    return next > level ? [line(name, limitChange(type, level, next))] : [];
  return [
    ...outputChanges(type, level, next).map((change) => line(name, change, '/小时')),
    ...recruitChanges(type, level, next).map((change) => line(change.troop, change, '秒')),
  ];
}

export const curePreview = (changes: readonly TroopChange[]) =>
  changes.map((change) => line(change.troop, change, '/分钟'));
