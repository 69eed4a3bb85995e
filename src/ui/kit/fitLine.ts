const LEAST_FONT_SIZE = 24;

const lastTexts = new WeakMap<HTMLElement, string | null>();

function measure(line: HTMLElement): void {
  const { style, dataset } = line;
  style.fontSize = '';
  delete dataset.wrapped;
  const { clientWidth, scrollWidth } = line;
  if (scrollWidth <= clientWidth) return;
  const { fontSize, paddingLeft, paddingRight } = getComputedStyle(line);
  const padding = Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight);
  const fitting = Math.floor((Number.parseFloat(fontSize) * (clientWidth - padding)) / (scrollWidth - padding / 2));
  style.fontSize = `${Math.max(fitting, LEAST_FONT_SIZE)}px`;
  if (fitting < LEAST_FONT_SIZE) dataset.wrapped = '';
}

/** Writes a text that is too wide for its line smaller, and one that would become too small on two lines. */
export function fitLine(line: HTMLElement | null): void {
  // Measuring lays out the page, which a line that is only drawn again need not cost.
  if (!line || lastTexts.get(line) === line.textContent) return;
  lastTexts.set(line, line.textContent);
  measure(line);
  // A rare character's font arrives late, and may be wider than what stands in for it.
  if (document.fonts?.status === 'loading') void document.fonts.ready.then(() => measure(line));
}
