/*
 * Finds the project's root and brings `node_modules` in line with the lock file, after checking
 * the Node version. It uses Node's own modules only, so it can run before any package is there.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');

const npm = process.platform === 'win32' ? 'npm.cmd' : 'npm';

const readPackages = (file) => JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages;

/** npm leaves a record of what it installed: it must hold what the lock file asks for. */
function isInstalled() {
  if (!existsSync(path.join(root, 'node_modules/.package-lock.json'))) return false;
  const installed = readPackages('node_modules/.package-lock.json');
  // The entry with the empty name is the project itself. Optional packages may be absent, as npm
  // skips those made for other platforms.
  return Object.entries(readPackages('package-lock.json')).every(
    ([folder, { version, optional }]) => folder === '' || optional || installed[folder]?.version === version,
  );
}

function checkNode() {
  const wanted = JSON.parse(readFileSync(path.join(root, 'package.json'), 'utf8')).engines.node;
  const [major, minor] = process.versions.node.split('.').map(Number);
  // `engines.node` must name major and minor: `>=22.12` would give 22 and 12.
  const [wantedMajor, wantedMinor] = wanted.match(/\d+/g).map(Number);
  if (major > wantedMajor || (major === wantedMajor && minor >= wantedMinor)) return;
  console.error(`Zelo needs Node ${wanted}. This is ${process.versions.node}.`);
  process.exit(1);
}

export function installPackages() {
  checkNode();
  if (isInstalled()) return;
  console.log('Installing packages …');
  const { status } = spawnSync(npm, ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
  });
  // The status is null when npm could not be started or was ended by a signal; the exit code is
  // then 1.
  if (status !== 0) {
    console.error('The packages could not be installed.');
    process.exit(status ?? 1);
  }
}
