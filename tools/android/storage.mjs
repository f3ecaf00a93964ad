/** The module that keeps the device's files of texts by name, here in one plain object. */
export function createStorage(globals, files) {
  const hybridObjects = {
    MMKVPlatformContext: { getBaseDirectory: () => '' },
    MMKVFactory: {
      initializeMMKV() {},
      existsMMKV: (id) => id in files,
      createMMKV({ id }) {
        files[id] ??= {};
        const file = files[id];
        return {
          getString: (key) => file[key],
          set: (key, value) => {
            file[key] = value;
          },
          get byteSize() {
            return Buffer.byteLength(Object.values(file).join(''));
          },
          trim() {},
          /** Reads again what another process has written; here there is none. */
          checkContentChanged() {},
        };
      },
    },
  };
  return {
    install() {
      globals.NitroModulesProxy = { createHybridObject: (name) => hybridObjects[name] };
    },
  };
}
