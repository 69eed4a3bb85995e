/*
 * Checks that LongInfoDialog shows tags and line breaks literally and goes away at its button.
 */
import { act, fireEvent, screen as page, render } from '@testing-library/preact';
import { expect, it } from 'vitest';
import { LongInfoDialog, Stage } from '@/ui';

it('shows a text as typed until its one button is tapped', () => {
  render(<Stage />);
  const text = '第一条\n<b>第二条</b>';
  act(() => new LongInfoDialog(text).present());
  // Searches anew at each call, and by the element's whole textContent, so it doesn't matter how
  // the text is split inside.
  const find = () =>
    page.queryByText((_, element) => element?.textContent === text && element.matches('[data-anchor="txt"]'));
  expect(find()).not.toBeNull();
  fireEvent.click(page.getByRole('button'));
  expect(find()).toBeNull();
});
