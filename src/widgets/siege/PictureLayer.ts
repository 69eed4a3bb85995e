import { effect, type ReadonlySignal } from '@preact/signals';
import { Container, Sprite } from 'pixi.js';
import type { Camera } from '@/platform/canvas/Camera';
import type { PictureOf } from '@/platform/canvas/CutOuts';
import { contains, flip, type Point, rectAround, type Size } from '@/platform/canvas/geometry';
import type { Scope } from '@/platform/Scope';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { SpriteSet } from '../map/SpriteSet';
import type { Placed } from './pictures';

const { MAP_SCALE } = SiegeConst;
const LARGEST_PICTURE = { width: 340, height: 300 };

/** Undoes the map's scale, so that pictures made for it are copied pixel for pixel: far quicker without a GPU. */
export const UNSCALED = 1 / MAP_SCALE;

/** Where a map point lies in a layer of that scale. */
export const pixelOf = ({ x, y }: Point) => flip({ x: Math.round(x * MAP_SCALE), y: Math.round(y * MAP_SCALE) });

/** Where the centre of a thing of this size must be for any of it to show. */
export const viewAround = ({ position, view }: Camera, { width, height }: Size) =>
  rectAround(position, { width: view.width + width, height: view.height + height });

/** Frames of the atlas at their places, kept to what the camera sees. */
export class PictureLayer<Item extends Placed = Placed> extends Container {
  private readonly sprites: SpriteSet<Sprite>;
  private readonly itemOf = new WeakMap<Sprite, Item>();

  constructor(scope: Scope, camera: Camera, pictureOf: PictureOf, items: ReadonlySignal<readonly Item[]>) {
    super({ scale: UNSCALED });
    this.sprites = new SpriteSet(scope, () => new Sprite({ anchor: 0.5, roundPixels: true }));
    this.addChild(this.sprites.layer);
    const setUp = (sprite: Sprite, item: Item) => {
      sprite.texture = pictureOf(item.picture);
      sprite.position.copyFrom(pixelOf(item.at));
      sprite.zIndex = item.depth;
      this.itemOf.set(sprite, item);
    };
    scope.add(
      effect(() => {
        const reach = viewAround(camera, LARGEST_PICTURE);
        const seen = items.value.filter(({ at }) => contains(reach, at));
        this.sprites.show(seen, ({ key }) => key, setUp);
      }),
    );
  }

  fade(alphaOf: (item: Item) => number): void {
    for (const sprite of this.sprites.all) {
      const item = this.itemOf.get(sprite);
      if (item) sprite.alpha = alphaOf(item);
    }
  }
}
