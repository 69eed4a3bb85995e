import { execFile } from 'node:child_process';
import { renameSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import { prepared, uniquePathIn } from './files';
import { withLock } from './lock';
import { publish } from './publish';
import { isFresh } from './stamp';
import { Workspace } from './Workspace';

const WORKER = fileURLToPath(new URL('worker.ts', import.meta.url));
/** Held while the makers' output folders are read or replaced. */
const OUTPUT_LOCK = '.output';

interface MakeOptions {
  /** Only the makers whose name holds one of these run; all of them when there is none. */
  filters?: string[];
  workspace?: Workspace;
  log?: (line: string) => void;
}

/** Resolves to what the maker printed. */
function runWorker(workspace: Workspace, maker: string, output: string): Promise<string> {
  const command = ['--import', 'tsx', WORKER, workspace.root, workspace.sourceOf(maker), output];
  return new Promise((resolve, reject) => {
    execFile(process.execPath, command, { cwd: new Workspace().root }, (error, stdout, stderr) =>
      error ? reject(new Error(stderr || error.message)) : resolve(stdout + stderr),
    );
  });
}

const isUpToDate = (workspace: Workspace, maker: string) =>
  withLock(workspace.lockOf(OUTPUT_LOCK), () => isFresh(workspace.root, workspace.outputOf(maker)));

/** A maker that fails keeps its last good output. */
function remake(workspace: Workspace, maker: string): Promise<string> {
  return withLock(workspace.lockOf(maker), async () => {
    // Another run may have made it while this one waited for the lock.
    if (await isUpToDate(workspace, maker)) return '';
    const draft = uniquePathIn(workspace.scratch);
    try {
      const printed = await runWorker(workspace, maker, draft);
      await withLock(workspace.lockOf(OUTPUT_LOCK), () => {
        rmSync(workspace.outputOf(maker), { recursive: true, force: true });
        renameSync(draft, prepared(workspace.outputOf(maker)));
      });
      return printed;
    } finally {
      rmSync(draft, { recursive: true, force: true });
    }
  });
}

/** Runs the stale makers side by side and publishes the result. Resolves to what went wrong, if anything did. */
export async function makeContent(options: MakeOptions = {}): Promise<string[]> {
  const { filters = [], workspace = new Workspace(), log = console.log } = options;
  const chosen = workspace
    .makers()
    .filter((maker) => filters.length === 0 || filters.some((filter) => maker.includes(filter)));
  const queue = await withLock(workspace.lockOf(OUTPUT_LOCK), () =>
    chosen.filter((maker) => !isFresh(workspace.root, workspace.outputOf(maker))),
  );
  const problems = filters.length > 0 && chosen.length === 0 ? [`No maker matches ${filters.join(' or ')}`] : [];
  const total = queue.length;
  let finished = 0;
  if (total > 0) log(`Making content: ${total} of ${chosen.length} makers to run`);

  const workThroughQueue = async () => {
    for (let maker = queue.shift(); maker; maker = queue.shift()) {
      const start = Date.now();
      try {
        const printed = await remake(workspace, maker);
        log(`[${++finished}/${total}] ${maker} ${((Date.now() - start) / 1000).toFixed(1)} s\n${printed}`.trimEnd());
      } catch (error) {
        log(`[${++finished}/${total}] ${maker} FAILED`);
        problems.push(`${maker} failed:\n${error instanceof Error ? error.message : error}`);
      }
    }
  };
  await Promise.all(Array.from({ length: availableParallelism() }, workThroughQueue));

  const { clashes } = await withLock(workspace.lockOf(OUTPUT_LOCK), () => publish(workspace));
  return [...problems, ...clashes];
}
