import { useEffect, useState } from 'react';
import type { UseFocusInside } from './useFocusInside.types';

export const useFocusInside: UseFocusInside = (area) => {
  const [previousElement] = useState(() => document.activeElement);
  useEffect(() => {
    const element = area.current as HTMLElement | null;
    // Don't take the focus from a field inside the area.
    if (!element?.contains(document.activeElement)) element?.focus({ preventScroll: true });
    return () => {
      if (previousElement instanceof HTMLElement) previousElement.focus({ preventScroll: true });
    };
  }, [area, previousElement]);
};
