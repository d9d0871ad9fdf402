import { useEffect } from 'react';
import { logAnalyticsEvent } from '@/engage/actions/analytics';
import { notifications } from '@/platform/notifications';

/** Allows in-app messages, which have to wait until the guest has reached home. */
export const useAllowInAppMessages = () =>
  useEffect(() => {
    const log = () => logAnalyticsEvent({ eventName: 'EVENT_NAME_ACTIVATED_APP' });
    notifications.setInAppMessages(true).then(log, log);
  }, []);
