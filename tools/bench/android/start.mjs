/**
 * One start of the Android bundle, in a process of its own: until the first cards stand on the screen. Prints the
 * milliseconds of work that took, and the microseconds of an action that concerns nobody.
 * With "first" it is the first start on a phone, which leaves its saved state and its compiled code to the later ones.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { createNativeModules } from './nativeModules.mjs';
import { createSurface } from './surface.mjs';

const [bundle, folder, origin, kind] = process.argv.slice(2);
const [stateFile, codeFile] = [`${folder}/state.json`, `${folder}/code`];
/** Time for the app to load its feed and save it. */
const SETTLE_MS = 4000;
const ACTIONS = 2000;

const { log } = console;
const { setTimeout, clearTimeout } = globalThis;
const isFirst = kind === 'first';
const files = isFirst ? {} : JSON.parse(readFileSync(stateFile, 'utf8'));
const surface = createSurface();
const callables = {};
const findModule = createNativeModules({
  emit: (name, details) => callables.RCTDeviceEventEmitter().emit(name, details),
  files,
  origin,
  viewManager: surface.manager,
});
Object.assign(globalThis, {
  window: globalThis,
  RN$Bridgeless: true,
  RN$registerCallableModule: (name, load) => {
    callables[name] = load;
  },
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ Commands: {}, NativeProps: {} }),
  __turboModuleProxy: findModule,
  nativeModuleProxy: new Proxy({}, { get: (_modules, name) => findModule(name) }),
  nativeFabricUIManager: surface.manager,
  requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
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
callables.AppRegistry().runApplication('zelo_rn', { rootTag: 1, initialProps: {} });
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
