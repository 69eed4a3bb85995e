import { toStage } from '@/platform/stage';
import { hasStrayed } from '@/platform/taps';
import type { StageRect } from '@/ui';

/** Calls `leave` when the next press lands outside the box or becomes a drag. Returns what stops the watch. */
export function watchHint(box: StageRect, leave: () => void): () => void {
  let down: PointerEvent | undefined;

  const press = (event: PointerEvent) => {
    const isFirst = down === undefined;
    down = event;
    const start = toStage(event.clientX, event.clientY);
    const [x, y] = [start.x - box.x, start.y - box.y];
    if (isFirst && (x < 0 || y < 0 || x > box.width || y > box.height)) leave();
  };
  const move = (event: PointerEvent) => {
    if (down && event.buttons !== 0 && hasStrayed(down, event)) leave();
  };

  document.addEventListener('pointerdown', press, true);
  document.addEventListener('pointermove', move, true);
  return () => {
    document.removeEventListener('pointerdown', press, true);
    document.removeEventListener('pointermove', move, true);
  };
}
