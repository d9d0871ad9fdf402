import { GDPR_COMPLINCE_ENABLED } from '@/constants/buildSettings';
import { analytics } from '@/platform/analytics';
import { consent } from '@/platform/consent';
import { social } from '@/platform/social';
import { setIsTrackingRequested } from '@/store/setters/application';
import { store } from '@/store/store';

const isAllowedAlready = async () =>
  // If the social network's tracking setting can't be read, the system asks the guest for permission.
  GDPR_COMPLINCE_ENABLED === 'false' || (await social.isTrackingEnabled().catch(() => false));

const enableFBServices = async () => {
  consent.give();
  social.enable();
  await analytics.enable();
};

/** Enables analytics if the guest allows tracking. The result isn't stored, so call this at every launch. */
export const requestAdvertingTracking = async () => {
  try {
    const isAllowed = await isAllowedAlready();
    // Close our own explanation before the system asks.
    store.dispatch(setIsTrackingRequested(true));
    if (isAllowed || (await consent.request()) !== 'denied') await enableFBServices();
    else await analytics.disable();
  } catch {
    // Ignore errors, because the guest can't do anything about them.
  }
};
