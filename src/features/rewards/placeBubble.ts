import { clamp } from '@/rules/numbers';
import type { StageRect } from '@/ui';

interface Size {
  readonly width: number;
  readonly height: number;
}

/** The top left corner of a bubble that rests on its cell, or hangs below it where there is no room above. */
export function placeBubble(cell: StageRect, bubble: Size, stageWidth: number): { left: number; top: number } {
  const centred = cell.x + (cell.width - bubble.width) / 2;
  const above = cell.y - bubble.height;
  return {
    left: clamp(centred, 0, stageWidth - bubble.width),
    top: above < 0 ? cell.y + cell.height : above,
  };
}
