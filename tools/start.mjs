import { installPackages, root } from './install.mjs';
import { freePort } from './ports.mjs';

installPackages();

const { createServer } = await import('vite');
const { startBackend } = await import('../demo/backend/server.mjs');
const { buildConfigScript } = await import('../demo/host/buildConfigScript.mjs');

const HOST = '127.0.0.1';
const backend = await startBackend({ port: await freePort(4100), host: HOST });
const vite = await createServer({
  configFile: `${root}/demo/host/vite.config.mjs`,
  server: { host: HOST, port: await freePort(3000), strictPort: false },
  plugins: [
    {
      name: 'build-config',
      configureServer(server) {
        server.middlewares.use('/build-config.js', buildConfigScript(backend.origin));
      },
    },
  ],
});
await vite.listen();
console.log(`\n  Zelo: http://${HOST}:${vite.httpServer.address().port}/\n`);

let stopping = false;
async function stop() {
  if (stopping) return;
  stopping = true;
  await Promise.all([vite.close(), backend.close()]);
  process.exit(0);
}
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
