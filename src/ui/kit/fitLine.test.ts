import { expect, it } from 'vitest';
import { fitLine } from './fitLine';

it.each([
  [300, 46, false],
  [400, 34, false],
  [900, 24, true],
])('writes a text of %i units on a line of 300 in size %i', (textWidth, fontSize, isWrapped) => {
  const line = document.createElement('span');
  Object.defineProperties(line, { clientWidth: { value: 300 }, scrollWidth: { value: textWidth } });
  const sheet = document.createElement('style');
  sheet.textContent = 'span { font-size: 46px; padding: 0 }';
  document.body.append(sheet, line);
  fitLine(line);
  expect([Number.parseFloat(getComputedStyle(line).fontSize), 'wrapped' in line.dataset]).toEqual([
    fontSize,
    isWrapped,
  ]);
});
