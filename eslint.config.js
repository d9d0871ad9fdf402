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

module.exports = [
  { ignores: ['dist', 'build', 'android', 'ios', '.expo', 'node_modules', 'test-results', 'playwright-report'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/ban-ts-comment': 'error',
      'no-console': 'error',
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: { 'no-restricted-imports': ['error', { paths: [...rawParts, ...phoneParts] }] },
  },
  { files: ['src/ui/**'], rules: { 'no-restricted-imports': ['error', { paths: phoneParts }] } },
  { files: ['src/platform/**'], rules: { 'no-restricted-imports': 'off' } },
  { files: ['stand-in/**', 'e2e/**', 'tools/**'], rules: { 'no-console': 'off' } },
];
