import { CanvasSource, groupD8, Rectangle, type Spritesheet, Texture } from 'pixi.js';
import type { Scope } from '../Scope';
import { hasGpu } from './hasGpu';

export type PictureOf = (name: string) => Texture;

type Placement = Pick<Texture, 'orig' | 'trim' | 'defaultAnchor'>;

const mirrorOf = ({ orig, trim, defaultAnchor }: Placement): Placement => ({
  orig,
  trim: trim && new Rectangle(orig.width - trim.right, trim.y, trim.width, trim.height),
  defaultAnchor: defaultAnchor && { x: 1 - defaultAnchor.x, y: defaultAnchor.y },
});

function copy({ source, frame: { x, y, width, height } }: Texture, mirrored: boolean): CanvasSource {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d');
  if (mirrored) context?.setTransform(-1, 0, 0, 1, width, 0);
  context?.drawImage(source.resource, x, y, width, height, 0, 0, width, height);
  return new CanvasSource({ resource: canvas });
}

/**
 * Frames of atlases, as they are and mirrored, each made when it is first shown. Without a GPU they are copied into
 * whole pictures: drawing a part of a sheet or flipping it costs several times what drawing one of these does.
 */
export class CutOuts {
  private readonly plain = new Map<Texture, Texture>();
  private readonly mirrors = new Map<Texture, Texture>();

  constructor(scope: Scope) {
    scope.add(() => {
      for (const picture of [...this.plain.values(), ...this.mirrors.values()]) picture.destroy(!hasGpu());
    });
  }

  /** Finds an atlas's pictures by name. */
  from({ textures }: Spritesheet): PictureOf {
    return (name) => {
      const frame = textures[name];
      return frame ? this.of(frame) : Texture.EMPTY;
    };
  }

  of(frame: Texture, mirrored = false): Texture {
    if (hasGpu() && !mirrored) return frame;
    const made = mirrored ? this.mirrors : this.plain;
    const picture = made.get(frame) ?? this.make(frame, mirrored);
    made.set(frame, picture);
    return picture;
  }

  private make(texture: Texture, mirrored: boolean): Texture {
    const { orig, trim, defaultAnchor } = mirrored ? mirrorOf(texture) : texture;
    const placement = { orig, trim, defaultAnchor };
    if (!hasGpu()) return new Texture({ source: copy(texture, mirrored), ...placement });
    const { source, frame } = texture;
    return new Texture({ source, frame, rotate: groupD8.MIRROR_HORIZONTAL, ...placement });
  }
}
