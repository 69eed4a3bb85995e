/*
 * Turns the three signal lists of `Hosts` into Pixi figures, at two rhythms. A change of a list
 * rebuilds that list's figures through an effect; in between, `update` runs the function that each
 * figure's set-up returned. The generals' places come from the heroes, so `Hosts.update` must run
 * earlier in the frame, as it does in `SiegeBoard.update`, or they are drawn a frame behind.
 */
import { effect, type ReadonlySignal } from '@preact/signals';
import { Container, type Spritesheet } from 'pixi.js';
import { flip, type Point } from '@/platform/canvas/geometry';
import { NodePoolsManager, type Poolable } from '@/platform/NodePoolsManager';
import type { Scope } from '@/platform/Scope';
import { Animation } from '@/rules/battle/ArrowUtils';
import type { SiegeGrid } from '@/rules/siege/SiegeGrid';
import { Fire } from '../map/Fire';
import { MarchArrow } from '../map/MarchArrow';
import { MarchSprite } from '../map/MarchSprite';
import type { Riders } from '../map/Riders';
import type { Hosts } from './Hosts';
import { UNSCALED } from './PictureLayer';

/** Draws the arrows, the fires and the generals. Call `update` each frame. */
export class HostsLayer extends Container {
  private readonly updates: ((now: number) => void)[] = [];

  constructor(
    private readonly scope: Scope,
    grid: SiegeGrid,
    hosts: Hosts,
    art: { flames: Spritesheet; riders: Riders },
    cityAt: () => Point,
  ) {
    super();
    // The order of these three calls is the order of drawing, since each adds its own container:
    // arrows lowest, then fires, then generals.
    this.follow(
      hosts.arrows,
      () => new MarchArrow(),
      (arrow, { march, way, shownAt }) => {
        arrow.setArrowSiegeBattle(march, way.from, way.to, shownAt);
        return (now) => way.inPlace || arrow.update(now);
      },
    );
    this.follow(
      hosts.fires,
      () => new Fire(art.flames),
      (fire, { cell }) => {
        fire.scale.set(UNSCALED);
        fire.position.copyFrom(flip(grid.pointOf(cell)));
        return (now) => fire.update(now);
      },
    );
    this.follow(
      hosts.heroes,
      () => new MarchSprite(art.riders),
      (rider, hero) => {
        rider.scale.set(UNSCALED);
        return (now) => {
          const [action, place] = [hero.actionAt(now), hero.place.peek()];
          // A moving rider faces along its way. One that stands or fights faces the city from its
          // own place, and the city is asked for again each frame, so the rider turns if the
          // city's cell changes.
          if (action === Animation.MOVE) rider.setAni(hero.march.state, hero.way.from, hero.way.to);
          else rider.setAni(hero.march.state, place, cityAt(), action);
          rider.update(place, now);
        };
      },
    );
  }

  update(now: number): void {
    for (const update of this.updates) update(now);
  }

  /** Adds a layer with a pooled figure for each item. `setUp` returns what to do for it on each frame. */
  private follow<Item, Figure extends Container & Poolable>(
    items: ReadonlySignal<readonly Item[]>,
    create: () => Figure,
    setUp: (figure: Figure, item: Item) => (now: number) => void,
  ): void {
    const layer = this.addChild(new Container({ sortableChildren: true }));
    const pool = new NodePoolsManager(create);
    let shown: { figure: Figure; update: (now: number) => void }[] = [];
    const muster = () => {
      // The old figures go back first, so that the pool can hand them out again below. One may
      // come back for a different item, so `setUp` must overwrite whatever the last item left on
      // it.
      for (const { figure } of shown) pool.put(figure);
      shown = items.value.map((item) => {
        const figure = layer.addChild(pool.get());
        return { figure, update: setUp(figure, item) };
      });
    };
    this.scope.add(() => pool.clear());
    this.scope.add(effect(muster));
    // Pushed once for the layer: it reads `shown` when it is called, and so follows each rebuild.
    this.updates.push((now) => {
      for (const { update } of shown) update(now);
    });
  }
}
