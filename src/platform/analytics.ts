import { getAnalytics, logEvent, logScreenView, setAnalyticsCollectionEnabled } from '@react-native-firebase/analytics';
import type { Analytics } from './analytics.types';
import { consent } from './consent';

export const analytics: Analytics = {
  async enable() {
    if (consent.isGiven()) await setAnalyticsCollectionEnabled(getAnalytics(), true);
  },
  disable: async () => setAnalyticsCollectionEnabled(getAnalytics(), false),
  async logEvent(name, params) {
    if (consent.isGiven()) logEvent(getAnalytics(), name, params);
  },
  async logScreenView(screenName) {
    if (consent.isGiven()) {
      await logScreenView(getAnalytics(), { screen_name: screenName, screen_class: screenName });
    }
  },
};
