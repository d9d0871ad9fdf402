import { system } from '@/platform/system';
import type { IntroTracking } from '@/store/slices/application/shellFields';

/** The first run is over. On iOS that includes the question about notifications. */
export const isIntroCompleted = (tracking: IntroTracking | null | undefined, on = system) =>
  Boolean(tracking?.registrationComplete && (on !== 'ios' || tracking.notificationScreen));
