import type { Analytics } from './analytics.types';
import { consent } from './consent';
import { tellStandIn } from './standInServer.web';

const record = async (name: string, parameters?: object) => {
  if (consent.isGiven()) await tellStandIn('analytics', { provider: 'analytics', name, parameters });
};

/** The stand-in server collects the events, so that a test can read them. */
export const analytics: Analytics = {
  enable: () => record('collection_enabled'),
  disable: async () => {},
  logEvent: record,
  logScreenView: (screenName) => record('screen_view', { screen_name: screenName }),
};
