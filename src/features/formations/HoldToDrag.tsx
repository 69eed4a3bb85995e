import type { ComponentChildren } from 'preact';
import { toStage } from '@/platform/stage';
import { anchors, type TapMoment } from '@/ui';
import { listen, useHold } from '@/widgets/useHold';
import css from './HoldToDrag.module.css';

const HOLD_MS = 1000;

interface HoldToDragProps {
  /** The copy was let go away from the original: over this named control, or over none. */
  onDrop: (place: TapMoment | undefined) => void;
  children: ComponentChildren;
}

function makeCopy(element: HTMLElement): HTMLElement {
  const copy = document.createElement('div');
  copy.className = css.copy ?? '';
  copy.inert = true;
  copy.append(element.cloneNode(true));
  element.closest('[data-screen]')?.append(copy);
  return copy;
}

/** After a second's hold, a copy of the children follows the pointer. A shorter press is their own tap. */
export function HoldToDrag({ onDrop, children }: HoldToDragProps) {
  const handlers = useHold(HOLD_MS, (element, down, press) => {
    const copy = makeCopy(element);
    press.add(() => copy.remove());
    const follow = (event: PointerEvent) => {
      const { x, y } = toStage(event.clientX, event.clientY);
      copy.style.left = `${x}px`;
      copy.style.top = `${y}px`;
    };
    follow(down);
    listen(press, 'pointermove', follow);
    // Otherwise the browser takes the finger for a scroll, and cancels the pointer.
    listen(press, 'touchmove', (event) => event.preventDefault());
    listen(press, 'pointerup', ({ clientX, clientY }) => {
      const target = document.elementFromPoint(clientX, clientY);
      if (!element.contains(target)) onDrop(anchors.at(target));
    });
  });
  return (
    <span class={css.holder} {...handlers}>
      {children}
    </span>
  );
}
