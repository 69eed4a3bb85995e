/*
 * Turns one building record into what the map needs: figures for the canvas, a title for the label
 * layer and areas for hit testing. All of these are worked out from the record and the managers
 * when read, so nothing here has to be refreshed. States are tested in a fixed order, clouded
 * before locked before ordinary, and figures and titles must keep the same order to agree. The
 * position decides the kind, and the kind picks the measures from `SHAPES`.
 */
import type { HomeSlot } from '@/game/home/homeMap';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import type { Point } from '@/platform/canvas/geometry';
import { type BuildingBean, BuildingConstants } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { Plot } from '@/rules/buildings/places';
import { type Figure, lockable, lockOf, plateArea, type Site, shifted, type TapArea } from './Site';
import { workOf } from './slotWork';
import { BAR_WIDTH, NamePlate, Notice, WorkBar } from './titles';

const { UNUSED_BUILDING_TYPE, NULL_BUILDING_TYPE } = BuildingConstants;
const info = BuildingInfo.instance;
const plots = PlotUnlockManager.instance;

/** The levels at which a building gets a grander picture. */
const TIER_LEVELS = [6, 13];
/** The fixed positions that have a picture of their own. */
const LANDMARKS: number[] = [Plot.academy, Plot.barracks, Plot.hospital];
const BANDIT_GROUPS = 3;
const CLOUD_SHAPES = 3;
const BAR_SIZE = { width: BAR_WIDTH, height: 70 };
/** From the title's point. It keeps a plot's bar off the name plates of the plots that stand closest. */
const PLOT_BAR_SHIFT = { x: -25, y: 10 };

/**
 * `middle` moves the centre of the tap box away from the building's point. `titleDrop` is
 * subtracted from y, and y grows upwards on this map, so titles sit below that point.
 */
const SHAPES = {
  hall: { tap: { width: 440, height: 330 }, middle: { x: 50, y: 85 }, titleDrop: 120 },
  landmark: { tap: { width: 320, height: 270 }, middle: { y: 55 }, titleDrop: 100 },
  plot: { tap: { width: 250, height: 200 }, middle: { y: 30 }, titleDrop: 100 },
};

/** One building of the fief, or the plot that waits for one, at its place on the map. */
export class FunctionBuilding implements Site, HomeSlot {
  readonly anchor = 'FiledMap/building';

  constructor(
    readonly bean: BuildingBean,
    readonly at: Point,
    readonly show: () => void,
  ) {}

  get row(): number {
    return this.bean.position;
  }

  get name(): string {
    // A landmark is named by its place, any other building by its type.
    return this.kind === 'landmark' ? info.getNameOfPosition(this.row) : info.getName(this.bean.type);
  }

  get tapArea(): TapArea {
    const { tap, middle } = SHAPES[this.kind];
    return { ...tap, centre: shifted(this.at, middle) };
  }

  get labelAreas(): TapArea[] {
    if (this.isClouded) return [];
    // The bar's area exists only while there is work, the same condition under which `title` draws
    // the bar.
    return [plateArea(this.plate), ...(workOf(this.bean) ? [{ ...BAR_SIZE, centre: this.bar }] : [])];
  }

  figures(): Figure[] {
    const { at, bean } = this;
    if (this.isClouded) {
      // A clouded plot shows its cover only while it is locked, otherwise nothing at all. The row
      // spreads the shapes: row 7 gives 7 % 3 = 1, so `cover1`.
      return this.isLocked ? [{ art: `cover${this.row % CLOUD_SHAPES}`, at, layer: 'clouds' }] : [];
    }
    // Must come before the queue and art checks, because a locked plot shows the bandits who hold
    // it and no building.
    if (this.isLocked) return this.bandits();
    if (!isInBuildQueue(bean)) return lockable(this.art, at, this.lock !== undefined);
    // The hall keeps its own picture during construction, while other buildings are replaced by
    // scaffolding.
    return [
      { art: this.kind === 'hall' ? this.art : 'scaffolding', at, layer: 'buildings' },
      { art: this.kind === 'hall' ? 'hallBuilders' : 'builders', at, layer: 'signs' },
    ];
  }

