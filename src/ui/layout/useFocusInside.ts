import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import type { UseFocusInside } from './useFocusInside.types';

/** Only moves the focus in, because phones move it back themselves when the area closes. */
export const useFocusInside: UseFocusInside = (area) => {
  useEffect(() => {
    if (area.current) AccessibilityInfo.sendAccessibilityEvent(area.current, 'focus');
  }, [area]);
};
