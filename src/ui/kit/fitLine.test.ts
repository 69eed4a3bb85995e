/*
 * Tests the shrinking of lines with made-up widths: a stylesheet sets 46px, and the lines report
 * given sizes in place of a real layout.
 */
import { expect, it } from 'vitest';
import { fitLine } from './fitLine';

const sheet = document.createElement('style');
sheet.textContent = 'span { font-size: 46px; padding: 0 }';
document.head.append(sheet);

function lineOf300(textWidth: () => number): HTMLElement {
  const line = document.createElement('span');
  Object.defineProperties(line, { clientWidth: { value: 300 }, scrollWidth: { get: textWidth } });
  document.body.append(line);
  return line;
}

// For 400, 46 × 300 / 400 is 34.5, cut to 34. For 900 the result is 15, which is raised to 24 and
// marked as wrapped.
it.each([
  [300, 46, false],
  [400, 34, false],
  [900, 24, true],
])('writes a text of %i units on a line of 300 in size %i', async (textWidth, fontSize, isWrapped) => {
  const line = lineOf300(() => textWidth);
  fitLine(line);
  // The fitting waits in a microtask queued earlier, so it has run when this resumes.
  await Promise.resolve();
  expect([Number.parseFloat(getComputedStyle(line).fontSize), 'wrapped' in line.dataset]).toEqual([
    fontSize,
    isWrapped,
  ]);
});

it('measures all lines of a screen before it changes one, lest each lay out the page', async () => {
  const sizesWhenMeasured: string[] = [];
  const lines: HTMLElement[] = [1, 2, 3].map(() =>
    lineOf300(() => {
      // Each measurement records the sizes of all lines, so one changed too early would leave its
      // size here.
      sizesWhenMeasured.push(...lines.map(({ style }) => style.fontSize));
      return 400;
    }),
  );
  lines.forEach(fitLine);
  await Promise.resolve();
  expect(sizesWhenMeasured.join('')).toBe('');
  expect(lines.map(({ style }) => style.fontSize)).toEqual(['34px', '34px', '34px']);
});
