/*
 * Checks a proposed legion name and returns the text for the first rule it breaks, so an unchanged
 * name is reported before its length is looked at.
 */
import { LegionConstants } from '@/protocol';
import { TextUtils, texts } from '../text';

const t = texts('ui_legion');
const { NAME_MIN_LENGTH: min, NAME_MAX_LENGTH: max } = LegionConstants;

/** Why a legion cannot take this name, if it cannot. */
export function legionNameFault(name: string, currentName?: string): string | undefined {
  if (name === '') return t('legion_create.军团名称为空提示', { min, max });
  if (name === currentName) return t('legion_change_legionName.没有修改');
  // Both bounds are themselves allowed lengths.
  if (name.length < min || name.length > max) return t('legion_create.军团名称长度不符合限制的提示', { min, max });
  return TextUtils.filterSpecialSign(name) ? t('legion_create.军团名称中含有特殊字符提示') : undefined;
}
