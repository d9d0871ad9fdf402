import { useState } from 'react';
import { resetNavigationStack } from '@/shell/navigationRef';
import { DOUBLE_TAP_MS } from '@/ui/layout/OverlayFrame';

/**
 * Opens the home screen without a way back to the map. Waits briefly first, because the second tap of a double tap would
 * press the tab that replaces the button.
 */
export const useGoHome = () => {
  const [isLeaving, setIsLeaving] = useState(false);
  const goHome = () => {
    setIsLeaving(true);
    setTimeout(() => resetNavigationStack({ screenName: 'home' }), DOUBLE_TAP_MS);
  };
  return { isLeaving, goHome };
};
