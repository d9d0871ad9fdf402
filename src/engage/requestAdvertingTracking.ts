import { GDPR_COMPLINCE_ENABLED } from '@/constants/buildSettings';
import { analytics } from '@/platform/analytics';
import { consent } from '@/platform/consent';
import { social } from '@/platform/social';
import { setIsTrackingRequested } from '@/store/setters/application';
import { store } from '@/store/store';

const isAllowedAlready = async () =>
  // This may fail because the social library hasn't started yet. In that case, the system asks the guest.
  GDPR_COMPLINCE_ENABLED === 'false' || (await social.isTrackingEnabled().catch(() => false));

const enableFBServices = async () => {
  consent.give();
  social.enable();
  await analytics.enable();
};

/** Enables analytics if the guest allows tracking. The result isn't stored, so this runs at every launch. */
export const requestAdvertingTracking = async () => {
  try {
    const isAllowed = await isAllowedAlready();
    // Close our own explanation before the system asks.
    store.dispatch(setIsTrackingRequested(true));
    if (isAllowed || (await consent.request()) !== 'denied') await enableFBServices();
    else await analytics.disable();
  } catch {
    // The guest can't do anything about it.
  }
};
