/*
 * Runs the same selection and edge-pull cases over four row components, so that they keep one
 * contract, and then checks how much a long virtual grid draws. DOM events drive the rows, and the
 * callbacks record what comes out.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Button, Grid, List, Table, VirtualList } from '.';
import type { ItemsProps } from './List';

afterEach(cleanup);

const OneColumn = (props: ItemsProps<string>) => (
  <Table {...props} columns={[{ title: '武将', cell: (item, index) => props.render(item, index, false) }]} />
);

describe.each([
  ['List', List<string>],
  ['Grid', Grid<string>],
  ['VirtualList', VirtualList<string>],
  ['Table', OneColumn],
])('%s', (_, Rows) => {
  it('selects by tap and by key, but not through a button in the row', () => {
    const onSelect = vi.fn();
    const row = (name: string) => [name, <Button key={name}>{`招募${name}`}</Button>];
    render(<Rows items={['关羽', '张飞']} selected={1} onSelect={onSelect} render={row} />);
    const selected = screen.getByRole('row', { selected: true });
    expect(selected.dataset.row).toBe('1');

    fireEvent.click(screen.getByText('招募关羽'));
    // The key event bubbles from the button to the row, which ignores keys whose target is not the
    // row itself.
    fireEvent.keyDown(screen.getByText('招募关羽'), { key: 'Enter' });
    fireEvent.click(screen.getByText('关羽'));
    fireEvent.keyDown(selected, { key: 'Enter' });
    expect(onSelect.mock.calls).toEqual([
      ['关羽', 0],
      ['张飞', 1],
    ]);
  });

  it('reports a pull past either end once, though the rows do not fill it', () => {
    const reached: string[] = [];
    const edges = { onReachStart: () => reached.push('start'), onReachEnd: () => reached.push('end') };
    render(<Rows items={[]} empty="暂无武将" render={String} {...edges} />);
    const empty = screen.getByText('暂无武将');
    for (const direction of [-1, 1]) {
      fireEvent.pointerDown(empty, { clientY: 300 });
      // The 5 pixel move is below the pull threshold of 24, the 60 reports, and the 120 belongs to
      // the same press and adds nothing. Moving up gives 'end', so it comes first.
      for (const way of [5, 60, 120]) fireEvent.pointerMove(empty, { buttons: 1, clientY: 300 + direction * way });
    }
    expect(reached).toEqual(['end', 'start']);
  });
});

it('draws only the first rows of a long virtual grid', () => {
  const items = Array.from({ length: 5000 }, (_, index) => index);
  render(<VirtualList items={items} columns={4} render={String} />);
  const drawn = screen.getAllByRole('listitem').map((item) => item.dataset.row);
  expect(drawn.length).toBeLessThan(100);
  // With four columns, 3 ends one line and 4 starts the next, so the numbering must run on.
  expect(drawn.slice(3, 6)).toEqual(['3', '4', '5']);
});
