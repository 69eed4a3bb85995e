const LEAST_FONT_SIZE = 24;

const lastTexts = new WeakMap<HTMLElement, string | null>();
let waiting: HTMLElement[] = [];

/** The font size at which the line would hold its text, if it doesn't already. */
function fittingSize(line: HTMLElement): number | undefined {
  const { clientWidth, scrollWidth } = line;
  if (scrollWidth <= clientWidth) return undefined;
  const { fontSize, paddingLeft, paddingRight } = getComputedStyle(line);
  const padding = Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight);
  return Math.floor((Number.parseFloat(fontSize) * (clientWidth - padding)) / (scrollWidth - padding / 2));
}

/** All lines are measured before any is changed: after a change, the next measurement would lay out the page again. */
function fit(lines: readonly HTMLElement[]): void {
  for (const { style, dataset } of lines) {
    style.fontSize = '';
    delete dataset.wrapped;
  }
  const sizes = lines.map(fittingSize);
  lines.forEach(({ style, dataset }, index) => {
    const size = sizes[index];
    if (size === undefined) return;
    style.fontSize = `${Math.max(size, LEAST_FONT_SIZE)}px`;
    if (size < LEAST_FONT_SIZE) dataset.wrapped = '';
  });
  // A rare character's font arrives late, and may be wider than what stands in for it.
  if (document.fonts?.status === 'loading') void document.fonts.ready.then(() => fit(lines));
}

/**
 * Writes a text that is too wide for its line smaller, and one that would become too small on two lines. It does so
 * before the next frame, together with all lines that are drawn now.
 */
export function fitLine(line: HTMLElement | null): void {
  if (!line || lastTexts.get(line) === line.textContent) return;
  lastTexts.set(line, line.textContent);
  if (waiting.push(line) > 1) return;
  queueMicrotask(() => {
    const lines = waiting;
    waiting = [];
    fit(lines);
  });
}
