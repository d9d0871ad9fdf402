import type { BuildSettingName } from './buildSettingNames';

declare global {
  /** In the browser the page that starts the app gives the settings, so that one build serves any server. */
  var buildSettings: Partial<Record<BuildSettingName, string>> | undefined;
}

const given = globalThis.buildSettings ?? {};

// The bundler fills in only what is written out in full: no loop over the names here.

/** Only the first values: developer mode can store another restaurant and server. */
export const RESTAURANT_ID = given.RESTAURANT_ID ?? process.env.EXPO_PUBLIC_RESTAURANT_ID ?? '';
export const API_BASE_URL = given.BASE_URL ?? process.env.EXPO_PUBLIC_BASE_URL ?? '';

export const APP_DISPLAY_NAME = given.APP_DISPLAY_NAME ?? process.env.EXPO_PUBLIC_APP_DISPLAY_NAME ?? '';
export const ANDROID_PACKAGE_NAME = given.ANDROID_PACKAGE_NAME ?? process.env.EXPO_PUBLIC_ANDROID_PACKAGE_NAME ?? '';
export const ANDROID_VERSION_NAME = given.ANDROID_VERSION_NAME ?? process.env.EXPO_PUBLIC_ANDROID_VERSION_NAME ?? '';
export const IOS_BUNDLE_ID = given.IOS_BUNDLE_ID ?? process.env.EXPO_PUBLIC_IOS_BUNDLE_ID ?? '';
export const IOS_VERSION = given.IOS_VERSION ?? process.env.EXPO_PUBLIC_IOS_VERSION ?? '';
export const IOS_APP_ID = given.IOS_APP_ID ?? process.env.EXPO_PUBLIC_IOS_APP_ID ?? '';

/** The brand's colour until the restaurant's settings name one. */
export const SPLASH_BACKGROUND_COLOUR =
  given.SPLASH_BACKGROUND_COLOUR ?? process.env.EXPO_PUBLIC_SPLASH_BACKGROUND_COLOUR ?? '';

/** What the app's links begin with; an empty one matches no link. */
export const FB_DEEP_LINK_SCHEMA = given.FB_DEEP_LINK_URL ?? process.env.EXPO_PUBLIC_FB_DEEP_LINK_URL ?? '';
export const DEEP_LINK_URL = given.FIREBASE_DEEP_LINK_URL ?? process.env.EXPO_PUBLIC_FIREBASE_DEEP_LINK_URL ?? '';

export const CODEPUSH_ANDROID_KEY = given.CODEPUSH_ANDROID_KEY ?? process.env.EXPO_PUBLIC_CODEPUSH_ANDROID_KEY ?? '';
export const CODEPUSH_IOS_KEY = given.CODEPUSH_IOS_KEY ?? process.env.EXPO_PUBLIC_CODEPUSH_IOS_KEY ?? '';

/** Which update this code is. It belongs to the code and not to the build: raise it with every update. */
export const CODEPUSH_APP_VERSION = '58';

export const PRODUCTION_SENTRY_DNS = given.SENTRY_DNS ?? process.env.EXPO_PUBLIC_SENTRY_DNS ?? '';
export const PAYTM_WEBHOOK_URL = given.PAYTM_WEBHOOK_URL ?? process.env.EXPO_PUBLIC_PAYTM_WEBHOOK_URL ?? '';

/** Exactly "false" collects analytics without asking the guest. */
export const GDPR_COMPLINCE_ENABLED =
  given.GPPR_COMPLINCE_ENABLED ?? process.env.EXPO_PUBLIC_GPPR_COMPLINCE_ENABLED ?? '';

/** Opens the developer settings. */
export const PASS_CODE = given.PASS_CODE ?? process.env.EXPO_PUBLIC_PASS_CODE ?? '';
export const TESTING_API_HOST = given.TESTING_API_HOST ?? process.env.EXPO_PUBLIC_TESTING_API_HOST ?? '';
