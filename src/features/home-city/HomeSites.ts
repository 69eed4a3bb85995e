/*
 * Derives the tappable sites of the home map from game state and finds them by point, position,
 * type or place. Buildings come from the fief's records and camps from the `enemies` signal. Both
 * lists are computed, so they are rebuilt when their source changes, and effects or renders that
 * read them follow. Portals are made once. Taps arrive through `testNode`; the other lookups and
 * the camera glide serve holders of the `HomeMap` interface.
 */
import { computed, signal } from '@preact/signals';
import type { HomeMap } from '@/game/home/homeMap';
import { FieldData } from '@/game/state/FieldData';
import type { Camera } from '@/platform/canvas/Camera';
import { contains, type Point, rectAround } from '@/platform/canvas/geometry';
import { BuildingConstants, type FieldEnemyBean } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { FunctionBuilding } from './FunctionBuilding';
import { PortBuilding } from './PortBuilding';
import type { Site, TapArea } from './Site';
import { Sweep } from './Sweep';
import { tapBuilding } from './tapBuilding';

const info = BuildingInfo.instance;

/** By position, because whoever holds a slot through a glide may hold an outdated record. */
function enter(position: number) {
  // Looks the record up again at the moment of the tap, and does nothing if the position no longer
  // has one.
  const building = FieldData.instance.getBuildingByPos(position);
  if (building) tapBuilding(building);
}

/** Everything that can be tapped on the home map. A building or a camp that the layout has no place for is left out. */
export class HomeSites implements HomeMap {
  readonly enemies = signal<readonly FieldEnemyBean[]>([]);

  private readonly portals = PortBuilding.all();
  private readonly camps = computed(() =>
    this.enemies.value.flatMap((enemy) => {
      const at = info.getSweepPosition(enemy.index);
      return at ? new Sweep(enemy, at) : [];
    }),
  );
  private readonly buildings = computed(() =>
    FieldData.instance.buildings.flatMap((bean) => {
      const at = info.getBuildingPosition(bean.position);
      return at ? new FunctionBuilding(bean, at, () => enter(bean.position)) : [];
    }),
  );

  constructor(private readonly camera: Camera) {}

  get slots(): readonly FunctionBuilding[] {
    return this.buildings.value;
  }

  /** In the order in which they claim a tap. */
  get all(): Site[] {
    // Buildings come first, so where a building's tap area overlaps a camp's, the building gets
    // the tap.
    return [...this.slots, ...this.camps.value, ...this.portals];
  }

  testNode(point: Point): Site | undefined {
    const { all } = this;
    const isHit = (area: TapArea) => contains(rectAround(area.centre, area), point);
    // Labels are tried only after every tap area has missed. In a single pass, a name plate
    // hanging over a neighbour could take that neighbour's tap. Camps have no `labelAreas` and
    // simply fail the second search.
    return all.find(({ tapArea }) => isHit(tapArea)) ?? all.find(({ labelAreas }) => labelAreas?.some(isHit));
  }

  moveto(at: Point, arrived?: () => void) {
    this.camera.glideTo(at, { onDone: arrived });
  }

  getBuildingByPosition(position: number) {
    return this.slots.find(({ bean }) => bean.position === position);
  }

  getBuildingByType(type: number) {
    return this.plotsOf(type)[0];
  }

  getBuildingByUpDate(type: number) {
    // Gives the first building of the type that is being upgraded, or undefined if none is.
    return this.plotsOf(type).find(({ bean }) => bean.status === BuildingConstants.UPGRADE_BUILDING_STATUS);
  }

  getPortal(portal: number) {
    return this.portals.find(({ row }) => row === portal);
  }

  getSweepNode() {
    return this.camps.value[0];
  }

  getSweep(x: number, y: number) {
    // Searches the records and not the placed camps, so it also finds an enemy that has no place
    // on the map.
    return this.enemies.value.find((enemy) => enemy.x === x && enemy.y === y);
  }

  private plotsOf(type: number): FunctionBuilding[] {
    // Fixed buildings have negative positions, so a lookup by type does not return them.
    return this.slots.filter(({ bean }) => bean.position > 0 && bean.type === type);
  }
}
