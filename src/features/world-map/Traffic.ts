/*
 * Draws marches and battle fires from two reactive sources and a clock. One effect rebuilds the
 * columns when the list of marches changes, and another shows the fires. Between those changes,
 * update moves what is there and removes marches that have ended. Arrows and riders are borrowed
 * from pools, and the set of columns records which are in use.
 */
import { effect, type ReadonlySignal } from '@preact/signals';
import { Container, type Spritesheet } from 'pixi.js';
import { MapWindow } from '@/game/world/MapWindow';
import { flip } from '@/platform/canvas/geometry';
import { NodePoolsManager } from '@/platform/NodePoolsManager';
import type { Scope } from '@/platform/Scope';
import type { MapMarchBean } from '@/protocol';
import { anchorOf, cellKey, distance } from '@/rules/world/MapConst';
import { endsOf, marchPlace } from '@/rules/world/marchWay';
import { Fire } from '@/widgets/map/Fire';
import { MarchArrow } from '@/widgets/map/MarchArrow';
import { MarchSprite } from '@/widgets/map/MarchSprite';
import type { Riders } from '@/widgets/map/Riders';
import { SpriteSet } from '@/widgets/map/SpriteSet';

/**
 * One march with its borrowed sprites, which it holds until disband gives them back.
 */
interface Column {
  march: MapMarchBean;
  rider: MarchSprite;
  arrow: MarchArrow | undefined;
}

/** All that moves on the map: marches with their arrows, and the fires of battles. */
export class Traffic extends Container {
  private readonly arrowLayer = new Container();
  /**
   * Pixi draws these children by zIndex, not by the order in which they were added.
   */
  private readonly riderLayer = new Container({ sortableChildren: true });
  private readonly arrows: NodePoolsManager<MarchArrow>;
  private readonly riders: NodePoolsManager<MarchSprite>;
  private readonly fires: SpriteSet<Fire>;
  private readonly columns = new Set<Column>();

  constructor(scope: Scope, marches: ReadonlySignal<readonly MapMarchBean[]>, flames: Spritesheet, riders: Riders) {
    super();
    this.arrows = new NodePoolsManager(() => new MarchArrow());
    this.riders = new NodePoolsManager(() => new MarchSprite(riders));
    this.fires = new SpriteSet(scope, () => new Fire(flames));
    // Later children are drawn on top: arrows lowest, then fires, then riders.
    this.addChild(this.arrowLayer, this.fires.layer, this.riderLayer);

    scope.add(() => this.arrows.clear());
    scope.add(() => this.riders.clear());
    // An effect also runs at once, so the pools and layers above must exist by now.
    scope.add(effect(() => this.muster(marches.value)));
    scope.add(effect(() => this.kindle()));
  }

  /** Places everything for this moment of the server's clock. */
  update(now: number): void {
    for (const fire of this.fires.all) fire.update(now);
    for (const column of this.columns) {
      if (now >= column.march.endTime) {
        // A Set lets the current entry be deleted during the loop without skipping the others.
        this.disband(column);
      } else {
        column.arrow?.update(now);
        column.rider.update(flip(marchPlace(column.march, now)), now);
      }
    }
  }

  private kindle(): void {
    const points = [...MapWindow.firePoints.value.values()];
    this.fires.show(points, cellKey, (fire, cell) => fire.position.copyFrom(anchorOf(cell)));
  }

  private muster(marches: readonly MapMarchBean[]): void {
    // Nothing is carried over from the old list: its sprites go back to the pools first, and each
    // march then gets a fresh column.
    for (const column of this.columns) this.disband(column);
    for (const march of marches) {
      const { from, to } = endsOf(march);
      const rider = this.riderLayer.addChild(this.riders.get());
      rider.setAni(march.state, flip(from), flip(to));
      // A march that starts and ends at the same place has no way to draw, hence no arrow.
      const arrow = distance(from, to) > 0 ? this.arrowLayer.addChild(this.arrows.get()) : undefined;
      arrow?.setArrowMap(march);
      this.columns.add({ march, rider, arrow });
    }
  }

  private disband(column: Column): void {
    this.columns.delete(column);
    this.riders.put(column.rider);
    if (column.arrow) this.arrows.put(column.arrow);
  }
}
