import { createServer } from 'vite';
import { startSandbox } from '../sandbox';
import { fail, makeContent } from './run';

/** The port that `assets/ip.txt` names; the game servers take the next two. */
const SANDBOX_PORT = 7100;
const CLIENT_PORT = Number(process.env.PORT ?? 5173);

makeContent();

const sandbox = await startSandbox({ port: SANDBOX_PORT, stateFile: '.sandbox/state.json' }).catch((error: Error) =>
  fail(error.message),
);

const client = await createServer({
  // Vite serves the whole project, in which the sandbox keeps its accounts. The rest are its own defaults.
  server: {
    host: '127.0.0.1',
    port: CLIENT_PORT,
    strictPort: true,
    fs: {
      deny: [
        '**/.sandbox/**',
        '.env',
        '.env.*',
        '*.{crt,pem,key,p12,pfx,cer,der}',
        '.npmrc',
        '.yarnrc.yml',
        '**/.git/**',
      ],
    },
  },
});
await client.listen().catch(async (error: Error) => {
  await sandbox.stop();
  fail(`${error.message}. Stop what is using it, or choose another: PORT=${CLIENT_PORT + 1} npm start`);
});

for (const signal of ['SIGINT', 'SIGTERM']) {
  process.once(signal, async () => {
    await Promise.all([sandbox.stop(), client.close()]);
    process.exit();
  });
}

console.log(`\nWrenfold is ready. Open http://127.0.0.1:${CLIENT_PORT}/ to play; Ctrl-C stops it.`);
