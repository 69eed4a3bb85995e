import { distance } from '@/platform/canvas/geometry';
import { toStage } from '@/platform/stage';
import type { StageRect } from '@/ui';

/** A press that wanders less than this, in design units, is still a tap: few clicks are perfectly still. */
const DRAG_DISTANCE = 5;

/** Calls `leave` when the next press lands outside the box or becomes a drag. Returns what stops the watch. */
export function watchHint(box: StageRect, leave: () => void): () => void {
  let start: { x: number; y: number } | undefined;

  const press = (event: PointerEvent) => {
    const isFirst = start === undefined;
    start = toStage(event.clientX, event.clientY);
    const [x, y] = [start.x - box.x, start.y - box.y];
    if (isFirst && (x < 0 || y < 0 || x > box.width || y > box.height)) leave();
  };
  const move = (event: PointerEvent) => {
    if (!start || event.buttons === 0) return;
    const { x, y } = toStage(event.clientX, event.clientY);
    if (distance({ x, y }, start) >= DRAG_DISTANCE) leave();
  };

  document.addEventListener('pointerdown', press, true);
  document.addEventListener('pointermove', move, true);
  return () => {
    document.removeEventListener('pointerdown', press, true);
    document.removeEventListener('pointermove', move, true);
  };
}
