/*
 * Runs the project's checks in order and turns their results into one exit status. Packages and a
 * browser come first, then old results are cleared. The static checks run side by side; unit
 * tests, the Android bundle and the journeys follow one at a time. A failed step doesn't stop
 * later ones, since run() resolves with ok set to false instead of rejecting.
 */
import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { installPackages, root } from './install.mjs';

installPackages();
/**
 * A static import would be evaluated before installPackages() is called, so this one is dynamic.
 */
const { findBrowser } = await import('./browser.mjs');
findBrowser();
// A report left from an earlier run could otherwise be read as this run's result.
for (const result of ['android', 'web', 'jest.json']) {
  rmSync(`${root}/build/${result}`, { recursive: true, force: true });
}
mkdirSync(`${root}/build`, { recursive: true });

/** At most so many: Node may count the cores of a whole machine of which this is only a part. */
const upTo = (most, count) => Math.min(most, Math.max(1, Math.floor(count)));

const bin = (name) => `${root}/node_modules/.bin/${name}`;

/** Runs one command; its output is shown whole when it fails. */
function run(title, command, args, env = {}) {
  const begun = Date.now();
  return new Promise((resolve) => {
    let output = '';
    const child = spawn(command, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    const collect = (chunk) => {
      output += chunk;
    };
    child.stdout.on('data', collect);
    child.stderr.on('data', collect);
    child.on('error', (error) => collect(String(error)));
    // Unlike 'exit', 'close' waits for both output streams to end, so the output is complete. A
    // child killed by a signal gives a null code and counts as failed.
    child.on('close', (code) => {
      const seconds = ((Date.now() - begun) / 1000).toFixed(0);
      console.log(`${code === 0 ? '✓' : '✗'} ${title} (${seconds} s)`);
      if (code !== 0) console.log(output);
      resolve({ ok: code === 0, output });
    });
  });
}

const jestReport = `${root}/build/jest.json`;

async function unitTests() {
  const result = await run('unit tests', bin('jest'), [
    '--ci',
    '--silent',
    `--maxWorkers=${upTo(8, availableParallelism() - 1)}`,
    '--json',
    `--outputFile=${jestReport}`,
  ]);
  try {
    const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(
      readFileSync(jestReport, 'utf8'),
    );
    // A suite that can't load has no failed tests of its own: 0 tests and 1 suite give 1.
    return { ...result, passed: numPassedTests, failed: Math.max(numFailedTests, numFailedTestSuites) };
  } catch {
    return { ...result, ok: false, passed: 0, failed: 1 };
  }
}

async function journeys() {
  const host = await run('browser host', bin('vite'), ['build', '--config', 'demo/host/vite.config.mjs'], {
    NODE_ENV: 'production',
  });
  if (!host.ok) return { ok: false, passed: 0, failed: 1 };
  const result = await run('journeys', process.execPath, [
    '--test',
    // Each keeps a browser and a back end busy.
    `--test-concurrency=${upTo(4, availableParallelism() / 2)}`,
    '--test-reporter=spec',
    'journeys/',
  ]);
  // Reads the reporter's summary, where "ℹ pass 12" gives 12; no such line gives 0.
  const count = (name) => Number(result.output.match(new RegExp(`^\\S+ ${name} (\\d+)`, 'm'))?.[1] ?? 0);
  return { ...result, passed: count('pass'), failed: count('fail') };
}

const checks = await Promise.all([
  run('types', bin('tsc'), ['--noEmit']),
  run('types of the back end', bin('tsc'), ['--noEmit', '-p', 'demo/backend']),
  run('lint', bin('biome'), ['check', '--error-on-warnings', '.']),
]);
const unit = await unitTests();
const bundle = await run('Android bundle', process.execPath, ['tools/bundleAndroid.mjs']);
const journey = await journeys();

const all = [...checks, bundle, unit, journey];
const passed = unit.passed + journey.passed;
const failed = unit.failed + journey.failed;
console.log(`\n${passed} passed, ${failed} failed`);
// A run in which no test passed fails, even if every command succeeded.
process.exit(all.every(({ ok }) => ok) && passed > 0 ? 0 : 1);
