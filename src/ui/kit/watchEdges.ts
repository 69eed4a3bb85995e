type Edge = 'start' | 'end';

/** How far, in screen pixels, a pull must go before it counts as one. */
const PULL = 24;
/** A gesture, with its momentum, is over after this long without an event. */
const PAUSE_MS = 300;
const SLACK = 2;
const SCROLL_KEYS = /^(Arrow|Page|Home|End)/;

/**
 * Reports, once per gesture, that the player has scrolled to an end of the element or pulled beyond it.
 * A scroll made by code reports nothing. Returns the clean-up.
 */
export function watchEdges(element: HTMLElement, reach: (edge: Edge) => void): () => void {
  let reported = false;
  let pressedAt: number | undefined;
  // Where a new element stands. Asking would have a whole screen laid out before it is complete.
  let lastTop = 0;
  let lastMotion = Number.NEGATIVE_INFINITY;

  const inGesture = () => performance.now() - lastMotion < PAUSE_MS;
  const head = (direction: number) => {
    lastMotion = performance.now();
    const { scrollTop, scrollHeight, clientHeight } = element;
    const room = direction < 0 ? scrollTop : scrollHeight - clientHeight - scrollTop;
    if (reported || direction === 0 || room > SLACK) return;
    reported = true;
    reach(direction < 0 ? 'start' : 'end');
  };
  const nudge = (direction: number) => {
    if (!inGesture()) reported = false;
    head(direction);
  };
  const pull = (y: number | undefined) => {
    if (y !== undefined && pressedAt !== undefined && Math.abs(pressedAt - y) > PULL) head(pressedAt - y);
  };

  const listening = new AbortController();
  const options = { passive: true, signal: listening.signal };
  const on = <Type extends keyof HTMLElementEventMap>(type: Type, listen: (event: HTMLElementEventMap[Type]) => void) =>
    element.addEventListener(type, listen, options);

  on('pointerdown', (event) => {
    reported = false;
    pressedAt = event.clientY;
  });
  const lift = () => {
    pressedAt = undefined;
  };
  // A finger that scrolls gets no pointerup, so its touchend ends the press.
  for (const type of ['pointerup', 'touchend', 'touchcancel']) window.addEventListener(type, lift, options);
  on('pointermove', (event) => event.buttons === 1 && pull(event.clientY));
  on('touchmove', (event) => pull(event.touches[0]?.clientY));
  on('keydown', (event) => SCROLL_KEYS.test(event.key) && nudge(0));
  on('wheel', (event) => nudge(event.deltaY));
  on('scroll', () => {
    if (pressedAt !== undefined || inGesture()) head(element.scrollTop - lastTop);
    lastTop = element.scrollTop;
  });
  return () => listening.abort();
}
