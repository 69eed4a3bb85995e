import type { Spritesheet, Texture } from 'pixi.js';

const FRAME_MS = 1000 / 6;

/** The pictures and animations of the home atlases, by name. */
export class HomeArt {
  private readonly frames: Map<string, Texture[]>;

  constructor(stills: Spritesheet, loops: Spritesheet) {
    this.frames = new Map([
      ...Object.entries(stills.textures).map(([name, texture]): [string, Texture[]] => [name, [texture]]),
      ...Object.entries(loops.animations),
    ]);
  }

  /** What it shows after this many milliseconds; nothing for a name that has no picture. */
  texture(name: string, time: number): Texture | undefined {
    const frames = this.frames.get(name);
    return frames?.[Math.floor(time / FRAME_MS) % frames.length];
  }
}
