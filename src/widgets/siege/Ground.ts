import { computed, effect } from '@preact/signals';
import { Container, ImageSource, Sprite, Texture } from 'pixi.js';
import type { Camera } from '@/platform/canvas/Camera';
import type { Point } from '@/platform/canvas/geometry';
import { hasGpu } from '@/platform/canvas/hasGpu';
import type { Scope } from '@/platform/Scope';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { cellKey } from '@/rules/world/MapConst';
import { groundTiles } from '../map/groundTiles';
import { SpriteSet } from '../map/SpriteSet';
import { pixelOf, UNSCALED } from './PictureLayer';

const { MAP_SCALE } = SiegeConst;

/** The town with the grass beneath it as one opaque picture, which without a GPU is copied instead of blended. */
function onGrass(town: Texture, grass: Texture, centre: Point): Texture {
  const { width, height } = town;
  const canvas = new OffscreenCanvas(width, height);
  const pen = canvas.getContext('2d', { alpha: false });
  const [left, top] = [centre.x - width / 2, centre.y - height / 2];
  for (const { x, y } of groundTiles({ x: left, y: -top - height, width, height })) {
    pen?.drawImage(grass.source.resource, x - grass.width / 2 - left, y - grass.height / 2 - top);
  }
  pen?.drawImage(town.source.resource, 0, 0);
  return new Texture({ source: new ImageSource({ resource: canvas.transferToImageBitmap() }) });
}

/** Tiles of grass, with the town's streets and moat upon them. */
export class Ground extends Container {
  constructor(scope: Scope, camera: Camera, grass: Texture, town: Texture, townAt: () => Point) {
    super({ scale: UNSCALED });
    const centred = (texture: Texture) => new Sprite({ texture, anchor: 0.5, roundPixels: true });
    const tiles = new SpriteSet(scope, () => centred(grass));
    const streets = centred(town);
    this.addChild(tiles.layer, streets);

    const layTiles = () => {
      const { x, y, width, height } = camera.view;
      const view = { x: x * MAP_SCALE, y: y * MAP_SCALE, width: width * MAP_SCALE, height: height * MAP_SCALE };
      tiles.show(groundTiles(view), cellKey, (tile, centre) => tile.position.copyFrom(centre));
    };
    scope.add(effect(layTiles));

    // As two numbers, so that news of the cells that leaves the town where it is paints nothing.
    const [townX, townY] = [computed(() => pixelOf(townAt()).x), computed(() => pixelOf(townAt()).y)];
    const layTown = () => {
      streets.position.set(townX.value, townY.value);
      if (hasGpu()) return;
      const painted = onGrass(town, grass, streets.position);
      streets.texture = painted;
      return () => painted.destroy(true);
    };
    scope.add(effect(layTown));
  }
}
