import { useEffect, useState } from 'react';
import type { UseFocusInside } from './useFocusInside.types';

export const useFocusInside: UseFocusInside = (area) => {
  const [before] = useState(() => document.activeElement);
  useEffect(() => {
    const element = area.current as HTMLElement | null;
    // Don't take the focus from a field inside the area.
    if (!element?.contains(document.activeElement)) element?.focus({ preventScroll: true });
    return () => {
      if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    };
  }, [area, before]);
};
