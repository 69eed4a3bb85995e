export type Edge = 'start' | 'end';

/** How far, in screen pixels, a pull must go before it counts as one. */
const PULL = 24;
/** Wheel events closer together than this belong to one gesture. */
const WHEEL_PAUSE_MS = 300;
const SLACK = 2;

/**
 * Reports, once per gesture, that the player has scrolled to an end of the element or pulled beyond it.
 * A scroll made by code reports nothing. Returns the clean-up.
 */
export function watchEdges(element: HTMLElement, reach: (edge: Edge) => void): () => void {
  let armed = false;
  let pressedAt: number | undefined;
  let lastTop = element.scrollTop;
  let lastWheel = Number.NEGATIVE_INFINITY;

  const head = (direction: number) => {
    const { scrollTop, scrollHeight, clientHeight } = element;
    const room = direction < 0 ? scrollTop : scrollHeight - clientHeight - scrollTop;
    if (!armed || direction === 0 || room > SLACK) return;
    armed = false;
    reach(direction < 0 ? 'start' : 'end');
  };
  const pull = (y: number | undefined) => {
    if (y !== undefined && pressedAt !== undefined && Math.abs(pressedAt - y) > PULL) head(pressedAt - y);
  };

  const listening = new AbortController();
  const on = <Type extends keyof HTMLElementEventMap>(type: Type, listen: (event: HTMLElementEventMap[Type]) => void) =>
    element.addEventListener(type, listen, { passive: true, signal: listening.signal });

  on('pointerdown', (event) => {
    armed = true;
    pressedAt = event.clientY;
  });
  on('pointermove', (event) => event.buttons === 1 && pull(event.clientY));
  on('touchmove', (event) => pull(event.touches[0]?.clientY));
  on('click', () => {
    armed = false;
  });
  on('keydown', () => {
    armed = true;
  });
  on('wheel', (event) => {
    if (event.timeStamp - lastWheel > WHEEL_PAUSE_MS) armed = true;
    lastWheel = event.timeStamp;
    head(event.deltaY);
  });
  on('scroll', () => {
    head(element.scrollTop - lastTop);
    lastTop = element.scrollTop;
  });
  // The end of a gesture's momentum; whatever scrolls the element after it is code.
  on('scrollend', () => {
    armed &&= element.matches(':active') || performance.now() - lastWheel < WHEEL_PAUSE_MS;
  });
  return () => listening.abort();
}
