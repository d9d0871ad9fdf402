const expo = require('eslint-config-expo/flat');

const kit = (names, replacement) => ({ name: 'react-native', importNames: names, message: `Use ${replacement}.` });

const rawParts = [
  kit(['Text'], 'AppText of the kit: it knows the fonts of each language'),
  kit(
    ['Pressable', 'Button', 'TouchableOpacity', 'TouchableHighlight', 'TouchableWithoutFeedback'],
    'AppTouchable or AppButton of the kit: they have a role, a label and a touch area',
  ),
  kit(['TextInput'], 'TextField of the kit'),
  kit(['Modal'], 'BottomSheet or CentredModal of the kit: two native modals at once freeze some phones'),
  kit(['Image'], 'AppFastImage of the kit'),
];
const phoneParts = [
  kit(['Platform'], "`system` from '@/platform/system'"),
  kit(['Alert'], "showAppAlert from '@/shell/showAppAlert'"),
  kit(
    ['AppState', 'BackHandler', 'Linking', 'PermissionsAndroid', 'Share', 'Dimensions', 'StatusBar'],
    "the facility's file in '@/platform'",
  ),
];

/** An index file brings its whole package into the app. */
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
      // `axios.create` is the name that everybody knows.
      'import/no-named-as-default-member': 'off',
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: { 'no-restricted-imports': ['error', { paths: [...rawParts, ...phoneParts], patterns }] },
  },
  { files: ['src/ui/**'], rules: { 'no-restricted-imports': ['error', { paths: phoneParts, patterns }] } },
  { files: ['src/platform/**'], rules: { 'no-restricted-imports': ['error', { patterns }] } },
  { files: ['stand-in/**', 'e2e/**', 'tools/**'], rules: { 'no-console': 'off' } },
  // The test tool's `use` is no hook.
  { files: ['e2e/**'], rules: { 'react-hooks/rules-of-hooks': 'off' } },
];
