import type { BuildSettingName } from './buildSettingNames';

declare global {
  /** Set by the web page that starts the app, so that the same browser build works with any server. */
  var buildSettings: Partial<Record<BuildSettingName, string>> | undefined;
}

const fromPage = globalThis.buildSettings ?? {};

// The bundler only replaces variables that are written out in full, so this can't be a loop.

// The default restaurant and server. Developer mode can switch to others.
export const RESTAURANT_ID = fromPage.RESTAURANT_ID ?? process.env.EXPO_PUBLIC_RESTAURANT_ID ?? '';
export const API_BASE_URL = fromPage.BASE_URL ?? process.env.EXPO_PUBLIC_BASE_URL ?? '';

export const APP_DISPLAY_NAME = fromPage.APP_DISPLAY_NAME ?? process.env.EXPO_PUBLIC_APP_DISPLAY_NAME ?? '';
export const ANDROID_PACKAGE_NAME = fromPage.ANDROID_PACKAGE_NAME ?? process.env.EXPO_PUBLIC_ANDROID_PACKAGE_NAME ?? '';
export const ANDROID_VERSION_NAME = fromPage.ANDROID_VERSION_NAME ?? process.env.EXPO_PUBLIC_ANDROID_VERSION_NAME ?? '';
export const IOS_BUNDLE_ID = fromPage.IOS_BUNDLE_ID ?? process.env.EXPO_PUBLIC_IOS_BUNDLE_ID ?? '';
export const IOS_VERSION = fromPage.IOS_VERSION ?? process.env.EXPO_PUBLIC_IOS_VERSION ?? '';
export const IOS_APP_ID = fromPage.IOS_APP_ID ?? process.env.EXPO_PUBLIC_IOS_APP_ID ?? '';

/** The brand colour until the restaurant's settings are loaded. */
export const SPLASH_BACKGROUND_COLOUR =
  fromPage.SPLASH_BACKGROUND_COLOUR ?? process.env.EXPO_PUBLIC_SPLASH_BACKGROUND_COLOUR ?? '';

// Links that begin with one of these open the app. An empty value matches no link.
export const FB_DEEP_LINK_SCHEMA = fromPage.FB_DEEP_LINK_URL ?? process.env.EXPO_PUBLIC_FB_DEEP_LINK_URL ?? '';
export const DEEP_LINK_URL = fromPage.FIREBASE_DEEP_LINK_URL ?? process.env.EXPO_PUBLIC_FIREBASE_DEEP_LINK_URL ?? '';

export const CODEPUSH_ANDROID_KEY = fromPage.CODEPUSH_ANDROID_KEY ?? process.env.EXPO_PUBLIC_CODEPUSH_ANDROID_KEY ?? '';
export const CODEPUSH_IOS_KEY = fromPage.CODEPUSH_IOS_KEY ?? process.env.EXPO_PUBLIC_CODEPUSH_IOS_KEY ?? '';

/** Version of the code, which can be updated without a new build. Increase it with every update. */
export const CODEPUSH_APP_VERSION = '58';

export const PRODUCTION_SENTRY_DNS = fromPage.SENTRY_DNS ?? process.env.EXPO_PUBLIC_SENTRY_DNS ?? '';
export const PAYTM_WEBHOOK_URL = fromPage.PAYTM_WEBHOOK_URL ?? process.env.EXPO_PUBLIC_PAYTM_WEBHOOK_URL ?? '';

/** If "false", the app collects analytics without asking for consent. Otherwise, it asks, but only on iPhones. */
export const GDPR_COMPLINCE_ENABLED =
  fromPage.GPPR_COMPLINCE_ENABLED ?? process.env.EXPO_PUBLIC_GPPR_COMPLINCE_ENABLED ?? '';

/** Needed to apply changes in the developer settings. */
export const PASS_CODE = fromPage.PASS_CODE ?? process.env.EXPO_PUBLIC_PASS_CODE ?? '';
export const TESTING_API_HOST = fromPage.TESTING_API_HOST ?? process.env.EXPO_PUBLIC_TESTING_API_HOST ?? '';
