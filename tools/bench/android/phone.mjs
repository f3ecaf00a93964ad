import { execFile, execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { promisify } from 'node:util';
import { root } from '../../install.mjs';

const START_LIMIT_MS = 60_000;
// Without a compiler, as the phone's engine runs, and with all work on one thread.
const ENGINE = ['--jitless', '--no-expose-wasm', '--single-threaded'];

/** Builds the Android bundle and starts it once, as on a new phone. Each later start finds what that one saved. */
export async function openAndroidPhone(origin) {
  execFileSync(process.execPath, ['tools/bundleAndroid.mjs'], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const folder = mkdtempSync(path.join(tmpdir(), 'bench-'));
  const bundle = path.join(root, 'build/android/index.android.js');
  const script = path.join(import.meta.dirname, 'start.mjs');
  async function start(kind = 'later') {
    const options = [...ENGINE, script, bundle, folder, origin, kind];
    const { stdout } = await promisify(execFile)(process.execPath, options, { timeout: START_LIMIT_MS });
    return JSON.parse(stdout.trim().split('\n').at(-1));
  }
  await start('first');
  return { start, close: () => rmSync(folder, { recursive: true }) };
}
