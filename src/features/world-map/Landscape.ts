/*
 * Keeps the still pictures of the world map in step with the camera and the surroundings. Each
 * layer has a sprite set and an effect that works out anew what should stand there and hands the
 * list to the set. The layers are stacked in the order in which the constructor adds them, from
 * the ground up to the objects.
 */
import { effect } from '@preact/signals';
import { Container, Sprite, type Texture } from 'pixi.js';
import { MapWindow } from '@/game/world/MapWindow';
import { MinMapData } from '@/game/world/MinMapData';
import type { Camera } from '@/platform/canvas/Camera';
import type { PictureOf } from '@/platform/canvas/CutOuts';
import type { Scope } from '@/platform/Scope';
import { ORNAMENT_VARIANTS, templateOf, WATER } from '@/rules/world/layers';
import { anchorOf, type Cell, cellKey } from '@/rules/world/MapConst';
import { groundTiles } from '@/widgets/map/groundTiles';
import { SpriteSet } from '@/widgets/map/SpriteSet';
import { type Filed, hasRoom, isCity, isObject } from './Filed';
import type { Surroundings } from './Surroundings';

interface Standing extends Cell {
  picture: string;
}

/** Always the same for a cell, and without stripes. */
const variantAt = ({ x, y }: Cell) => ((x * x * 31 + y * y * 17 + x * y) % 97) % ORNAMENT_VARIANTS;
const varied = (cell: Cell, name: string): Standing => ({ ...cell, picture: `${name}/${variantAt(cell)}` });

function objectPicture(filed: Filed): Standing {
  const city = isCity(filed) ? MinMapData.instance.getCityNactionBean(filed.x, filed.y) : undefined;
  // A city that the mini-map data does not know gets the picture of its type, like a field.
  return { ...filed, picture: city ? `castle${city.cityType}` : templateOf(filed.type) };
}

/**
 * A field without a record counts as usable and is drawn; one with 3 of 3 taken is not.
 */
function isUsedUp(filed: Filed): boolean {
  const record = MapWindow.filedBeans.value.get(cellKey(filed));
  return record !== undefined && !hasRoom(record);
}

/** The ground and all that stands still on it, kept to what the camera sees. */
export class Landscape extends Container {
  constructor(scope: Scope, camera: Camera, around: Surroundings, ground: Texture, pictureOf: PictureOf) {
    super();
    const addLayer = () => {
      const sprites = new SpriteSet(scope, () => new Sprite({ anchor: 0.5, roundPixels: true }));
      this.addChild(sprites.layer);
      return sprites;
    };
    const follow = (standing: () => Standing[]) => {
      const sprites = addLayer();
      const setUp = (sprite: Sprite, { picture, ...cell }: Standing) => {
        sprite.texture = pictureOf(picture);
        sprite.position.copyFrom(anchorOf(cell));
        // What stands lower on the map covers what stands behind it, within its layer.
        sprite.zIndex = sprite.y;
      };
      // The picture is part of the key, so a cell whose picture changes counts as a new item
      // instead of keeping its old sprite.
      scope.add(effect(() => sprites.show(standing(), (item) => `${cellKey(item)} ${item.picture}`, setUp)));
    };

    const tiles = addLayer();
    scope.add(
      effect(() =>
        tiles.show(groundTiles(camera.view), cellKey, (tile, centre) => {
          tile.texture = ground;
          tile.position.copyFrom(centre);
        }),
      ),
    );
    // A function and not a list, so that each effect reads the fields itself and runs again when
    // they change.
    const waters = () => around.fileds.filter(({ type }) => type === WATER);
    const ornament = (filed: Filed) => varied(filed, templateOf(filed.type));
    follow(() => waters().map((filed) => varied(filed, 'shore')));
    follow(() => waters().map(ornament));
    follow(() => around.fileds.filter((filed) => !isObject(filed) && filed.type !== WATER).map(ornament));
    // Objects and the fief share one layer, because only there can their depths be compared.
    follow(() => [
      ...around.fileds.filter((filed) => isObject(filed) && !isUsedUp(filed)).map(objectPicture),
      ...(around.fief ? [{ x: around.fief.x, y: around.fief.y, picture: 'fief' }] : []),
    ]);
  }
}
