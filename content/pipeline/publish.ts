import {
  copyFileSync,
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { join, posix } from 'node:path';
import { listFiles, prepared, uniquePathIn } from './files';
import type { Workspace } from './Workspace';

const INDEX_FILE = 'assets.json';

/** File names by folder: the client finds a file from its path without the extension. */
function indexOf(files: string[]): string {
  const index: Record<string, string[]> = {};
  for (const file of files.toSorted()) {
    const { dir, base } = posix.parse(file);
    index[dir] ??= [];
    index[dir].push(base);
  }
  return JSON.stringify(index);
}

/**
 * The source of each file to publish. One written by hand takes the place of a made one; for any other path that is
 * claimed twice there is a complaint.
 */
function gather(workspace: Workspace, makers: string[]) {
  const sources = new Map<string, string>();
  const owners = new Map<string, string>();
  const clashes: string[] = [];
  const byHand = 'assets/';
  const origins = [
    { owner: byHand, folder: workspace.handWritten },
    ...makers.map((maker) => ({ owner: maker, folder: workspace.outputOf(maker) })),
  ];
  for (const { owner, folder } of origins) {
    for (const file of listFiles(folder)) {
      const path = file.replace(/\.[^./]+$/, '');
      const earlier = owners.get(path);
      if (earlier === undefined) {
        owners.set(path, owner);
        sources.set(file, join(folder, file));
      } else if (earlier !== byHand || owner === byHand) {
        clashes.push(`${path} comes from both ${earlier} and ${owner}`);
      }
    }
  }
  return { sources, clashes };
}

/** Whoever reads the target meanwhile sees the old file or the new one, never half of either. */
function replace(workspace: Workspace, target: string, write: (draft: string) => void): void {
  const draft = uniquePathIn(workspace.scratch);
  write(draft);
  renameSync(draft, prepared(target));
}

function copyIfChanged(workspace: Workspace, source: string, target: string): void {
  const wanted = statSync(source);
  const found = statSync(target, { throwIfNoEntry: false });
  if (found?.size === wanted.size && Math.abs(found.mtimeMs - wanted.mtimeMs) < 1) return;
  replace(workspace, target, (draft) => {
    copyFileSync(source, draft);
    utimesSync(draft, wanted.atime, wanted.mtime);
  });
}

function dropOutputOfRemovedMakers(workspace: Workspace, makers: string[]): void {
  const kept = new Set(makers.map((maker) => workspace.outputOf(maker)));
  for (const name of existsSync(workspace.made) ? readdirSync(workspace.made) : []) {
    const folder = join(workspace.made, name);
    if (!kept.has(folder)) rmSync(folder, { recursive: true });
  }
}

/** Makes the public folder hold the hand-written files, the made ones and their index, and nothing else. */
export function publish(workspace: Workspace): { clashes: string[] } {
  const makers = workspace.makers();
  dropOutputOfRemovedMakers(workspace, makers);
  const { sources, clashes } = gather(workspace, makers);
  for (const [file, source] of sources) copyIfChanged(workspace, source, join(workspace.published, file));

  const index = indexOf([...sources.keys()]);
  const indexFile = join(workspace.published, INDEX_FILE);
  if (!existsSync(indexFile) || readFileSync(indexFile, 'utf8') !== index) {
    replace(workspace, indexFile, (draft) => writeFileSync(draft, index));
  }
  for (const file of listFiles(workspace.published)) {
    if (file !== INDEX_FILE && !sources.has(file)) rmSync(join(workspace.published, file));
  }
  return { clashes };
}
