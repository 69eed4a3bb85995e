import { OpenFunctionType } from '@/protocol';
import type { OpenFunction } from '@/rules/openfunction';
import { texts } from '@/rules/text';

const t = texts('openfunction');

/** Says what unlocks a feature. On the feature's own control, its name is left out. */
export function lockText(entry: OpenFunction, name = entry.name): string {
  const value = entry.openType === OpenFunctionType.HallLevel ? entry.openValue : entry.openName;
  return t(`功能未开放.${entry.openType}`, { value, name });
}
