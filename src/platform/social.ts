import { AppEventsLogger, AppLink, Settings } from 'react-native-fbsdk-next';
import { consent } from './consent';
import type { Social } from './social.types';

export const social: Social = {
  isTrackingEnabled: () => Settings.getAdvertiserTrackingEnabled(),
  enable() {
    if (!consent.isGiven()) return;
    Settings.initializeSDK();
    Settings.setAdvertiserIDCollectionEnabled(true);
    Settings.setAdvertiserTrackingEnabled(true).catch(() => {});
    Settings.setAutoLogAppEventsEnabled(true);
  },
  logEvent(name, params = {}, valueToSum) {
    if (!consent.isGiven()) return;
    if (valueToSum === undefined) AppEventsLogger.logEvent(name, params);
    else AppEventsLogger.logEvent(name, valueToSum, params);
  },
  setUser(user) {
    if (consent.isGiven()) AppEventsLogger.setUserData(user);
  },
  fetchDeferredLink: async () => (consent.isGiven() ? AppLink.fetchDeferredAppLink() : null),
};
