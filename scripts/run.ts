import { spawnSync } from 'node:child_process';
import { delimiter, resolve } from 'node:path';

/** Runs one of the project's tools in the foreground, and tells whether it succeeded. */
export function succeeds(tool: string, args: readonly string[] = [], env: NodeJS.ProcessEnv = {}): boolean {
  const PATH = [resolve('node_modules/.bin'), process.env.PATH].join(delimiter);
  const options = { stdio: 'inherit', env: { ...process.env, PATH, ...env } } as const;
  // On Windows the tools are batch files, which only a shell can start, and a shell reads signs like | as its own.
  const command = [tool, ...args.map((arg) => `"${arg.replaceAll('"', '""')}"`)].join(' ');
  const { status } =
    process.platform === 'win32' ? spawnSync(command, { ...options, shell: true }) : spawnSync(tool, args, options);
  return status === 0;
}

export function fail(message: string): never {
  console.error(`\n${message}`);
  process.exit(1);
}

/** Announces a step and runs it; its failure ends the script. */
export function step(title: string, ...command: Parameters<typeof succeeds>): void {
  console.log(`\n== ${title}`);
  if (!succeeds(...command)) fail(`Failed: ${title}`);
}

export function makeContent(): void {
  step('Content', 'tsx', ['content/make.ts']);
}
