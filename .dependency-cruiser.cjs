const areas = '(?:engage|info|features)';
/** Each folder may only use itself and the folders before it. */
const folders = ['constants', 'platform', 'store', 'api', 'ui', 'shell', areas, 'navigation', 'app'];

const folderOrder = folders.slice(0, -1).map((folder, index) => ({
  name: `${folder === areas ? 'areas' : folder}-only-use-earlier-folders`,
  comment:
    'Folders only use earlier ones in this order: constants, platform, store, api, ui, shell, areas, navigation, app.',
  severity: 'error',
  from: { path: `^src/${folder}/` },
  to: { path: `^src/(?:${folders.slice(index + 1).join('|')})/` },
}));

/** The folders in each area. Each may only use itself and the folders before it, even in other areas. */
const layers = ['rules', 'selectors', 'actions', 'components', '(?:screens|modals)'];
const areaLayer = (layer) => `^src/(?:engage|info|features/[^/]+)/${layer}/`;

const layerOrder = layers.slice(0, -1).map((layer, index) => ({
  name: `${layer}-only-use-earlier-layers`,
  comment: 'Across all areas, the order is: rules, selectors, actions, components, screens and modals.',
  severity: 'error',
  from: { path: areaLayer(layer) },
  to: { path: areaLayer(`(?:${layers.slice(index + 1).join('|')})`) },
}));

module.exports = {
  forbidden: [
    ...folderOrder,
    ...layerOrder,
    {
      name: 'no-circular-imports',
      comment: 'With circular imports, a file can run before the files that it needs.',
      severity: 'error',
      from: {},
      // Types don't exist at runtime. For example, slices may import the type of the whole state.
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'only-the-navigator-imports-screens-and-modals',
      comment: 'Other code opens them through the navigator. Move what it needs from them to components or rules.',
      severity: 'error',
      from: { path: '^src/', pathNot: ['^src/navigation/', '/(?:screens|modals)/'] },
      to: { path: ['^src/features/[^/]+/(?:screens|modals)/', '^src/(?:engage|info)/(?:screens|modals)/'] },
    },
    {
      name: 'no-screens-of-other-areas',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/(?:screens|modals)/' },
      to: { path: '^src/features/[^/]+/(?:screens|modals)/', pathNot: '^src/features/$1/' },
    },
    {
      name: 'rules-dont-use-the-store',
      comment: 'Code that reads the store belongs in selectors. Rules may still import types from it.',
      severity: 'error',
      from: { path: '/rules/' },
      to: {
        path: ['^src/store/', '^src/.+/(?:selectors|actions|components)/'],
        dependencyTypesNot: ['type-only'],
      },
    },
    {
      name: 'rules-dont-take-the-whole-state',
      comment: 'A function that takes the whole state is a selector.',
      severity: 'error',
      from: { path: '/rules/' },
      to: { path: '^src/store/state' },
    },
    {
      name: 'only-platform-imports-phone-libraries',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/platform/' },
      to: {
        path: 'node_modules/(?:@react-native-firebase|@sentry|react-native-fbsdk-next|react-native-maps|react-native-webview|expo-secure-store|expo-notifications|expo-location|expo-updates|expo-network)',
      },
    },
    {
      name: 'the-app-doesnt-import-development-code',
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
