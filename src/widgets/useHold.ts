import { useEffect, useRef } from 'preact/hooks';
import { Scope } from '@/platform/Scope';
import { hasStrayed } from '@/platform/taps';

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
      listen(press, 'pointermove', (event) => hasStrayed(down, event) && cancelHold());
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
