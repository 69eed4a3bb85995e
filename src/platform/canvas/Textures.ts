import { ImageSource, Sprite, Spritesheet, type SpritesheetData, Texture } from 'pixi.js';
import { assets } from '../assets';
import { fetchFile } from '../fetchFile';
import type { Scope } from '../Scope';
import { flip, type Point } from './geometry';
import { SharedCache } from './SharedCache';

function urlOf(path: string): string {
  const url = assets.url(path);
  if (url === undefined) throw new Error(`Unknown picture: ${path}`);
  return url;
}

async function loadTexture(url: string, loading: AbortController): Promise<Texture> {
  const response = await fetchFile(url, {}, loading);
  // Unlike an <img>, a blob is decoded off the main thread.
  const resource = await createImageBitmap(await response.blob());
  return new Texture({ source: new ImageSource({ resource }) });
}

async function loadAtlas(path: string, loading: AbortController): Promise<Spritesheet> {
  const [texture, data] = await Promise.all([loadTexture(urlOf(`${path}.sheet`), loading), assets.json(path)]);
  const sheet = new Spritesheet(texture, data as SpritesheetData);
  sheet.parseSync();
  return sheet;
}

/** Gives the pixels back at once. Left to the garbage collector, they would have it stop the game for longer. */
function free(texture: Texture): void {
  texture.source.resource.close();
  texture.destroy(true);
}

function freeAtlas(sheet: Spritesheet): void {
  sheet.textureSource.resource.close();
  sheet.destroy(true);
}

const pictures = new SharedCache(loadTexture, free);
const atlases = new SharedCache(loadAtlas, freeAtlas);

/**
 * The textures of one owner, held until its scope ends and shared with whoever else holds them. A load that outlasts
 * the scope never settles, so code after an `await` need not ask whether its screen is still there.
 */
export class Textures {
  private readonly pictures = new Map<string, Promise<Texture>>();
  private readonly atlases = new Map<string, Promise<Spritesheet>>();

  constructor(private readonly scope: Scope) {}

  async picture(path: string): Promise<Texture> {
    return this.hold(pictures, this.pictures, urlOf(path));
  }

  /** Its `textures` and `animations` are by name. */
  atlas(path: string): Promise<Spritesheet> {
    return this.hold(atlases, this.atlases, path);
  }

  /** A sprite centred on a world point, which shows its picture as soon as that has arrived. */
  sprite(path: string, at: Point = { x: 0, y: 0 }): Sprite {
    const sprite = new Sprite({ anchor: 0.5, position: flip(at) });
    this.picture(path).then((texture) => {
      if (!sprite.destroyed) sprite.texture = texture;
    }, console.error);
    return sprite;
  }

  private hold<T>(cache: SharedCache<T>, held: Map<string, Promise<T>>, key: string): Promise<T> {
    const known = held.get(key);
    if (known) return known;
    const { value, release } = cache.hold(key);
    const letGo = this.scope.add(release);
    const whileAlive = new Promise<T>((resolve, reject) => {
      value.then(
        (loaded) => this.scope.disposed || resolve(loaded),
        (error) => {
          held.delete(key);
          letGo();
          if (!this.scope.disposed) reject(error);
        },
      );
    });
    held.set(key, whileAlive);
    return whileAlive;
  }
}
