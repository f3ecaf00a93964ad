const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

/** Offered in one form to `import` and in another to `require`: both get the first, so that one copy is packed. */
const ONE_COPY = /^(redux|redux-thunk|react-redux|reselect|immer|@reduxjs\/toolkit)(\/|$)/;

/** These folders have a package file of their own, which offers Metro only a build for old engines. */
const queryBuild = path.join(path.dirname(require.resolve('@reduxjs/toolkit/package.json')), 'dist/query');
const MODERN_BUILDS = {
  '@reduxjs/toolkit/query': path.join(queryBuild, 'rtk-query.modern.mjs'),
  '@reduxjs/toolkit/query/react': path.join(queryBuild, 'react/rtk-query-react.modern.mjs'),
};

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    resolveRequest: (context, name, platform) =>
      Object.hasOwn(MODERN_BUILDS, name)
        ? { type: 'sourceFile', filePath: MODERN_BUILDS[name] }
        : context.resolveRequest(
            ONE_COPY.test(name) ? { ...context, isESMImport: true } : context,
            name,
            platform,
          ),
  },
});