  title() {
    if (this.isClouded) return null;
    const { bean, kind, lock, bar, plate } = this;
    if (this.isLocked) {
      // With no pending stage the expression below yields false, and the locked plot has no
      // notice.
      const stages = plots.getPendingExers(bean).map(({ name }) => name);
      return (
        stages.length > 0 && (
          <Notice at={plate} urgent={plots.isNext(bean)}>
            {stages.join('\n')}
          </Notice>
        )
      );
    }
    const work = workOf(bean);
    // Landmarks and empty plots get a name plate without a level.
    const hasLevel = kind !== 'landmark' && bean.type !== NULL_BUILDING_TYPE;
    return (
      <>
        <NamePlate at={plate} kind={kind} name={this.name} level={hasLevel ? bean.level : undefined} />
        {work && <WorkBar at={bar} work={work} />}
        {lock !== undefined && <Notice at={shifted(this.at, { y: -40 })}>{lock}</Notice>}
      </>
    );
  }

  private get kind(): keyof typeof SHAPES {
    if (this.row === Plot.hall) return 'hall';
    // The hall is singled out first; of the other positions, the negative ones are landmarks.
    return this.row < 0 ? 'landmark' : 'plot';
  }

  private get titleAt(): Point {
    return shifted(this.at, { y: -SHAPES[this.kind].titleDrop });
  }

  private get bar(): Point {
    // For a plot at (x, y) the title point is (x, y - 100), which puts the bar at (x - 25, y -
    // 90). Halls and landmarks keep the bar on the title point.
    return this.kind === 'plot' ? shifted(this.titleAt, PLOT_BAR_SHIFT) : this.titleAt;
  }

  private get plate(): Point {
    const isFixed = this.kind === 'landmark';
    // The flag tells the lookup whether its first argument is a position or a building type, so
    // the two must change together.
    return shifted(this.titleAt, info.getBuildingTitlePosition(isFixed ? this.row : this.bean.type, isFixed));
  }

  private get isLocked(): boolean {
    return this.bean.type === UNUSED_BUILDING_TYPE;
  }

  private get isClouded(): boolean {
    // A building in the build queue is not clouded, so its builders and progress bar stay visible.
    return !isInBuildQueue(this.bean) && plots.IsCloudMask(this.row);
  }

  private get lock(): string | undefined {
    return lockOf(info.getBuildFuncId(this.row));
  }

  private get art(): string {
    const { type, level } = this.bean;
    if (LANDMARKS.includes(this.row)) return `fixed${this.row}`;
    if (type === NULL_BUILDING_TYPE) return 'emptyPlot';
    // Counts the tiers reached: level 5 gives suffix 0, level 6 gives 1 and level 13 gives 2.
    return `building${type}_${TIER_LEVELS.filter((from) => level >= from).length}`;
  }

  private bandits(): Figure[] {
    // Only the first pending stage is drawn, though the title lists all of them.
    const [stage] = plots.getPendingExers(this.bean);
    // A locked plot without a pending stage draws nothing.
    if (!stage) return [];
    // By stage, not by chance: the band must not change whenever the fief's record does.
    const group = (stage.exerId % BANDIT_GROUPS) + 1;
    const band: Figure = { art: `squatters${group}`, at: this.at, layer: 'buildings' };
    // Stage 7 gives 7 % 3 + 1 = 2, so `squatters2` stands here with its marker 80 above the point
    // instead of 60.
    const marker: Figure = { art: 'battleMarker', at: shifted(this.at, { y: group === 2 ? 80 : 60 }), layer: 'signs' };
    // The battle marker goes only to the plot that is next in line.
    return plots.isNext(this.bean) ? [band, marker] : [band];
  }
}
