import { expect, it } from 'vitest';
import { TwoPageWindow } from './TwoPageWindow';

it('slides over the pages, stays at the seam, and asks for nothing beyond either end', () => {
  const asked: number[] = [];
  const pages = new TwoPageWindow<string>((page) => {
    asked.push(page);
    pages.receive(page, 3, [`${page}a`, `${page}b`]);
  });
  const shown = () => [pages.listProps.items.join(' '), pages.listProps.handle.request.value];

  pages.start();
  pages.listProps.onReachStart();
  expect(shown()).toEqual(['1a 1b', undefined]);
  for (let pulls = 0; pulls < 3; pulls++) pages.listProps.onReachEnd();
  expect(shown()).toEqual(['2a 2b 3a 3b', { index: 2, align: 'end' }]);
  for (let pulls = 0; pulls < 2; pulls++) pages.listProps.onReachStart();
  expect(shown()).toEqual(['1a 1b 2a 2b', { index: 2, align: 'start' }]);
  expect(asked).toEqual([1, 2, 3, 1]);
});
