/*
 * Writes what makers produce into one folder. Pictures and atlases are encoded first, and a
 * failure there is reported with the path of the drawing; everything then goes through `file`,
 * which creates missing folders and replaces a file of the same name.
 */
import { writeFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { packAtlas } from './atlas';
import { prepared } from './files';
import type { AtlasOptions, Drawing, Output, PictureOptions } from './maker';
import { rasterise, toWebp } from './raster';

/** The rasteriser's own errors don't say which of a maker's many drawings is at fault. */
const blame = (path: string) => (cause: unknown) => Promise.reject(new Error(`Cannot draw ${path}: ${cause}`));

export class FolderOutput implements Output {
  constructor(private readonly folder: string) {}

  async picture(path: string, drawing: Drawing, options: PictureOptions = {}) {
    this.file(`${path}.webp`, await toWebp(rasterise(drawing, options), options).catch(blame(path)));
  }

  /**
   * The description names the sheet without its folder, since both files land side by side. It
   * takes `path.json`, so a `json` call with the same path would overwrite it.
   */
  async atlas(path: string, frames: Record<string, Drawing>, options: AtlasOptions = {}) {
    const image = `${path}.sheet.webp`;
    const { picture, description } = await packAtlas(posix.basename(image), frames, options).catch(blame(path));
    this.file(image, picture);
    this.json(path, description);
  }

  json(path: string, value: unknown) {
    this.file(`${path}.json`, JSON.stringify(value));
  }

  text(path: string, text: string) {
    this.file(`${path}.txt`, text);
  }

  file(file: string, bytes: Uint8Array | string) {
    writeFileSync(prepared(join(this.folder, file)), bytes);
  }
}
