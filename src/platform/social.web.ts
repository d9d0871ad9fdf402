import { phone } from './browserPhone.web';
import { consent } from './consent';
import type { Social } from './social.types';
import { sendToStandIn } from './standInServer.web';

const record = (name: string, parameters?: object) => {
  if (consent.isGiven()) void sendToStandIn('analytics', { provider: 'social', name, parameters });
};

/** Sends events to the stand-in server, where tests can read them. */
export const social: Social = {
  async isTrackingEnabled() {
    if (phone.isSocialTrackingOn === 'failing') throw new Error('The social library has not started');
    return phone.isSocialTrackingOn;
  },
  enable: () => record('collection_enabled'),
  logEvent: (name, params, valueToSum) => record(name, { ...params, valueToSum }),
  setUser: (user) => record('user_data', user),
  async fetchDeferredLink() {
    record('deferred_link_fetched');
    return null;
  },
};
