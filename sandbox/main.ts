/*
 * Starts the sandbox from the command line and stops it on SIGINT or SIGTERM.
 */
import { parseArgs } from 'node:util';
import { HOST } from './core';
import { startSandbox } from './index';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '7100' },
    state: { type: 'string', default: '.sandbox/state.json' },
  },
});

try {
  const sandbox = await startSandbox({ port: Number(values.port), stateFile: values.state });
  console.log(`The sandbox's login server is at ws://${HOST}:${sandbox.port}/ws`);
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, sandbox.stop);
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  // Setting the code, instead of exiting at once, lets the error message be written out first.
  process.exitCode = 1;
}
