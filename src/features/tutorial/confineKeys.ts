/*
 * Listens for every key press on the document while the returned cancel has not been called, and
 * acts only when isBlocking says so. Tab moves focus round the allowed areas, the hole first;
 * other keys typed into a control outside them are swallowed.
 */
import type { Cancel } from '@/platform/Scope';

const FROM_OVERLAY_UP = '[data-layer="guide"], [data-layer="guide"] ~ [data-layer]';

function tabStops(areas: readonly HTMLElement[]): HTMLElement[] {
  return areas
    .flatMap((area) => [area, ...area.querySelectorAll<HTMLElement>('*')])
    .filter((element) => element.tabIndex >= 0 && !element.matches(':disabled') && !element.closest('[inert]'));
}

/** Keeps the keyboard where a finger can reach: in the hole, on the overlay, and on what lies above it. */
export function confineKeys(isBlocking: () => boolean, inHole: () => HTMLElement | undefined): Cancel {
  const press = (event: KeyboardEvent) => {
    if (!isBlocking()) return;
    const hole = inHole();
    const areas = [...(hole ? [hole] : []), ...document.querySelectorAll<HTMLElement>(FROM_OVERLAY_UP)];
    const focused = document.activeElement;
    if (!(focused instanceof HTMLElement)) return;
    if (event.key === 'Tab') {
      const stops = tabStops(areas);
      const index = stops.indexOf(focused);
      // Wraps at both ends: with three stops, Tab on index 2 gives 3 % 3 = 0, and Shift+Tab on 0
      // gives -1, the last. Focus outside the stops has index -1 and enters at the first or last.
      stops.at(event.shiftKey ? Math.max(index, 0) - 1 : (index + 1) % stops.length)?.focus();
      event.preventDefault();
    } else if (focused !== document.body && !areas.some((area) => area.contains(focused))) {
      focused.blur();
      event.preventDefault();
      event.stopPropagation();
    }
  };
  document.addEventListener('keydown', press, true);
  return () => document.removeEventListener('keydown', press, true);
}
