import { Port } from '@/game/Port';
import type { BuildingBean, FieldEnemyBean } from '@/protocol';
import type { LayoutPoint } from '@/rules/buildings/BuildingInfo';

declare module '@/net/events' {
  interface ClientEvents {
    /** The home city is in view. On entering the game, what is still hidden waits for this before it is fetched. */
    homeOpened: undefined;
  }
}

/** Something on the home map that can be glided to, pointed at and tapped. */
export interface HomePlace {
  readonly at: LayoutPoint;
  /** With `row`: a building's position, a portal's number or a camp's spot. */
  readonly anchor: `FiledMap/${'building' | 'portal' | 'camp'}`;
  readonly row: number;
  /** Does what a tap on it does. */
  show(): void;
}

export interface HomeSlot extends HomePlace {
  readonly bean: BuildingBean;
}

export interface HomeMap {
  /** As ordered in the fief's record. */
  readonly slots: readonly HomeSlot[];
  /** Glides the camera there. A drag or another glide drops `arrived`. */
  moveto(at: LayoutPoint, arrived?: () => void): void;
  getBuildingByPosition(position: number): HomeSlot | undefined;
  /** The first plot with this type of building; never the hall or a fixed building. */
  getBuildingByType(type: number): HomeSlot | undefined;
  /** The first plot on which this type is being built or upgraded. */
  getBuildingByUpDate(type: number): HomeSlot | undefined;
  getPortal(portal: number): HomePlace | undefined;
  /** The first bandit camp. */
  getSweepNode(): HomePlace | undefined;
  /** The camp at this cell of the world map. */
  getSweep(x: number, y: number): FieldEnemyBean | undefined;
}

/** Filled by the home city while the main scene lasts. */
export const homeMap = new Port<HomeMap>();

export function glideToBuilding(position: number, arrived?: () => void) {
  const slot = homeMap.current?.getBuildingByPosition(position);
  if (slot) homeMap.current?.moveto(slot.at, arrived);
}
