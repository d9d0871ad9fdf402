import { useState } from 'react';
import { resetNavigationStack } from '@/shell/navigationRef';

/** A second tap within this time was meant for the button, not for the tab that replaces it. */
const DOUBLE_TAP_MS = 300;

/** Opens the home screen without a way back to the map. Waits briefly first, in case the guest taps twice. */
export const useGoHome = () => {
  const [isLeaving, setIsLeaving] = useState(false);
  const goHome = () => {
    setIsLeaving(true);
    setTimeout(() => resetNavigationStack({ screenName: 'home' }), DOUBLE_TAP_MS);
  };
  return { isLeaving, goHome };
};
