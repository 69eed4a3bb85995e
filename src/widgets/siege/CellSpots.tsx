import { useSignal, useSignalEffect } from '@preact/signals';
import { contains, type Point, type Rect } from '@/platform/canvas/geometry';
import { kindName } from '@/rules/siege/cells';
import { GRID_HEIGHT, GRID_WIDTH } from '@/rules/siege/SiegeGrid';
import { cellKey } from '@/rules/world/MapConst';
import { MapSpot } from '@/ui/map/MapSpot';
import { viewAround } from './PictureLayer';
import type { SiegeBoard } from './SiegeBoard';

const SETTLED_MS = 150;
const CELL = { width: GRID_WIDTH, height: GRID_HEIGHT };

/**
 * The anchor "cell", whose row is the cell's index in the grid. Only those in view where the camera last rested have
 * one: hundreds of elements make a drag stutter.
 */
export function CellSpots({ board, onActivate }: { board: SiegeBoard; onActivate(point: Point): void }) {
  const { grid, camera } = board;
  const reach = useSignal<Rect | undefined>(undefined);
  useSignalEffect(() => {
    const seen = viewAround(camera, CELL);
    const timer = setTimeout(() => (reach.value = seen), reach.peek() ? SETTLED_MS : 0);
    return () => clearTimeout(timer);
  });
  const cells = board.cells.value.filter((cell) => reach.value && contains(reach.value, grid.pointOf(cell)));
  return (
    <>
      {cells.map((cell) => (
        <MapSpot
          key={cellKey(cell)}
          name="cell"
          row={grid.indexOf(cell)}
          label={`${kindName(cell)}(${cell.x},${cell.y})`}
          at={grid.pointOf(cell)}
          width={GRID_WIDTH / 2}
          height={GRID_HEIGHT / 2}
          onActivate={() => onActivate(grid.pointOf(cell))}
        />
      ))}
    </>
  );
}
