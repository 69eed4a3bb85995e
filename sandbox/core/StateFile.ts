import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { LiveSite, SavedSite } from './LiveSite';

const SAVE_DELAY_MS = 2000;

/** The file that keeps the state across restarts. */
export class StateFile {
  private timer: NodeJS.Timeout | undefined;

  constructor(private readonly path: string) {}

  load(): SavedSite | undefined {
    if (!existsSync(this.path)) return undefined;
    try {
      return JSON.parse(readFileSync(this.path, 'utf8'));
    } catch (cause) {
      throw new Error(`${this.path} cannot be read. Delete it to begin a fresh world.`, { cause });
    }
  }

  /** A burst of requests costs one write. */
  saveSoon(site: LiveSite): void {
    this.timer ??= setTimeout(() => {
      try {
        this.save(site);
      } catch (error) {
        site.report('saving', error);
      }
    }, SAVE_DELAY_MS);
  }

  /** Replaces the file in one step, so that a crash leaves the old state rather than half of the new. */
  save(site: LiveSite): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    const draft = `${this.path}.new`;
    mkdirSync(dirname(this.path), { recursive: true });
    writeFileSync(draft, JSON.stringify(site), { mode: 0o600, flush: true });
    renameSync(draft, this.path);
  }
}
