/*
 * Moves decorative sprites over the home view and starts a new one at a fixed interval. The caller
 * drives it through update with the elapsed time and the visible area. The map of moving sprites
 * holds each one's last move, from which the next is worked out, and finished sprites go back to a
 * pool.
 */
import { Container, Sprite, Texture } from 'pixi.js';
import { flip, type Rect } from '@/platform/canvas/geometry';
import { NodePoolsManager } from '@/platform/NodePoolsManager';
import { advance, EFFECT_KINDS, type EffectMove, launch } from './effectPaths';
import type { HomeArt } from './HomeArt';

const SPAWN_MS = 9000;

/** Sends clouds and birds across the view, one at a time. */
export class EffectControl {
  readonly layer = new Container();

  private readonly pool = new NodePoolsManager(() => new Sprite({ anchor: 0.5 }));
  private readonly moving = new Map<Sprite, EffectMove>();
  /**
   * Counts towards the next spawn and also selects the texture, so each spawn restarts it for all
   * sprites.
   */
  private time = 0;

  constructor(private readonly art: HomeArt) {}

  update(elapsed: number, view: Rect) {
    this.time += elapsed;
    if (this.time >= SPAWN_MS) this.spawn(view);
    // Deleting the current entry while looping over a Map is allowed.
    for (const [sprite, last] of this.moving) {
      const move = advance(last, view);
      if (move) this.show(sprite, move);
      else this.recycle(sprite);
    }
  }

  reset() {
    for (const sprite of this.moving.keys()) this.recycle(sprite);
    this.time = 0;
  }

  destroy() {
    // Moving sprites must be back in the pool before it is cleared.
    this.reset();
    this.pool.clear();
  }

  private spawn(view: Rect) {
    this.time = 0;
    const kind = EFFECT_KINDS[Math.floor(Math.random() * EFFECT_KINDS.length)] ?? 'cloud';
    console.debug('克隆的是', kind);
    this.show(this.layer.addChild(this.pool.get()), launch(kind, view));
  }

  private show(sprite: Sprite, move: EffectMove) {
    this.moving.set(sprite, move);
    sprite.position = flip(move.at);
    sprite.texture = this.art.texture(move.kind, this.time) ?? Texture.EMPTY;
  }

  private recycle(sprite: Sprite) {
    this.moving.delete(sprite);
    this.pool.put(sprite);
  }
}
