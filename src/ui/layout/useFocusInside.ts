import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import type { UseFocusInside } from './useFocusInside.types';

/** The phone puts the screen reader back by itself. */
export const useFocusInside: UseFocusInside = (area) => {
  useEffect(() => {
    if (area.current) AccessibilityInfo.sendAccessibilityEvent(area.current, 'focus');
  }, [area]);
};
