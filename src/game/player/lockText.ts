import type { OpenFunction } from '@/rules/openfunction';
import { texts } from '@/rules/text';

const t = texts('openfunction');

/** Says what unlocks a feature. On the feature's own control, its name is left out. */
export function lockText(entry: OpenFunction, name = entry.name): string {
  return t(`功能未开放.${entry.openType}`, { value: entry.openName ?? entry.openValue, name });
}
