import type { Analytics } from './analytics.types';
import { consent } from './consent';
import { sendToStandIn } from './standInServer.web';

const record = async (name: string, parameters?: object) => {
  if (consent.isGiven()) await sendToStandIn('analytics', { provider: 'analytics', name, parameters });
};

/** Sends events to the stand-in server, where tests can read them. */
export const analytics: Analytics = {
  enable: () => record('collection_enabled'),
  disable: async () => {},
  logEvent: record,
  logScreenView: (screenName) => record('screen_view', { screen_name: screenName }),
};
