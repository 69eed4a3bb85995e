/*
 * Draws an arrow that travels between the centres of two stage rectangles. The component works out
 * start, angle and length from the `Flight` and leaves the motion to a CSS animation, whose end
 * calls `onLanded`.
 */
import { distance } from '@/platform/canvas/geometry';
import { Mark, type StageRect } from '@/ui';
import css from './nations.module.css';

export interface Flight {
  readonly id: number;
  readonly from: StageRect;
  readonly to: StageRect;
}

const centreOf = ({ x, y, width, height }: StageRect) => ({ x: x + width / 2, y: y + height / 2 });

/** Flies from a donated item to the chosen nation, at one design unit a millisecond. */
export function DonationArrow({ flight, onLanded }: { flight: Flight; onLanded: () => void }) {
  const [from, to] = [centreOf(flight.from), centreOf(flight.to)];
  // Centres at (100, 100) and (400, 500) are 500 apart, so the flight covers 500px in 500ms.
  const length = distance(from, to);
  const style = {
    left: `${from.x}px`,
    top: `${from.y}px`,
    rotate: `${Math.atan2(to.y - from.y, to.x - from.x)}rad`,
    animationDuration: `${length}ms`,
    '--length': `${length}px`,
  };
  return (
    <div class={css.arrow} style={style} onAnimationEnd={onLanded}>
      <Mark icon="right" />
    </div>
  );
}
