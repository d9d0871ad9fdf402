/** The settings that each restaurant's build needs. `.env.example` explains them. */
export const buildSettingNames = [
  'RESTAURANT_ID',
  'BASE_URL',
  'APP_DISPLAY_NAME',
  'ANDROID_PACKAGE_NAME',
  'ANDROID_VERSION_NAME',
  'ANDROID_VERSION_CODE',
  'IOS_BUNDLE_ID',
  'IOS_VERSION',
  'IOS_BUILD_NUMBER',
  'IOS_APP_ID',
  'SPLASH_BACKGROUND_COLOUR',
  'FB_DEEP_LINK_URL',
  'FIREBASE_DEEP_LINK_URL',
  'UPDATES_URL',
  'CODEPUSH_ANDROID_KEY',
  'CODEPUSH_IOS_KEY',
  'SENTRY_DNS',
  'PAYTM_WEBHOOK_URL',
  'GPPR_COMPLINCE_ENABLED',
  'PASS_CODE',
  'TESTING_API_HOST',
  'GOOGLE_MAP_API_KEY',
  'FACEBOOK_APP_ID',
  'FACEBOOK_CLIENT_TOKEN',
  'GOOGLE_SERVICES_ANDROID',
  'GOOGLE_SERVICES_IOS',
] as const;

export type BuildSettingName = (typeof buildSettingNames)[number];

const mayBeEmpty: readonly BuildSettingName[] = [
  'FB_DEEP_LINK_URL',
  'FIREBASE_DEEP_LINK_URL',
  'SENTRY_DNS',
  'TESTING_API_HOST',
  'GPPR_COMPLINCE_ENABLED',
];

/** The required settings that have no value. */
export const missingSettings = (values: Partial<Record<string, string>>) =>
  buildSettingNames.filter((name) => !mayBeEmpty.includes(name) && !values[name]?.trim());
