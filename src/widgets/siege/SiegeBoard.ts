import { computed, signal } from '@preact/signals';
import { Container } from 'pixi.js';
import { serverNow } from '@/game/TimeManager';
import { Camera } from '@/platform/canvas/Camera';
import { CutOuts } from '@/platform/canvas/CutOuts';
import { distance, type Point, rectAround, type Size } from '@/platform/canvas/geometry';
import { Textures } from '@/platform/canvas/Textures';
import type { Scope } from '@/platform/Scope';
import type { CityMapInfoBean, MapMarchBean, MapNpcAtkBean } from '@/protocol';
import { isCity, isSameCell, isSpawn, type RelationMap } from '@/rules/siege/cells';
import type { SiegeGrid } from '@/rules/siege/SiegeGrid';
import type { Cell } from '@/rules/world/MapConst';
import { FIRE_ATLAS } from '../map/Fire';
import { Riders } from '../map/Riders';
import { Ground } from './Ground';
import { Hosts } from './Hosts';
import { HostsLayer } from './HostsLayer';
import { NpcLayer } from './NpcLayer';
import { PictureLayer } from './PictureLayer';
import { sceneryOf } from './pictures';
import { type Mask, Territory } from './Territory';

const MIDDLE: Point = { x: 0, y: 0 };
const RESULT_MS = 2000;

interface BoardOptions {
  grid: SiegeGrid;
  zoom: number;
  /** The camera stays within it. */
  ground: Size;
}

/** A marker on its way from a captured cell to the point bar. */
export interface Gain {
  /** On the screen. */
  from: Point;
  /** In units a second. */
  speed: number;
  onDone(): void;
}

/** A siege map over plain records of cells and marches. Its owner tells it what to show; `SiegeMap` mounts it. */
export class SiegeBoard {
  readonly grid: SiegeGrid;
  readonly camera: Camera;
  readonly world = new Container();
  readonly hosts: Hosts;
  readonly cells = signal<readonly CityMapInfoBean[]>([]);
  /** Picks the picture of the city's cell. */
  readonly cityType = signal(1);
  readonly results = signal<readonly { cell: Cell; win: boolean }[]>([]);
  readonly gains = signal<readonly Gain[]>([]);
  readonly cityAt = computed(() => {
    const city = this.cells.value.find(isCity);
    return city ? this.grid.pointOf(city) : MIDDLE;
  });

  private readonly territory: Territory;
  private readonly npcs: NpcLayer;
  private painted: { masks: PictureLayer<Mask>; marches: HostsLayer } | undefined;

  constructor(
    private readonly scope: Scope,
    { grid, zoom, ground }: BoardOptions,
  ) {
    this.grid = grid;
    this.camera = new Camera({ bounds: rectAround(MIDDLE, ground), minZoom: zoom, maxZoom: zoom });
    this.camera.zoomTo(zoom);
    this.hosts = new Hosts(grid, () => this.cells.peek().filter(isSpawn));
    this.territory = new Territory(grid);
    this.npcs = new NpcLayer(grid);
    scope.add(() => this.world.destroy({ children: true }));
  }

  /** Fetches the pictures: return it from the screen's `loading`. */
  async load(): Promise<void> {
    const { scope, camera, grid } = this;
    const textures = new Textures(scope);
    const [grass, town, cells, flames, riders] = await Promise.all([
      textures.picture('filed/ground'),
      textures.picture('siege/town'),
      textures.atlas('siege/cells'),
      textures.atlas(FIRE_ATLAS),
      Riders.load(scope),
    ]);
    const pictureOf = new CutOuts(scope).from(cells);
    const cityAt = () => this.cityAt.value;
    const scenery = computed(() => sceneryOf(grid, this.cells.value, this.cityType.value));
    const layerOf = (isRoad: boolean) => {
      const pictures = computed(() => scenery.value.filter(({ picture }) => picture.startsWith('road') === isRoad));
      return new PictureLayer(scope, camera, pictureOf, pictures);
    };
    const masks = new PictureLayer(scope, camera, pictureOf, this.territory.masks);
    const marches = new HostsLayer(scope, grid, this.hosts, { flames, riders }, cityAt);
    const ground = new Ground(scope, camera, grass, town, cityAt);
    this.world.addChild(ground, layerOf(true), masks, layerOf(false), this.npcs, marches);
    this.painted = { masks, marches };
  }

  loadNpcs(): Promise<void> {
    return this.npcs.load(this.scope);
  }

  /** Masks that change fade over, unless `atOnce`, which the first call needs. */
  showCells(cells: readonly CityMapInfoBean[], relations: RelationMap, atOnce = false): void {
    this.cells.value = cells;
    if (atOnce) this.territory.setAtOnce(relations);
    else this.territory.fadeTo(relations, serverNow());
  }

  /** True if the march is new on the map. `inPlace` has it tread on the spot, its arrow and its fire lasting. */
  showMarch(march: MapMarchBean, inPlace = false): boolean {
    return this.hosts.show(march, serverNow(), inPlace);
  }

  showNpcs(npcs: readonly MapNpcAtkBean[]): void {
    this.npcs.show(npcs, this.cityAt.peek());
  }

  /** The last one of each cell: after a sleep they come by the hundred. */
  showResult(cell: Cell, win: boolean): void {
    const result = { cell, win };
    this.results.value = [...this.results.value.filter((other) => !isSameCell(other.cell, cell)), result];
    this.scope.after(RESULT_MS, () => {
      this.results.value = this.results.value.filter((other) => other !== result);
    });
  }

  /** The `PointBar` flies it, and `done` follows the bar's flash. */
  showGain(cell: Cell, speed: number, done?: () => void): void {
    const onDone = () => {
      this.gains.value = this.gains.value.filter((other) => other !== gain);
      done?.();
    };
    const gain = { from: this.camera.toScreen(this.grid.pointOf(cell)), speed, onDone };
    this.gains.value = [...this.gains.value, gain];
  }

  /** That cell blinks. */
  select(cell: Cell | undefined): void {
    this.territory.select(cell, serverNow());
  }

  cellAt(point: Point): CityMapInfoBean | undefined {
    const place = this.grid.cellAt(point);
    return this.cells.value.find((cell) => isSameCell(cell, place));
  }

  isBurning(cell: Cell): boolean {
    return this.hosts.isBurning(cell, serverNow());
  }

  /** Where a march's figure is now. */
  placeOf(march: MapMarchBean): Point | undefined {
    return this.hosts.heroOf(march)?.place.peek();
  }

  /** Brings a march's figure to the middle, at one unit of the screen a millisecond. */
  glideTo(march: MapMarchBean): void {
    const { camera } = this;
    const place = this.placeOf(march);
    if (place) camera.glideTo(place, { duration: distance(camera.position, place) * camera.zoom });
  }

  update(): void {
    const now = serverNow();
    this.hosts.update(now);
    this.territory.update(now);
    this.npcs.update(now);
    this.painted?.marches.update(now);
    this.painted?.masks.fade((mask) => this.territory.alphaOf(mask, now));
  }
}
