import type { NotificationPermission } from '@/platform/notifications.types';
import type { IntroTracking } from '@/store/slices/application/shellFields';

type FirstScreen = 'language-selection' | 'ios-notification-permission' | 'outlet-selection-method-screen' | 'home';

interface Situation {
  tracking: IntroTracking | null;
  /** `undefined` until the phone has answered. */
  permission: NotificationPermission | undefined;
  outletCount: number;
}

/** Continues the first run where the guest left off. Later launches start on home, or ask for notifications again. */
export const chooseFirstScreen = ({ tracking, permission, outletCount }: Situation): FirstScreen => {
  if (!tracking?.languageScreen) return 'language-selection';
  if (permission === 'denied' || permission === 'notDetermined') return 'ios-notification-permission';
  if (!tracking.locationScreen && outletCount > 1) return 'outlet-selection-method-screen';
  return tracking.registrationComplete ? 'home' : 'language-selection';
};
