import { useEffect, useRef } from 'preact/hooks';
import { Scope } from '@/platform/Scope';
import { toStage } from '@/platform/stage';

/** A press that moves this far, in design units, is no longer a tap or a hold. */
export const TAP_DISTANCE = 5;

export function distanceBetween(from: MouseEvent, to: MouseEvent): number {
  const { x, y } = toStage(to.clientX - from.clientX, to.clientY - from.clientY);
  return Math.hypot(x, y);
}

/** Calls `action` on a document event, before any control sees it, until the scope ends. */
export function listen<Type extends keyof DocumentEventMap>(
  scope: Scope,
  type: Type,
  action: (event: DocumentEventMap[Type]) => void,
) {
  document.addEventListener(type, action, { capture: true, passive: false });
  scope.add(() => document.removeEventListener(type, action, true));
}

/** What follows a completed hold. `press` ends when the pointer lifts or is taken away. */
type HoldHandler = (element: HTMLElement, event: PointerEvent, press: Scope) => void;

/** The handlers of an element that reacts to a pointer resting on it. The tap that ends a hold is swallowed. */
export function useHold(ms: number, held: HoldHandler) {
  const state = useRef<{ press?: Scope; wasHeld?: boolean }>({}).current;
  useEffect(() => () => state.press?.dispose(), [state]);

  return {
    onPointerDownCapture(down: PointerEvent & { currentTarget: HTMLElement }) {
      const element = down.currentTarget;
      const press = new Scope();
      state.press?.dispose();
      state.press = press;
      state.wasHeld = false;
      const cancelHold = press.after(ms, () => {
        state.wasHeld = true;
        held(element, down, press);
      });
      listen(press, 'pointermove', (event) => distanceBetween(down, event) >= TAP_DISTANCE && cancelHold());
      // A phone would answer the long press with its menu for pictures.
      listen(press, 'contextmenu', (event) => event.preventDefault());
      // On the window these come after the listeners that `held` puts on the document.
      for (const type of ['pointerup', 'pointercancel'] as const) {
        const end = () => press.dispose();
        window.addEventListener(type, end);
        press.add(() => window.removeEventListener(type, end));
      }
    },
    onClickCapture(event: MouseEvent) {
      if (state.wasHeld) event.stopPropagation();
      state.wasHeld = false;
    },
  };
}
