import { GDPR_COMPLINCE_ENABLED } from '@/constants/buildSettings';
import { analytics } from '@/platform/analytics';
import { consent } from '@/platform/consent';
import { social } from '@/platform/social';
import { setIsTrackingRequested } from '@/store/setters/application';
import { store } from '@/store/store';

const isAllowedAlready = async () =>
  // The social library starts only afterwards, so that asking it may fail every time: then the phone asks the guest.
  GDPR_COMPLINCE_ENABLED === 'false' || (await social.isTrackingEnabled().catch(() => false));

const enableFBServices = async () => {
  consent.give();
  social.enable();
  await analytics.enable();
};

/** Settles whether the guest's visits are measured. Each start of the app does it anew; a failure means no. */
export const requestAdvertingTracking = async () => {
  try {
    const isAllowed = await isAllowedAlready();
    // Our own explanation goes away before the phone shows its question.
    store.dispatch(setIsTrackingRequested(true));
    if (isAllowed || (await consent.request()) !== 'denied') await enableFBServices();
    else await analytics.disable();
  } catch {
    // Nobody waits for it, and the guest has nothing to do about it.
  }
};
