import { effect } from '@preact/signals';
import { Container, Sprite, type Texture } from 'pixi.js';
import type { Camera } from '@/platform/canvas/Camera';
import type { Point } from '@/platform/canvas/geometry';
import type { Scope } from '@/platform/Scope';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { cellKey } from '@/rules/world/MapConst';
import { groundTiles } from '../map/groundTiles';
import { SpriteSet } from '../map/SpriteSet';
import { pixelOf, UNSCALED } from './PictureLayer';

const { MAP_SCALE } = SiegeConst;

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
    scope.add(effect(() => void streets.position.copyFrom(pixelOf(townAt()))));
  }
}
