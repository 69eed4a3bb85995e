/*
 * Turns level changes into table lines of a name, a value before and a value after, all as text.
 * limitLine and ruleLines look their numbers up by type and levels, while cureLines is handed
 * numbers that its caller already has.
 */
import { BuildingConstants } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { limitChange, outputChanges, recruitChanges, type TroopChange } from '@/rules/buildings/levelChanges';
import { texts } from '@/rules/text';
import type { EffectLine } from '@/widgets/EffectTable';

const t = texts('ui-building');

/**
 * A from of 0 stands for a building not yet built, and its before reads 0.
 */
export function limitLine(type: number, from: number, to: number): EffectLine {
  const { before, after } = limitChange(type, from, to);
  return { name: BuildingInfo.instance.getEffectName2(type), before: String(before), after: String(after) };
}

/** The changes of output, and of the time that recruiting is spared. A hospital's are the server's to tell: see `cureLines`. */
export function ruleLines(type: number, from: number, to: number): EffectLine[] {
  const hourly = (value: number) => t('building_info_house.产出数值', { value });
  // Output comes before recruiting. A type that has neither yields an empty list, which callers
  // must expect.
  return [
    ...outputChanges(type, from, to).map(({ before, after }) => ({
      name: t(`building_rule.${type}`),
      before: hourly(before),
      after: hourly(after),
    })),
    ...recruitChanges(type, from, to).map(({ troop, before, after }) => ({
      name: troop + t(`building_speed_rule.${type}`),
      before: `${before}秒`,
      after: `${after}秒`,
    })),
  ];
}

export function cureLines(changes: readonly TroopChange[]): EffectLine[] {
  // The changes are read only for troop and values, so the label's building type is fixed here.
  return changes.map(({ troop, before, after }) => ({
    name: `${troop}${t(`building_rule.${BuildingConstants.GOD_BUILDING_TYPE}`)}(分钟)`,
    before: String(before),
    after: String(after),
  }));
}
