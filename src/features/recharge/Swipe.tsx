import type { ComponentChildren } from 'preact';
import { useRef } from 'preact/hooks';
import { toStage } from '@/platform/stage';
import css from './recharge.module.css';

const LEAST_DISTANCE = 120;

/** An area whose pages a sideways stroke turns: `onTurn` gets 1 for the next page and -1 for the one before. */
export function Swipe({ onTurn, children }: { onTurn: (by: number) => void; children: ComponentChildren }) {
  const start = useRef<{ x: number; y: number } | undefined>(undefined);
  return (
    <div
      class={css.spread}
      onPointerDown={({ currentTarget, pointerId, clientX, clientY }) => {
        // A long stroke ends outside the area.
        currentTarget.setPointerCapture(pointerId);
        start.current = toStage(clientX, clientY);
      }}
      onPointerUp={({ clientX, clientY }) => {
        const end = toStage(clientX, clientY);
        const { x, y } = start.current ?? end;
        start.current = undefined;
        if (Math.abs(x - end.x) > Math.max(LEAST_DISTANCE, Math.abs(y - end.y))) onTurn(Math.sign(x - end.x));
      }}
    >
      {children}
    </div>
  );
}
