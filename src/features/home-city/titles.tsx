/*
 * Draws three kinds of label, each at a point of a map: an upright name with an optional level, a
 * short notice, and a bar for running work. All of them leave the placing to MapLabel. Only
 * WorkBar depends on the time, which it reads again at each tick.
 */
import { serverNow } from '@/game/TimeManager';
import type { Point } from '@/platform/canvas/geometry';
import { StringUtil } from '@/rules/text';
import { everySecond, ProgressBar } from '@/ui';
import { MapLabel } from '@/ui/map/MapLabel';
import { progressOf, type Work } from './slotWork';
import css from './titles.module.css';

export const BAR_WIDTH = 150;

interface NamePlateProps {
  at: Point;
  kind: 'hall' | 'landmark' | 'plot';
  name: string;
  level?: number;
}

/** An upright tablet, one character to a line. */
export function NamePlate({ at, kind, name, level }: NamePlateProps) {
  // Spreading the name splits it by code point, so a rare character is not cut in half. A level of
  // 0 is still drawn, because only undefined hides it.
  return (
    <MapLabel at={at} bare class={css[kind]}>
      <span class={css.name}>{[...name].join('\n')}</span>
      {level !== undefined && <span class={css.level}>{level}</span>}
    </MapLabel>
  );
}

/** A lock's condition, or the battles that a plot asks for. */
export function Notice({ at, urgent, children }: { at: Point; urgent?: boolean; children: string }) {
  return (
    <MapLabel at={at} class={urgent ? css.urgent : css.notice}>
      {children}
    </MapLabel>
  );
}

export function WorkBar({ at, work }: { at: Point; work: Work }) {
  // The time is read while rendering, so without this tick the bar and its caption would stand
  // still.
  everySecond();
  const { left, done, isFree } = progressOf(work, serverNow());
  const tone = work.kind === 'research' || work.kind === 'recruit' ? 'blue' : 'green';
  return (
    <MapLabel at={at} bare class={css.work}>
      <ProgressBar width={BAR_WIDTH} value={done} tone={tone} caption={StringUtil.getTime(left)} />
      {isFree && <span class={css.free}>免费</span>}
    </MapLabel>
  );
}
