import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { listFiles } from './files';

const MAKER_SUFFIX = '.maker.ts';

/** Where a project's content comes from and goes. A maker's name is its path under `content/`, less the suffix. */
export class Workspace {
  readonly handWritten: string;
  readonly made: string;
  readonly published: string;
  readonly scratch: string;

  constructor(readonly root = fileURLToPath(new URL('../..', import.meta.url))) {
    this.handWritten = join(root, 'assets');
    this.made = join(root, '.content/made');
    this.published = join(root, '.content/public');
    this.scratch = join(root, '.content/scratch');
  }

  makers(): string[] {
    return listFiles(join(this.root, 'content'))
      .filter((file) => file.endsWith(MAKER_SUFFIX))
      .map((file) => file.slice(0, -MAKER_SUFFIX.length));
  }

  sourceOf(maker: string): string {
    return join(this.root, 'content', maker + MAKER_SUFFIX);
  }

  /** The folder with a maker's last good output. */
  outputOf(maker: string): string {
    return join(this.made, encodeURIComponent(maker));
  }

  lockOf(name: string): string {
    return join(this.root, '.content/locks', encodeURIComponent(name));
  }
}
