/*
 * Builds the Android bundle in two steps as soon as it is run: React Native's command line joins
 * the app into one plain script and collects its pictures, then the Hermes compiler turns that
 * script into bytecode. A step that fails throws, so the later ones never work on its output.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from './install.mjs';

/**
 * An ES module has no require of its own; this one finds the tools wherever Node resolves their
 * packages.
 */
const require = createRequire(import.meta.url);

const folder = path.join(root, 'build/android');
const script = path.join(folder, 'index.android.js');
const bytecode = path.join(folder, 'index.android.bundle');
const compilers = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

mkdirSync(folder, { recursive: true });
const bundleOptions = {
  platform: 'android',
  dev: false,
  minify: false,
  'unstable-transform-profile': 'hermes-stable',
  'entry-file': 'index.js',
  'bundle-output': script,
  // The pictures, in the folders that the host application takes over as its resources.
  'assets-dest': path.join(folder, 'res'),
};
execFileSync(
  process.execPath,
  [
    require.resolve('react-native/cli.js'),
    'bundle',
    ...Object.entries(bundleOptions).flatMap(([name, value]) => [`--${name}`, String(value)]),
  ],
  { cwd: root, stdio: 'inherit' },
);
const hermesc = path.join(
  path.dirname(require.resolve('hermes-compiler/package.json')),
  'hermesc',
  compilers[process.platform],
);
execFileSync(hermesc, ['-O', '-emit-binary', '-w', '-out', bytecode, script], { stdio: 'inherit' });
console.log(`${path.relative(root, bytecode)}: ${(statSync(bytecode).size / 1e6).toFixed(1)} MB`);
