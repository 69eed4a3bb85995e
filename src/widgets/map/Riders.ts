import { CanvasSource, Rectangle, type Spritesheet, Texture } from 'pixi.js';
import { Textures } from '@/platform/canvas/Textures';
import type { Scope } from '@/platform/Scope';
import { type Animation, clipName, isMirrored } from '@/rules/battle/ArrowUtils';

const RIDER = 'pred/soldier1/hero';

function mirrored({ source, frame, orig, trim, defaultAnchor }: Texture): Texture {
  const { x, y, width, height } = frame;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  context?.scale(-1, 1);
  context?.drawImage(source.resource, x, y, width, height, -width, 0, width, height);
  return new Texture({
    source: new CanvasSource({ resource: canvas }),
    orig,
    trim: trim && new Rectangle(orig.width - trim.right, trim.y, width, height),
    defaultAnchor: defaultAnchor && { x: 1 - defaultAnchor.x, y: defaultAnchor.y },
  });
}

/** The frames of the mounted general, or of another figure, in both sides' colours and all eight directions. */
export class Riders {
  /** Mirrored once: without a GPU, flipping a sprite on every frame costs several times what drawing it does. */
  private readonly mirrors = new Map<readonly Texture[], Texture[]>();

  private constructor(
    private readonly friend: Spritesheet,
    private readonly foe: Spritesheet,
  ) {}

  static async load(scope: Scope, figure = RIDER): Promise<Riders> {
    const textures = new Textures(scope);
    const riders = new Riders(...(await Promise.all([textures.atlas(figure), textures.atlas(`${figure}_foe`)])));
    scope.add(() => {
      for (const frame of [...riders.mirrors.values()].flat()) frame.destroy(true);
    });
    return riders;
  }

  clip(isFoe: boolean, kind: Animation, direction: number): readonly Texture[] {
    const frames = (isFoe ? this.foe : this.friend).animations[clipName(kind, direction)] ?? [];
    if (!isMirrored(direction)) return frames;
    const mirror = this.mirrors.get(frames) ?? frames.map(mirrored);
    this.mirrors.set(frames, mirror);
    return mirror;
  }
}
