import { existsSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import { missingSettings } from './src/constants/buildSettingNames.ts';
import { paymentSchemes } from './src/platform/paymentApps.ts';
import { buildSettings, demoSettingNames, sourceMapAccount } from './tools/settings.ts';

const settings = buildSettings();
const setting = (name: string) => settings[name] ?? '';

const missing = missingSettings(settings);
if (missing.length > 0) throw new Error(`Missing settings: ${missing.join(', ')} (see .env.example).`);

// The stand-in uses http, so an app that uses https is for guests. They could open its developer mode with the demo's
// passcode, because anybody can read that one.
if (/^https:/i.test(setting('BASE_URL')) && demoSettingNames().includes('PASS_CODE'))
  throw new Error('Set PASS_CODE to a passcode of your own. Anybody can read the one in .env.example.');

// The bundler replaces `process.env.EXPO_PUBLIC_…` in the app's code with these values.
for (const [name, value] of Object.entries(settings)) process.env[`EXPO_PUBLIC_${name}`] = value;

const scheme = setting('FB_DEEP_LINK_URL').split(':')[0] || undefined;
const linkAddress = URL.canParse(setting('FIREBASE_DEEP_LINK_URL'))
  ? new URL(setting('FIREBASE_DEEP_LINK_URL'))
  : undefined;

/** The app only accepts updates that are signed with this certificate's key. Without the file, updates are disabled. */
const certificate = './certificates/updates.pem';
const brand = setting('SPLASH_BACKGROUND_COLOUR');

const config: ExpoConfig = {
  name: setting('APP_DISPLAY_NAME'),
  slug: 'grubvella',
  version: setting('ANDROID_VERSION_NAME'),
  scheme,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/images/icon.png',
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single', name: setting('APP_DISPLAY_NAME') },
  runtimeVersion: { policy: 'appVersion' },
  updates: existsSync(certificate)
    ? {
        url: setting('UPDATES_URL'),
        checkAutomatically: 'NEVER',
        codeSigningCertificate: certificate,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
      }
    : { enabled: false },
  android: {
    package: setting('ANDROID_PACKAGE_NAME'),
    versionCode: Number(setting('ANDROID_VERSION_CODE')),
    googleServicesFile: setting('GOOGLE_SERVICES_ANDROID'),
    // Generated projects request these permissions by default, but this app doesn't need them.
    blockedPermissions: ['SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(
      (name) => `android.permission.${name}`,
    ),
    adaptiveIcon: { foregroundImage: './src/assets/images/icon-foreground.png', backgroundColor: brand },
    intentFilters: linkAddress && [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: linkAddress.host, pathPrefix: linkAddress.pathname }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  ios: {
    bundleIdentifier: setting('IOS_BUNDLE_ID'),
    version: setting('IOS_VERSION'),
    buildNumber: setting('IOS_BUILD_NUMBER'),
    googleServicesFile: setting('GOOGLE_SERVICES_IOS'),
    // Leave out the demo's domain, because it doesn't exist, and even simulator builds with a domain need a certificate.
    associatedDomains:
      linkAddress && !linkAddress.host.endsWith('.example') ? [`applinks:${linkAddress.host}`] : undefined,
    // The app's only encryption is https. Without this answer, Apple asks about it at every upload.
    config: { usesNonExemptEncryption: false },
    // iOS only tells the app whether it can open a link if the scheme is listed here, even for the app's own scheme.
    infoPlist: { LSApplicationQueriesSchemes: [...(scheme ? [scheme] : []), ...paymentSchemes] },
  },
  plugins: [
    [
      'expo-build-properties',
      {
        ios: {
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBInAppMessaging', 'RNFBMessaging'],
        },
      },
    ],
    ['expo-splash-screen', { backgroundColor: brand, image: './src/assets/images/splash.png', imageWidth: 160 }],
    [
      'expo-location',
      { locationWhenInUsePermission: 'We use your location to find the nearest outlet and deliver your order.' },
    ],
    [
      'expo-camera',
      {
        cameraPermission: 'We use the camera to scan the code on your table.',
        recordAudioAndroid: false,
        microphonePermission: false,
      },
    ],
    // Android needs this icon in white on a transparent background, without a margin.
    ['expo-notifications', { icon: './src/assets/images/icon-message.png' }],
    ['expo-tracking-transparency', { userTrackingPermission: 'This lets us show you more relevant ads.' }],
    'expo-secure-store',
    // Phones with a right-to-left language would mirror the app, but it has no text in such a language.
    ['expo-localization', { supportsRTL: false }],
    'expo-font',
    'expo-image',
    '@react-native-firebase/app',
    '@react-native-firebase/messaging',
    [
      'react-native-fbsdk-next',
      {
        appID: setting('FACEBOOK_APP_ID'),
        clientToken: setting('FACEBOOK_CLIENT_TOKEN'),
        displayName: setting('APP_DISPLAY_NAME'),
        scheme: `fb${setting('FACEBOOK_APP_ID')}`,
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
      },
    ],
    [
      'react-native-maps',
      {
        androidGoogleMapsApiKey: setting('GOOGLE_MAP_API_KEY'),
        iosGoogleMapsApiKey: setting('GOOGLE_MAP_API_KEY'),
      },
    ],
    ['@sentry/react-native', sourceMapAccount()],
    ['./native/withQueries.ts', paymentSchemes],
    './native/withGoogleServicesCheck.ts',
    './native/withStart.ts',
    './native/withPortraitTablets.ts',
  ],
};

export default config;
