import { useEffect, useState } from 'preact/hooks';
import { distance } from '@/platform/canvas/geometry';
import { toStage } from '@/platform/stage';
import { px } from '../kit/box';
import css from './effects.module.css';

/** When this many are in flight, the oldest gives way. */
const MAX_MARKS = 30;
const SPARK_SPACING = 26;
/** A new spark in every frame would make a dragged map stutter on a slow device. */
const SPARK_INTERVAL_MS = 45;

interface TouchMark {
  id: number;
  kind: 'ripple' | 'spark';
  x: number;
  y: number;
}

/** A ripple under every press and a trail of sparks behind a moving finger. It takes no taps. */
export function TouchEffects() {
  const [marks, setMarks] = useState<readonly TouchMark[]>([]);

  useEffect(() => {
    let last: TouchMark | undefined;
    let lastTime = 0;
    const mark = (event: PointerEvent) => {
      if (event.buttons === 0) return;
      const { x, y } = toStage(event.clientX, event.clientY);
      const kind = event.type === 'pointerdown' ? 'ripple' : 'spark';
      const isSoon = event.timeStamp - lastTime < SPARK_INTERVAL_MS;
      if (kind === 'spark' && last && (isSoon || distance({ x, y }, last) < SPARK_SPACING)) return;
      const added: TouchMark = { id: (last?.id ?? 0) + 1, kind, x, y };
      last = added;
      lastTime = event.timeStamp;
      setMarks((shown) => [...shown, added].slice(-MAX_MARKS));
    };
    window.addEventListener('pointerdown', mark, true);
    window.addEventListener('pointermove', mark, true);
    return () => {
      window.removeEventListener('pointerdown', mark, true);
      window.removeEventListener('pointermove', mark, true);
    };
  }, []);

  return (
    <div class={css.touches} aria-hidden="true">
      {marks.map(({ id, kind, x, y }) => (
        <span
          key={id}
          class={css[kind]}
          style={{ left: px(x), top: px(y) }}
          onAnimationEnd={() => setMarks((shown) => shown.filter((mark) => mark.id !== id))}
        />
      ))}
    </div>
  );
}
