/*
 * Renders the chart for a small board and reads back each relation's colour and number of cells
 * from the SVG paths.
 */
import { render } from '@testing-library/preact';
import { expect, it } from 'vitest';
import { cellKey } from '@/rules/world/MapConst';
import { SiegeMiniMap } from './SiegeMiniMap';

it('fills every cell that has a relation in its colour, also when one side holds nearly all', () => {
  const types = [1, 1, 1, 1, 1, 2, 3, 4] as const;
  // Eight cells fill a grid three wide row by row: index 7 lands at x 1, y 2, and the ninth place
  // stays without a relation.
  const cells = types.map((type, index) => ({ x: index % 3, y: Math.floor(index / 3), type }));
  const relations = new Map(cells.map((cell) => [cellKey(cell), cell]));
  const { container } = render(<SiegeMiniMap size={3} relations={relations} city={undefined} />);
  const fills = [...container.querySelectorAll('svg [fill]')].map((path) => [
    path.getAttribute('fill'),
    path.getAttribute('d')?.match(/M/g)?.length,
  ]);
  // Each cell's outline starts with one M, so counting them counts cells.
  expect(fills).toEqual([
    ['#ff0000', 5],
    ['#0000ff', 1],
    ['#00ff00', 1],
    ['#ff00ff', 1],
  ]);
});
