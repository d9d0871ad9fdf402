import { system } from '@/platform/system';
import type { IntroTracking } from '@/store/slices/application/shellFields';

/** On iOS, the first run only ends once the guest has answered the question about notifications. */
export const isIntroCompleted = (tracking: IntroTracking | null | undefined, platform = system) =>
  Boolean(tracking?.registrationComplete && (platform !== 'ios' || tracking.notificationScreen));
