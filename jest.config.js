const esmPackages = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  '@react-navigation',
  '@shopify/flash-list',
  '@noble',
  '@reduxjs/toolkit',
  'immer',
  'react-redux',
  'reselect',
  'redux',
  'i18n-js',
  'algoliasearch',
  '@algolia',
];

module.exports = {
  preset: '@react-native/jest-preset',
  testEnvironment: '<rootDir>/tools/jest/environment.js',
  haste: { defaultPlatform: 'android', platforms: ['android', 'native'] },
  transform: { '\\.mjs$': 'babel-jest' },
  testMatch: ['<rootDir>/(App|platform|demo)/**/*.test.(ts|tsx)'],
  transformIgnorePatterns: [`node_modules/(?!(${esmPackages.join('|')})([/-]|$))`],
  setupFiles: ['<rootDir>/tools/jest/setup.ts'],
  clearMocks: true,
  // A test may be the first to load a screen, which on a busy machine without a cache takes its time.
  testTimeout: 120_000,
};
