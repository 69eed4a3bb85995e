/*
 * Joins the two halves of a siege map: the board's Pixi world goes to `MapView`, which also drives
 * `board.update` by its frames, and the DOM marks are laid over it as children. The marks are
 * derived from the board's signals, so a change to its cells or results is enough to redraw them.
 * The owner's own children come last.
 */
import type { ComponentChildren } from 'preact';
import type { Point } from '@/platform/canvas/geometry';
import { isSpawn } from '@/rules/siege/cells';
import { cellKey } from '@/rules/world/MapConst';
import { MapView } from '@/ui/map/MapView';
import type { CityPlateProps } from '../map/CityPlate';
import { Proclamation } from '../map/Proclamation';
import { Cards } from './Cards';
import { CellSpots } from './CellSpots';
import { CityTitle } from './CityTitle';
import css from './map.module.css';
import { Pin } from './Pin';
import type { SiegeBoard } from './SiegeBoard';

interface SiegeMapProps {
  /**
   * Its `load` fills the world with the painted layers; until that is done the world is empty,
   * though the marks above it can already show.
   */
  board: SiegeBoard;
  /** Taps only. */
  locked?: boolean;
  /**
   * Also called when one of the `CellSpots` is activated, so both ways of choosing a cell end in
   * the same handler.
   */
  onTap(point: Point): void;
  onDragStart?: () => void;
  /** The city's label, which the cards keep clear of. */
  cityTitle?: CityPlateProps | undefined;
  /** The cell's pop-up. */
  children?: ComponentChildren;
}

/** Mounts a board: its canvas, and the cards and marks above it. */
export function SiegeMap({ board, locked, onTap, onDragStart, cityTitle, children }: SiegeMapProps) {
  // Falls back to the map's middle while no cell is a city.
  const cityAt = board.cityAt.value;
  return (
    <MapView
      {...{ locked, onTap, onDragStart }}
      world={board.world}
      camera={board.camera}
      onFrame={() => board.update()}
    >
      <CellSpots board={board} onActivate={onTap} />
      {board.cells.value.filter(isSpawn).map((cell) => (
        <Pin key={cellKey(cell)} at={board.grid.pointOf(cell)}>
          <span class={css.exit}>突围点</span>
        </Pin>
      ))}
      {cityTitle && <CityTitle at={cityAt} {...cityTitle} />}
      <Cards board={board} cityTitleAt={cityTitle && cityAt} />
      {board.results.value.map((result) => (
        <Pin key={result} at={board.grid.pointOf(result.cell)} class={css.front}>
          <div class={css.result}>
            <Proclamation win={result.win} />
          </div>
        </Pin>
      ))}
      {children}
    </MapView>
  );
}
