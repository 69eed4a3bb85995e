/*
 * Loads a figure's two atlases, one for each side, and hands out animation frames by side, kind
 * and direction. `load` is the way to get an instance, as the constructor is private and needs
 * both sheets ready.
 */
import type { Spritesheet, Texture } from 'pixi.js';
import { CutOuts } from '@/platform/canvas/CutOuts';
import { Textures } from '@/platform/canvas/Textures';
import type { Scope } from '@/platform/Scope';
import { type Animation, clipName, isMirrored } from '@/rules/battle/ArrowUtils';

const RIDER = 'pred/soldier1/hero';

/** The frames of the mounted general, or of another figure, in both sides' colours and all eight directions. */
export class Riders {
  private constructor(
    private readonly cutOuts: CutOuts,
    private readonly friend: Spritesheet,
    private readonly foe: Spritesheet,
  ) {}

  static async load(scope: Scope, figure = RIDER): Promise<Riders> {
    const textures = new Textures(scope);
    // The order matters: the sheets are spread into the constructor as friend, then foe.
    const sheets = await Promise.all([textures.atlas(figure), textures.atlas(`${figure}_foe`)]);
    return new Riders(new CutOuts(scope), ...sheets);
  }

  clip(isFoe: boolean, kind: Animation, direction: number): readonly Texture[] {
    // A clip the atlas lacks gives an empty list, not an error.
    const frames = (isFoe ? this.foe : this.friend).animations[clipName(kind, direction)] ?? [];
    return frames.map((frame) => this.cutOuts.of(frame, isMirrored(direction)));
  }
}
