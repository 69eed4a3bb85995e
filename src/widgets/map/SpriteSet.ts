import { Container } from 'pixi.js';
import { NodePoolsManager } from '@/platform/NodePoolsManager';
import type { Scope } from '@/platform/Scope';

/** A layer with one figure for each item of a changing list. Figures that leave wait for the next to come. */
export class SpriteSet<Figure extends Container> {
  readonly layer = new Container({ sortableChildren: true });

  private readonly pool: NodePoolsManager<Figure>;
  private figures = new Map<string, Figure>();

  constructor(scope: Scope, create: () => Figure) {
    this.pool = new NodePoolsManager(create);
    scope.add(() => this.pool.clear());
  }

  get all(): Iterable<Figure> {
    return this.figures.values();
  }

  /** `setUp` runs only for an item whose key was not shown before. */
  show<Item>(items: readonly Item[], keyOf: (item: Item) => string, setUp: (figure: Figure, item: Item) => void): void {
    const wanted = new Map(items.map((item) => [keyOf(item), item]));
    for (const [key, figure] of this.figures) {
      if (wanted.has(key)) continue;
      this.figures.delete(key);
      this.pool.put(figure);
    }
    for (const [key, item] of wanted) {
      if (this.figures.has(key)) continue;
      const figure = this.layer.addChild(this.pool.get());
      this.figures.set(key, figure);
      setUp(figure, item);
    }
  }
}
