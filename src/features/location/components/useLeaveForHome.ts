import { useState } from 'react';
import { resetNavigationStack } from '@/shell/navigationRef';

/** So long a second tap is meant for the button, not for the tab that appears under the finger. */
const DOUBLE_TAP_MS = 300;

/** From the map to a home without a way back. */
export const useLeaveForHome = () => {
  const [isLeaving, setIsLeaving] = useState(false);
  const leave = () => {
    setIsLeaving(true);
    setTimeout(() => resetNavigationStack({ screenName: 'home' }), DOUBLE_TAP_MS);
  };
  return { isLeaving, leave };
};
