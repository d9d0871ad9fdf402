import { ANDROID_PACKAGE_NAME, APP_DISPLAY_NAME, IOS_APP_ID } from '@/constants/buildSettings';
import { system } from './system';

const iosName = encodeURIComponent(APP_DISPLAY_NAME.toLowerCase().replace(/\s+/g, '-'));

/** On phones, this link opens the app store. Elsewhere, it opens the app store's website. */
export const storeUrl =
  system === 'ios'
    ? `https://apps.apple.com/app/${iosName}/id${IOS_APP_ID}`
    : `https://play.google.com/store/apps/details?id=${encodeURIComponent(ANDROID_PACKAGE_NAME)}`;
