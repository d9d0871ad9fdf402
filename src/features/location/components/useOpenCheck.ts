import { use, useEffect, useRef } from 'react';
import { OverlayContext } from '@/ui/layout/OverlayHost';

/**
 * Returns a function that returns true while the surrounding sheet is open or, outside sheets, while the component is
 * mounted. Call it after slow requests.
 */
export const useOpenCheck = () => {
  const { isOpen } = use(OverlayContext);
  const latest = useRef(false);
  useEffect(() => {
    latest.current = isOpen;
    return () => void (latest.current = false);
  }, [isOpen]);
  return () => latest.current;
};
