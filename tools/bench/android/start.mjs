/**
 * One start of the Android bundle, in a process of its own: until the first cards stand on the screen. Prints the
 * milliseconds of work that took, and the microseconds of an action that concerns nobody.
 * With "first" it is the first start on a phone, which leaves its saved state and its compiled code to the later ones.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { installHost } from '../../android/host.mjs';
import { createSurface } from './surface.mjs';

const [bundle, folder, origin, kind] = process.argv.slice(2);
const [stateFile, codeFile] = [`${folder}/state.json`, `${folder}/code`];
/** Time for the app to load its feed and save it. */
const SETTLE_MS = 4000;
const ACTIONS = 2000;
const WINDOW = { width: 393, height: 852, scale: 2, fontScale: 1, densityDpi: 320 };

const { log } = console;
const { setTimeout } = globalThis;
const isFirst = kind === 'first';
const files = isFirst ? {} : JSON.parse(readFileSync(stateFile, 'utf8'));
const surface = createSurface(WINDOW);
const { runApp } = installHost({
  globals: globalThis,
  viewManager: surface.manager,
  window: WINDOW,
  files,
  origin,
  // A start that fails somewhere isn't the one to measure.
  ownModules: { ExceptionsManager: { reportException: () => process.exit(1) } },
});

function timeAction(view) {
  let fibre = view.handle;
  while (!fibre.memoizedProps?.store) fibre = fibre.return;
  const { store } = fibre.memoizedProps;
  const before = process.cpuUsage();
  for (let count = 0; count < ACTIONS; count += 1) store.dispatch({ type: 'bench/nothing' });
  const { user, system } = process.cpuUsage(before);
  return (user + system) / ACTIONS;
}

const source = readFileSync(bundle, 'utf8');
const cachedData = isFirst ? undefined : readFileSync(codeFile);
const script = new Script(source, { filename: bundle, cachedData });
// What the process works, and not the time that passes: other programs may hold the processor.
const before = process.cpuUsage();
script.runInThisContext();
runApp();
if (isFirst) surface.press(await surface.whenMounted('onboard-cancel'));
const card = await surface.whenMounted('更多選項');
const { user, system } = process.cpuUsage(before);
if (isFirst) {
  await new Promise((resolve) => setTimeout(resolve, SETTLE_MS));
  writeFileSync(stateFile, JSON.stringify(files));
  writeFileSync(codeFile, script.createCachedData());
}
log(JSON.stringify({ startMs: (user + system) / 1000, actionMicroseconds: timeAction(card) }));
process.exit();
