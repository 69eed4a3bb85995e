/*
 * Drives the paging window with an `ask` callback that replies at once through `receive`, so each
 * pull has settled before the next line runs. The rows name their page, so the joined text shows
 * which pages are held and in what order. `serve` gives the later tests a window that already
 * holds pages 1 and 2 of 4.
 */
import { expect, it } from 'vitest';
import { TwoPageWindow } from './TwoPageWindow';

it('slides over the pages, stays at the seam, and asks for nothing beyond either end', () => {
  const asked: number[] = [];
  const pages = new TwoPageWindow<string>((page) => {
    asked.push(page);
    pages.receive(page, 3, [`${page}a`, `${page}b`]);
  });
  const shown = () => [pages.listProps.items?.join(' '), pages.listProps.handle.request.value];

  pages.start();
  pages.listProps.onReachStart();
  expect(shown()).toEqual(['1a 1b', undefined]);
  for (let pulls = 0; pulls < 3; pulls++) pages.listProps.onReachEnd();
  expect(shown()).toEqual(['2a 2b 3a 3b', { index: 2, align: 'end' }]);
  // The first pull asks for page 1 and drops page 3; the second would want page 0, so nothing is
  // asked.
  for (let pulls = 0; pulls < 2; pulls++) pages.listProps.onReachStart();
  expect(shown()).toEqual(['1a 1b 2a 2b', { index: 2, align: 'start' }]);
  expect(asked).toEqual([1, 2, 3, 1]);
});

function serve(stepsFrom: 'edge' | 'reply') {
  const asked: number[] = [];
  const pages = new TwoPageWindow<string>((page) => {
    asked.push(page);
    pages.receive(page, 4, [`${page}`]);
  }, stepsFrom);
  pages.start();
  pages.listProps.onReachEnd();
  return { pages, asked, shown: () => pages.listProps.items?.join(' ') };
}

it.each([
  ['onReachStart', '1 new'],
  ['onReachEnd', 'new 3'],
] as const)('brings no old rows back %s once the list has changed', (pull, expected) => {
  const { pages, shown } = serve('edge');
  pages.replace(2, 4, ['new']);
  expect(shown()).toBe('new');
  pages.listProps[pull]();
  expect(shown()).toBe(expected);
});

it('can step from the last reply, which asks again for a page that it holds, and leaves the list where it is', () => {
  const { pages, asked, shown } = serve('reply');
  const { request } = pages.listProps.handle;
  // The second page's arrival in `serve` left a scroll request; clearing it lets the last check
  // prove that no new one was made.
  request.value = undefined;
  for (let pulls = 0; pulls < 2; pulls++) pages.listProps.onReachStart();
  expect([asked, shown(), pages.currentPage, request.value]).toEqual([[1, 2, 1], '1 2', 1, undefined]);
});

it('never holds two pages with a gap between them', () => {
  const { pages, shown } = serve('reply');
  // Page 4 doesn't adjoin 1 and 2, so it replaces both.
  pages.receive(4, 4, ['4']);
  expect(shown()).toBe('4');
});
