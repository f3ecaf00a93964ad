const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

/** Offered in one form to `import` and in another to `require`: both get the first, so that one copy is packed. */
const ONE_COPY = /^(redux|redux-thunk|react-redux|reselect|immer|@reduxjs\/toolkit)(\/|$)/;

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    resolveRequest: (context, name, platform) =>
      context.resolveRequest(
        ONE_COPY.test(name) ? { ...context, isESMImport: true } : context,
        name,
        platform,
      ),
  },
});
