import { useEffect } from 'react';
import { logAnalyticsEvent } from '@/engage/analytics';
import { notifications } from '@/platform/notifications';

/** Messages in the app wait until the guest has arrived at home. */
export const useHomeStart = () =>
  useEffect(() => {
    const log = () => logAnalyticsEvent({ eventName: 'EVENT_NAME_ACTIVATED_APP' });
    notifications.setInAppMessages(true).then(log, log);
  }, []);
