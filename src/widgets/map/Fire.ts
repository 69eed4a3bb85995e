import { Sprite, type Spritesheet } from 'pixi.js';

export const FIRE_ATLAS = 'map/fire';

const FRAME_MS = 90;
/** The foot of the flames within their picture. */
const FOOT = { x: 0.5, y: 0.79 };

/** Burns where a battle is under way. Call `update` each frame. */
export class Fire extends Sprite {
  constructor(private readonly atlas: Spritesheet) {
    super({ anchor: FOOT, roundPixels: true });
  }

  update(now: number): void {
    const frames = this.atlas.animations.fire ?? [];
    this.texture = frames[Math.floor(now / FRAME_MS) % frames.length] ?? this.texture;
  }
}
