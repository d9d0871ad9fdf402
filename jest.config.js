// Packages that come as modern modules and need translating before Jest can read them.
const translated =
  'react-native|@react-native|expo|@expo|@react-navigation|@sentry/react-native|immer|@reduxjs|react-redux|redux|reselect|@shopify|pigeon-maps|es-toolkit|axios|figma-squircle|@googlemaps|colord';

module.exports = {
  preset: 'jest-expo/web',
  roots: ['<rootDir>/src'],
  setupFiles: ['<rootDir>/tools/jestSetup.cjs'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^react-native$': 'react-native-web',
    '^@react-native/assets-registry/registry$': 'react-native-web/dist/modules/AssetRegistry',
    // Jest can't read the fonts of browsers: another one stands for them.
    '\\.woff2$': '<rootDir>/src/assets/fonts/kov-coin.ttf',
  },
  // Some open the whole demo restaurant, and busy machines take their time for it.
  testTimeout: 30_000,
  transformIgnorePatterns: [`/node_modules/(?!(${translated})[^/]*/)`],
};
