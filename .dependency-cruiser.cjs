/** Folders from the lowest to the highest: each may use only those before it. */
const floors = [
  'constants',
  'platform',
  'store',
  'api',
  'ui',
  'shell',
  '(?:engage|info|features)',
  'navigation',
  'app',
];

const upwards = floors.slice(0, -1).map((floor, index) => ({
  name: `${floor.replace(/\W/g, '') === floor ? floor : 'areas'}-uses-only-lower-floors`,
  comment:
    'A folder uses only the folders below it: constants, platform, store, api, ui, shell, areas, navigation, app.',
  severity: 'error',
  from: { path: `^src/${floor}/` },
  to: { path: `^src/(?:${floors.slice(index + 1).join('|')})/` },
}));

/** Every area has these folders. Across all areas, each may use only itself and those before it. */
const layers = ['rules', 'selectors', 'actions', 'components', '(?:screens|modals)'];
const areaLayer = (layer) => `^src/(?:engage|info|features/[^/]+)/${layer}/`;

const layerOrder = layers.slice(0, -1).map((layer, index) => ({
  name: `${layer}-use-only-lower-layers`,
  comment: 'Across all areas, the order is: rules, selectors, actions, components, screens and modals.',
  severity: 'error',
  from: { path: areaLayer(layer) },
  to: { path: areaLayer(`(?:${layers.slice(index + 1).join('|')})`) },
}));

module.exports = {
  forbidden: [
    ...upwards,
    ...layerOrder,
    {
      name: 'no-circles',
      comment: 'Files that import each other in a circle start in an order that nobody chose.',
      severity: 'error',
      from: {},
      // Types vanish before the app starts: a slice may know the type of the whole state.
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'screens-and-modals-belong-to-the-navigator',
      comment: 'Areas share rules, actions and components; only the navigator mounts screens and modals.',
      severity: 'error',
      from: { path: '^src/', pathNot: ['^src/navigation/', '/(?:screens|modals)/'] },
      to: { path: ['^src/features/[^/]+/(?:screens|modals)/', '^src/(?:engage|info)/(?:screens|modals)/'] },
    },
    {
      name: 'no-reach-into-another-areas-screens',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/(?:screens|modals)/' },
      to: { path: '^src/features/[^/]+/(?:screens|modals)/', pathNot: '^src/features/$1/' },
    },
    {
      name: 'rules-know-no-store',
      comment: 'What reads the store stands in selectors/. A rule may use the type of a record that a slice keeps.',
      severity: 'error',
      from: { path: '/rules/' },
      to: {
        path: ['^src/store/', '^src/.+/(?:selectors|actions|components)/'],
        dependencyTypesNot: ['type-only'],
      },
    },
    {
      name: 'rules-take-no-whole-state',
      comment: 'Whoever is handed the whole state reads the store.',
      severity: 'error',
      from: { path: '/rules/' },
      to: { path: '^src/store/state' },
    },
    {
      name: 'phone-libraries-belong-to-the-platform-folder',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/platform/' },
      to: {
        path: 'node_modules/(?:@react-native-firebase|@sentry|react-native-fbsdk-next|react-native-maps|react-native-webview|expo-secure-store|expo-notifications|expo-location|expo-updates|expo-network)',
      },
    },
    {
      name: 'the-app-knows-no-stand-in',
      severity: 'error',
      from: { path: '^src/' },
      to: { path: '^(?:stand-in|e2e|tools)/' },
    },
    { name: 'unresolved', severity: 'error', from: {}, to: { couldNotResolve: true } },
  ],
  options: {
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.(?:test|fixture)\\.tsx?$' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['react-native', 'import', 'require', 'default', 'types'],
      extensions: ['.ts', '.tsx', '.js', '.json', '.cjs', '.mjs'],
    },
  },
};
