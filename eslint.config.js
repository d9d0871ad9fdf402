const expo = require('eslint-config-expo/flat');

const replace = (names, replacement) => ({
  name: 'react-native',
  importNames: names,
  message: `Use ${replacement}.`,
});

const uiReplacements = [
  replace(['Text'], 'AppText, which has the fonts of each language'),
  replace(
    ['Pressable', 'Button', 'TouchableOpacity', 'TouchableHighlight', 'TouchableWithoutFeedback'],
    'AppTouchable or AppButton, which have a role, a label and a touch area',
  ),
  replace(['TextInput'], 'TextField'),
  replace(['Modal'], 'BottomSheet or CentredModal, because two native modals at once freeze some phones'),
  replace(['Image'], 'AppFastImage'),
];
const platformReplacements = [
  replace(['Platform'], "`system` from '@/platform/system'"),
  replace(['Alert'], "showAppAlert from '@/shell/showAppAlert'"),
  replace(
    ['AppState', 'BackHandler', 'Linking', 'PermissionsAndroid', 'Share', 'Dimensions', 'StatusBar'],
    "the file for it in '@/platform'",
  ),
];

/** Importing from an index file would add the whole package to the app. */
const patterns = [{ regex: '^es-toolkit(/\\w+)?$', message: "Import the single file: 'es-toolkit/array/sortBy'." }];

module.exports = [
  { ignores: ['dist', 'build', 'android', 'ios', '.expo', 'node_modules', 'test-results', 'playwright-report'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/ban-ts-comment': 'error',
      'no-console': 'error',
      // Allows `axios.create`, which is the usual way to write it.
      'import/no-named-as-default-member': 'off',
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: { 'no-restricted-imports': ['error', { paths: [...uiReplacements, ...platformReplacements], patterns }] },
  },
  { files: ['src/ui/**'], rules: { 'no-restricted-imports': ['error', { paths: platformReplacements, patterns }] } },
  { files: ['src/platform/**'], rules: { 'no-restricted-imports': ['error', { patterns }] } },
  { files: ['stand-in/**', 'e2e/**', 'tools/**'], rules: { 'no-console': 'off' } },
  // Playwright's `use` isn't a React hook.
  { files: ['e2e/**'], rules: { 'react-hooks/rules-of-hooks': 'off' } },
];
