import { Sprite, type Texture } from 'pixi.js';
import { flip, type Point } from '@/platform/canvas/geometry';
import { Animation, getDirection } from '@/rules/battle/ArrowUtils';
import { MarchState } from '@/rules/world/marchWay';
import type { Riders } from './Riders';

const FRAME_MS = 100;

/** The mounted general who stands for a march. Call `update` each frame. Points have y upward. */
export class MarchSprite extends Sprite {
  private frames: readonly Texture[] = [];

  constructor(private readonly riders: Riders) {
    super({ roundPixels: true });
  }

  /** Takes the colours of the march's `state` and faces along the way. */
  setAni(state: number, from: Point, to: Point, kind: Animation = Animation.MOVE): void {
    const direction = getDirection(from.x, from.y, to.x, to.y);
    this.frames = this.riders.clip(state === MarchState.HOSTILE, kind, direction);
  }

  update(at: Point, now: number): void {
    const frame = this.frames[Math.floor(now / FRAME_MS) % this.frames.length];
    if (frame) this.texture = frame;
    if (frame?.defaultAnchor) this.anchor.copyFrom(frame.defaultAnchor);
    this.position.copyFrom(flip(at));
    this.zIndex = this.y;
  }
}
