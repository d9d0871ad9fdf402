import 'expo';
import {
  ANDROID_PACKAGE_NAME,
  ANDROID_VERSION_NAME,
  API_BASE_URL,
  CODEPUSH_APP_VERSION,
  IOS_BUNDLE_ID,
  IOS_VERSION,
  PAYTM_WEBHOOK_URL,
  PRODUCTION_SENTRY_DNS,
} from '@/constants/buildSettings';
import { crashes } from '@/platform/crashes';
import { splash } from '@/platform/splash';
import { startRoot } from '@/platform/startRoot';
import { system } from '@/platform/system';
import { fillLaunchRefsEarly } from './fillLaunchRefs';
import { HeadlessCheck } from './HeadlessCheck';

/** The native app starts the root component by this name. */
const registryName = 'KovDeliveryClientApp';

splash.keep();
// Ask the phone for its position and connection before anything is rendered, because that takes a while.
fillLaunchRefsEarly();

const installed =
  system === 'ios' ? `${IOS_BUNDLE_ID}@${IOS_VERSION}` : `${ANDROID_PACKAGE_NAME}@${ANDROID_VERSION_NAME}`;
crashes.start({
  dsn: PRODUCTION_SENTRY_DNS,
  release: `${installed}+codepush:${CODEPUSH_APP_VERSION}`,
  dist: CODEPUSH_APP_VERSION,
  tracesSampleRate: 0.4,
  tracePropagationTargets: ['localhost', API_BASE_URL, PAYTM_WEBHOOK_URL, /^\//],
});

// Renders `AppRoot`, unless iOS has only started the app to deliver a push message.
startRoot(registryName, crashes.wrap(HeadlessCheck));
