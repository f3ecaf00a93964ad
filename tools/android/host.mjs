import { createNativeModules } from './nativeModules.mjs';

/** Of the host application's own views the app learns only on the phone what they take. */
const VIEW_PROPS = { RCTCustomWebView: { messagingModuleName: 'String', newSource: 'Map' } };

/**
 * Gives the app's globals what Android's side of React Native puts there before the bundle runs: the native modules
 * and the maker of views. Tells how to call the modules that the app has for Android.
 */
export function installHost({ globals, viewManager, ...device }) {
  const { setTimeout, clearTimeout } = globals;
  const callables = {};
  const callModule = (name, method, ...values) => callables[name]()[method](...values);
  const emit = (name, details) => callModule('RCTDeviceEventEmitter', 'emit', name, details);
  const findModule = createNativeModules({ globals, viewManager, emit, ...device });
  Object.assign(globals, {
    window: globals,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, load) => {
      callables[name] = load;
    },
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: (name) => ({
      Commands: {},
      NativeProps: VIEW_PROPS[name] ?? {},
    }),
    __nativeComponentRegistry__hasComponent: () => true,
    __turboModuleProxy: findModule,
    nativeModuleProxy: new Proxy({}, { get: (_modules, name) => findModule(name) }),
    nativeFabricUIManager: viewManager,
    requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
  });
  return {
    callModule,
    emit,
    runApp: () => callModule('AppRegistry', 'runApplication', 'zelo_rn', { rootTag: 1, initialProps: {} }),
  };
}
