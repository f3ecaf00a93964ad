/** Runs the local back end on its own: `node demo/backend/main.mjs [port]`. Prints one line of JSON. */
import { demoBuildConfig } from '../buildConfig.mjs';
import { startBackend } from './server.mjs';

const { origin, close } = await startBackend({ port: Number(process.argv[2] ?? 0) });
console.log(JSON.stringify({ origin, buildConfig: demoBuildConfig(origin) }));

const stop = () => close().then(() => process.exit(0));
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
// Started by a test run: end with it, however it ends.
if (process.env.ZELO_BACKEND_ENDS_WITH_STDIN) process.stdin.on('end', stop).resume();
