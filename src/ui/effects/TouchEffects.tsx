import { useEffect, useState } from 'preact/hooks';
import { distance } from '@/platform/canvas/geometry';
import { toStage } from '@/platform/stage';
import { px } from '../kit/box';
import css from './effects.module.css';

/** When this many are in flight, the oldest gives way. */
const MAX_MARKS = 30;
const SPARK_SPACING = 26;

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
    const mark = (event: PointerEvent) => {
      if (event.buttons === 0) return;
      const { x, y } = toStage(event.clientX, event.clientY);
      const kind = event.type === 'pointerdown' ? 'ripple' : 'spark';
      if (kind === 'spark' && last && distance({ x, y }, last) < SPARK_SPACING) return;
      const added: TouchMark = { id: (last?.id ?? 0) + 1, kind, x, y };
      last = added;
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
