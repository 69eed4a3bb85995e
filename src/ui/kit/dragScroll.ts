/*
 * Scrolls an element while the mouse drags its content. A press that passes the checks opens a
 * child scope with listeners on the window, so the pull goes on outside the element; the release
 * or another press disposes that scope.
 */
import { distance } from '@/platform/canvas/geometry';
import { type Cancel, Scope } from '@/platform/Scope';
import { toStage } from '@/platform/stage';

const DRAG_THRESHOLD = 8;
const FIELDS = 'input[type=text], input[type=password], input[type=range], textarea';

function canPull(element: HTMLElement, { pointerType, button, target, offsetX, offsetY }: PointerEvent): boolean {
  if (pointerType !== 'mouse' || button !== 0 || !(target instanceof Element) || target.closest(FIELDS)) return false;
  // `clientWidth` and `clientHeight` leave out the scrollbars, so an offset at or past them is a
  // press on a bar.
  const onScrollbar = target === element && (offsetX >= element.clientWidth || offsetY >= element.clientHeight);
  return !onScrollbar && (element.scrollHeight > element.clientHeight || element.scrollWidth > element.clientWidth);
}

function follow(element: HTMLElement, down: PointerEvent, pull: Scope): void {
  const start = toStage(down.clientX, down.clientY);
  let last = start;
  let dragging = false;
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  pull.add(() => listening.abort());

  const move = (event: PointerEvent) => {
    const point = toStage(event.clientX, event.clientY);
    // Once set it stays set, so a pull that returns to its start still counts. Until then `last`
    // remains at the start, and a first move past the threshold, say of 9, scrolls by all 9.
    dragging ||= distance(point, start) > DRAG_THRESHOLD;
    if (!dragging || event.buttons === 0) return;
    element.scrollLeft += last.x - point.x;
    element.scrollTop += last.y - point.y;
    last = point;
  };
  const swallow = (event: MouseEvent) => {
    if (!dragging) return;
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('pointermove', move, options);
  window.addEventListener('click', swallow, options);
  // The click that a release causes comes in the same task.
  window.addEventListener('pointerup', () => pull.after(0, () => pull.dispose()), options);
  // The press that began this pull has already passed the window's capture phase, so only a later
  // one arrives here.
  window.addEventListener('pointerdown', () => pull.dispose(), options);
}

/** Lets the mouse pull a scrolling element as a finger does. A pull is no click. */
export function dragScroll(element: HTMLElement): Cancel {
  const scope = new Scope();
  const press = (event: PointerEvent) => {
    if (canPull(element, event)) follow(element, event, scope.child());
  };
  element.addEventListener('pointerdown', press);
  scope.add(() => element.removeEventListener('pointerdown', press));
  return () => scope.dispose();
}
