import type { ComponentChildren } from 'preact';
import type { HomePlace } from '@/game/home/homeMap';
import { Player } from '@/game/player/Player';
import type { Point, Size } from '@/platform/canvas/geometry';

/** From the bottom up. */
export const FIGURE_LAYERS = ['buildings', 'clouds', 'signs'] as const;

/** A picture or a looping animation of the home atlases, standing on a point of the map. */
export interface Figure {
  readonly art: string;
  readonly at: Point;
  readonly layer: (typeof FIGURE_LAYERS)[number];
  readonly grey?: boolean;
}

export interface TapArea extends Size {
  readonly centre: Point;
}

/** A building slot, a portal or a bandit camp. What it shows follows the game's state by itself. */
export interface Site extends HomePlace {
  readonly name: string;
  readonly tapArea: TapArea;
  /** Its name plate and its progress bar, which may stand clear of the tap area. */
  readonly labelAreas?: readonly TapArea[];
  figures(): Figure[];
  /** Its name plate, progress bar and lock text. */
  title(): ComponentChildren;
}

export const plateArea = (centre: Point): TapArea => ({ centre, width: 56, height: 120 });

export const shifted = ({ x, y }: Point, by: Partial<Point> = {}): Point => ({
  x: x + (by.x ?? 0),
  y: y + (by.y ?? 0),
});

/** What opens the feature, for as long as it is closed. */
export function lockOf(feature: string | undefined): string | undefined {
  const isClosed = feature !== undefined && !Player.instance.IsFunctionalOpenOfid(feature, false);
  return isClosed ? Player.instance.getFunctionalDes(feature) : undefined;
}

/** A building, greyed under a padlock while it is locked. */
export function lockable(art: string, at: Point, locked: boolean): Figure[] {
  const building: Figure = { art, at, layer: 'buildings', grey: locked };
  return locked ? [building, { art: 'lock', at: shifted(at, { y: 30 }), layer: 'signs' }] : [building];
}
