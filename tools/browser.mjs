/*
 * Looks for a browser that can draw Chinese text and ends the process if there is none. As root on
 * Debian it installs the browser and the font itself, then searches PATH once more.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import path from 'node:path';

const BROWSER_NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function findOnPath() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  // The order of names outranks that of folders: a chromium in the last folder wins over a
  // google-chrome in the first.
  return BROWSER_NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(existsSync);
}

const hasChineseFont = () => {
  const { stdout } = spawnSync('fc-list', [':lang=zh', 'family'], { encoding: 'utf8' });
  return Boolean(stdout?.trim());
};

/** The browser for the journeys: from the setting ZELO_BROWSER, on PATH, or installed on Debian as root. */
export function findBrowser() {
  if (process.env.ZELO_BROWSER) return process.env.ZELO_BROWSER;
  const mayInstall = process.getuid?.() === 0 && existsSync('/etc/debian_version');
  const found = findOnPath();
  // Where installing is possible, a browser without a Chinese font isn't enough; elsewhere it is
  // taken as it is.
  if (found && (hasChineseFont() || !mayInstall)) return found;
  if (mayInstall) {
    console.log('Installing Chromium and a Chinese font …');
    const options = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    };
    execFileSync('apt-get', ['update', '-q'], options);
    execFileSync('apt-get', ['install', '-y', '-q', 'chromium', 'fonts-noto-cjk', 'fontconfig'], options);
    return findOnPath();
  }
  console.error('No browser found: install Chromium or Chrome, or name one in the setting ZELO_BROWSER.');
  process.exit(1);
}
