import { readFileSync } from 'node:fs';
import vm from 'node:vm';

/** What Node's engine has in the language itself and the phone's has not. */
const MISSING = {
  globalThis: ['Atomics', 'FinalizationRegistry', 'SharedArrayBuffer', 'WebAssembly'],
  'Array.prototype': ['toSorted'],
  'Object.getPrototypeOf(Int8Array.prototype)': ['toReversed', 'toSorted', 'with'],
};

/**
 * A JavaScript world of its own with the language alone, to which React Native adds the rest, as on a phone.
 * Its timers end with the process that it runs in.
 */
export function createEngine() {
  const context = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  for (const [owner, names] of Object.entries(MISSING)) {
    for (const name of names) vm.runInContext(`delete ${owner}.${name}`, context);
  }
  class TextEncoder {
    encode = (text) => context.Uint8Array.from(Buffer.from(text));
  }
  const startTimer = (start) => (work, ms, details) => Number(start(work, ms, details).unref());
  Object.assign(context, {
    HermesInternal: { hasPromise: () => true },
    nativeLoggingHook() {},
    atob,
    btoa,
    TextEncoder,
    setTimeout: startTimer(setTimeout),
    setInterval: startTimer(setInterval),
    clearTimeout,
    clearInterval,
  });
  return {
    globals: context,
    run: (file) => new vm.Script(readFileSync(file, 'utf8'), { filename: file }).runInContext(context),
  };
}
