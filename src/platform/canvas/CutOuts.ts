import { CanvasSource, Rectangle, Texture } from 'pixi.js';
import type { Scope } from '../Scope';

function cutOut({ source, frame, orig, trim, defaultAnchor }: Texture, mirrored: boolean): Texture {
  const { x, y, width, height } = frame;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  if (mirrored) context?.setTransform(-1, 0, 0, 1, width, 0);
  context?.drawImage(source.resource, x, y, width, height, 0, 0, width, height);
  const picture = { source: new CanvasSource({ resource: canvas }), orig };
  if (!mirrored) return new Texture({ ...picture, trim, defaultAnchor });
  return new Texture({
    ...picture,
    trim: trim && new Rectangle(orig.width - trim.right, trim.y, width, height),
    defaultAnchor: defaultAnchor && { x: 1 - defaultAnchor.x, y: defaultAnchor.y },
  });
}

/**
 * Frames of atlases as whole pictures, each made when it is first shown. Without a GPU, drawing a part of a sheet or
 * flipping a sprite costs several times what drawing one of these does.
 */
export class CutOuts {
  private readonly plain = new Map<Texture, Texture>();
  private readonly mirrors = new Map<Texture, Texture>();

  constructor(scope: Scope) {
    scope.add(() => {
      for (const picture of [...this.plain.values(), ...this.mirrors.values()]) picture.destroy(true);
    });
  }

  of(frame: Texture, mirrored = false): Texture {
    const made = mirrored ? this.mirrors : this.plain;
    const picture = made.get(frame) ?? cutOut(frame, mirrored);
    made.set(frame, picture);
    return picture;
  }
}
