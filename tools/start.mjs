/*
 * Installs what is needed, builds the app, starts a back end and a host for the build on free
 * loopback ports, and runs until a signal ends it.
 */
import { installPackages, root } from './install.mjs';
import { freePort } from './ports.mjs';

installPackages();
process.env.NODE_ENV = 'production';

/**
 * Loaded only now: static imports are resolved before any code runs, when `vite` may not be
 * installed yet.
 */
const { build } = await import('vite');
const { startBackend } = await import('../demo/backend/server.mjs');
const { serveBuiltHost } = await import('./staticHost.mjs');

/** Its own, as the tests empty theirs. */
const folder = `${root}/build/start`;

console.log('Building the app …');
await build({
  configFile: `${root}/demo/host/vite.config.mjs`,
  logLevel: 'error',
  build: { outDir: folder },
});
const backend = await startBackend({ port: await freePort(4100), host: '127.0.0.1' });
const host = await serveBuiltHost(backend.origin, await freePort(3000), folder);
console.log(`\n  Zelo: ${host.origin}/\n`);

let stopping = false;
async function stop() {
  // A second signal must not close the servers again.
  if (stopping) return;
  stopping = true;
  await Promise.all([host.close(), backend.close()]);
  process.exit(0);
}
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
