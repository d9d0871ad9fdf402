// Packages that Jest can't load as they are, because they are published as ES modules.
const esModules =
  'react-native|@react-native|expo|@expo|@react-navigation|@sentry/react-native|immer|@reduxjs|react-redux|redux|reselect|@shopify|pigeon-maps|es-toolkit|axios|figma-squircle|@googlemaps|colord';

module.exports = {
  preset: 'jest-expo/web',
  roots: ['<rootDir>/src'],
  setupFiles: ['<rootDir>/tools/jestSetup.cjs'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^react-native$': 'react-native-web',
    '^@react-native/assets-registry/registry$': 'react-native-web/dist/modules/AssetRegistry',
    // Jest can't load web fonts, so tests get another font in their place.
    '\\.woff2$': '<rootDir>/src/assets/fonts/kov-coin.ttf',
  },
  // Some tests load the whole demo restaurant, which can take a long time on a busy machine.
  testTimeout: 30_000,
  transformIgnorePatterns: [`/node_modules/(?!(${esModules})[^/]*/)`],
};
