export interface PictureOptions {
  /** The size in pixels. One side alone keeps the proportions; neither keeps the drawing's own size. */
  width?: number;
  height?: number;
  /** WebP quality, from 1 to 100. */
  quality?: number;
}

export interface AtlasOptions extends PictureOptions {
  /** Frame names in playing order, by animation name. */
  animations?: Record<string, string[]>;
  /** The point of every frame that stands on a sprite's position, as fractions of the untrimmed frame. */
  anchor?: { x: number; y: number };
}

/** SVG text, or the bytes of a picture in any common format. */
export type Drawing = string | Uint8Array;

/** Where a maker puts its work. Paths are asset paths, without an extension except in `file`. */
export interface Output {
  picture(path: string, drawing: Drawing, options?: PictureOptions): Promise<void>;
  /** A Pixi spritesheet: its description is the asset `path`, its picture the asset `path.sheet`. */
  atlas(path: string, frames: Record<string, Drawing>, options?: AtlasOptions): Promise<void>;
  json(path: string, value: unknown): void;
  text(path: string, text: string): void;
  file(file: string, bytes: Uint8Array | string): void;
}

export interface Maker {
  make(out: Output): void | Promise<void>;
  /** Files and folders, from the project's root, that the maker reads without importing them. */
  inputs: string[];
  /** Those of which only the Chinese characters matter. */
  wording: string[];
}

/** The default export of a `*.maker.ts` file. It runs again when anything it imports, `inputs` or the `wording` changes. */
export function maker(make: Maker['make'], { inputs = [], wording = [] }: Partial<Omit<Maker, 'make'>> = {}): Maker {
  return { make, inputs, wording };
}
